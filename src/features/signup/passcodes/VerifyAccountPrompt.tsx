import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { PopUp } from '../../../components/sheets/PopUp'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { askFirst } from '../../../utils/ask'
import { useSending } from '../../../utils/useSending'
import { logOut, logoutQuestion } from '../../settings/AccountActions'
import { sendPasscode } from './passcodes'

/** Lies over the home page of a member whose address and phone number are both unproven. */
export function VerifyAccountPrompt({
  visibility,
  closeModal,
}: {
  visibility: boolean
  closeModal: () => void
}) {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const verify = async () => {
    const { phoneNumber, email, name: fullName } = AppSingleToken
    const person = { phoneNumber, email, fullName, oldUser: true }
    const data = await dispatch(sendPasscode(person))
    if (!data) return
    closeModal()
    NavigationService.navigate('VerifyPhoneNumber', { ...person, data })
  }
  // One that slides away would keep the keyboard from the screen that opens.
  if (!visibility) return null
  return (
    <PopUp>
      <Text accessibilityRole="header" style={styles.title}>
        {Strings.verifyYourAccount}
      </Text>
      <Text style={styles.text}>{Strings.verifyBeforeUse}</Text>
      <MainButton text={Strings.verifyNow} disabled={isSending} onPress={() => send(verify)} />
      <PlatformTouchable
        onPress={() => askFirst(logoutQuestion(), () => dispatch(logOut()))}
        style={styles.logOut}
      >
        <Text style={styles.link}>{Strings.logouts}</Text>
      </PlatformTouchable>
    </PopUp>
  )
}

const styles = StyleSheet.create({
  title: { ...text.title, textAlign: 'center' },
  logOut: { alignSelf: 'center', marginTop: 8, marginBottom: -12, padding: 14 },
  link: { ...text.bold, color: AppColors.appHeaderTop },
  text: { ...text.body, marginTop: 12, marginBottom: 24, textAlign: 'center', color: AppColors.appText },
})
