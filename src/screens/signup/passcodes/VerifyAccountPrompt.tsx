/*
 * Covers the page with a card whose button requests a passcode for the signed-in user and then
 * opens the screen that takes it. The user's data comes from the session object, goes to
 * `sendPasscode` and travels on with its reply as route parameters. The owner holds the visibility
 * and is asked to close the card as the last step.
 */
import { Modal, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { NavigationService } from '../../../navigation/NavigationService'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { useApiLoading } from '../../../utils/hooks'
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
  const isSending = useApiLoading('oneTimePasscode')
  const verify = async () => {
    // Read at the press and not while drawing: the session object announces no changes, so values
    // from an earlier render could be out of date.
    const { phoneNumber, email, name: fullName } = AppSingleToken
    const person = { phoneNumber, email, fullName, oldUser: true }
    const data = await dispatch(sendPasscode(person))
    // Without a reply there is nothing to verify against, so the card stays and the button can be
    // pressed again.
    if (!data) return
    NavigationService.navigate('VerifyPhoneNumber', { ...person, data })
    closeModal()
  }
  return (
    <Modal visible={visibility} transparent animationType="slide">
      <View style={styles.veil}>
        <View style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            Verify your account
          </Text>
          <Text style={styles.text}>Please verify your account before you can use Pewfold Application.</Text>
          <MainButton text="Verify Now" disabled={isSending} onPress={verify} />
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(15,0,27,0.6)',
  },
  card: { width: '90%', maxWidth: 440, padding: 24, borderRadius: 20, backgroundColor: AppColors.white },
  title: { fontFamily: 'Lato-Bold', fontSize: 20, textAlign: 'center', color: AppColors.headerContent },
  text: {
    marginTop: 12,
    marginBottom: 24,
    fontFamily: 'Lato-Regular',
    fontSize: 16,
    lineHeight: 23,
    textAlign: 'center',
    color: AppColors.appText,
  },
})
