import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { useAppDispatch } from '../../../store/AppStore'
import { AuthFrame } from '../AuthFrame'
import type { ResetFlow } from '../passwords/resetFlows'
import { sendPasscode } from './passcodes'

/** Has a passcode sent to the account's address. */
export function VerifyIdentityStep({
  flow,
  navigation,
  route,
}: ScreenProps<'VerifyIdentity'> & { flow: ResetFlow }) {
  const dispatch = useAppDispatch()
  const verify = async () => {
    const person = { email: route.params.email, fullName: '', phoneNumber: '', oldUser: true }
    const data = await dispatch(sendPasscode(person))
    if (data) navigation.navigate(flow.code, { ...person, data })
  }
  const loading: ApiKey[] = ['oneTimePasscode']
  const content = (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {Strings.verifyYourAccount}
      </Text>
      <Text style={styles.explanation}>{Strings.verifyBeforePassword}</Text>
      <MainButton text={Strings.verifyNow} onPress={verify} />
    </>
  )
  return flow.isSignedIn ? (
    <Screen header="none" loading={loading} style={styles.screen}>
      <IconButton
        icon="arrow-back"
        label={Strings.goBack}
        raised
        hitSlop={25}
        onPress={() => navigation.goBack()}
        style={styles.back}
      />
      <View style={[styles.page, styles.lower]}>{content}</View>
    </Screen>
  ) : (
    <AuthFrame isShort onBack={() => navigation.goBack()} overlay={<LoadingOverlay urls={loading} />}>
      {content}
    </AuthFrame>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 24 },
  lower: { flex: 1, justifyContent: 'center' },
  back: { alignSelf: 'flex-start', marginTop: 16, marginLeft: 20 },
  heading: { ...text.large, marginBottom: 12, textAlign: 'center' },
  explanation: { ...text.body, marginBottom: 28, textAlign: 'center', color: AppColors.appText },
})
