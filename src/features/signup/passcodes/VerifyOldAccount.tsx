import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { MainButton } from '../../../components/MainButton'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request, toastLost, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { toast } from '../../../utils/notices'
import { useLeaveSoon } from '../useLeaveSoon'
import { isProven } from './passcodes'
import { RobotCheck } from './RobotCheck'

const failures = ['cancel', 'error', 'expired']

/** The last step of verifying an older account: a robot check, then the passcode goes to the server. */
export function VerifyOldAccount({ route }: ScreenProps<'VerifyOldAccount'>) {
  const dispatch = useAppDispatch()
  const [isChecking, setIsChecking] = useState(true)
  const [isLeaving, leave] = useLeaveSoon(() => NavigationService.navigate('LandingPage'), 1500)

  const hear = (message: string) => {
    if (!message || !isChecking) return
    setIsChecking(false)
    if (message === 'error') toastLost()
    if (failures.includes(message)) return
    const { otp, passcode } = route.params
    dispatch(
      request('verifiedUser', {
        body: { type: otp.type, passcode, captchaToken: message },
        // A passcode counts once.
        find: isProven,
        ok: () => {
          toast(Strings.verificationCompleted)
          leave()
        },
        end: toastMessage,
      }),
    )
  }
  return (
    <Screen loading={isLeaving || ['verifiedUser']} style={styles.screen}>
      <View style={styles.page}>
        <Icon name="shield-checkmark-outline" size={56} color={AppColors.appHeaderTop} />
        <Text accessibilityRole="header" style={styles.text}>
          {Strings.notABot}
        </Text>
        <MainButton text={Strings.continue} style={styles.button} onPress={() => setIsChecking(true)} />
      </View>
      <RobotCheck visible={isChecking} onMessage={hear} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: { alignItems: 'center', paddingTop: 30 },
  text: { ...text.body, marginTop: 20, marginBottom: 28, textAlign: 'center' },
  button: { minWidth: '40%' },
})
