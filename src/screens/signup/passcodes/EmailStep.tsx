/*
 * Asks for an e-mail address and opens the next step of a password reset once the server knows an
 * account with it. The flow passed in supplies the texts, the next route and the choice between
 * two layouts. The typed address stays in local state, is checked on the device, then by
 * `checkEmail`, and travels on as a route parameter.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { type FormRow, FormRows } from '../../../components/forms/FormRows'
import { MainButton } from '../../../components/MainButton'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { request, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { FormValidators } from '../../../utils/FormValidators'
import { firstError } from '../../../utils/firstError'
import { toast } from '../../../utils/notices'
import { AuthFrame } from '../AuthFrame'
import type { ResetFlow } from '../passwords/resetFlows'

/** Takes the e-mail address of an account. */
export function EmailStep({ flow, navigation }: ScreenProps & { flow: ResetFlow }) {
  const dispatch = useAppDispatch()
  const [email, setEmail] = useState('')
  const { line, placeholder, button } = flow.texts()
  const rows: FormRow<'email'>[] = [
    {
      name: 'email',
      placeholder,
      icon: 'mail-outline',
      keyboardType: 'email-address',
      autoCapitalize: 'none',
      autoComplete: 'email',
    },
  ]
  // Runs from the button and from the keyboard's done key alike. As long as the checks yield a
  // text, that text is shown and no request goes out.
  const send = () => {
    const error = firstError([
      [!email, Strings.emailRequired],
      [!FormValidators.isEmail(email), Strings.validEmail],
    ])
    if (error) return toast(error)
    // The way forward lies in `refused`: a reset needs an address that is already in use, so code
    // 2001 navigates and another code just shows its message. `ok` and `end` show a message and
    // leave the user on this step.
    dispatch(
      request('checkEmail', {
        body: { email },
        ok: toastMessage,
        end: toastMessage,
        // 2001 says that an account has this address.
        refused: ({ code, msg }) =>
          code === 2001 ? navigation.navigate(flow.identity, { email }) : toast(msg),
      }),
    )
  }
  // Names the same call as `send`, so that the loading state of either layout belongs to this
  // request.
  const loading: ApiKey[] = ['checkEmail']
  // Built once and placed in whichever layout applies, so a change to the fields reaches both.
  const form = (
    <>
      <Text style={styles.line}>{line}</Text>
      <FormRows rows={rows} values={{ email }} onChange={(_, text) => setEmail(text)} onDone={send} />
      <MainButton text={button} onPress={send} />
    </>
  )
  return flow.isSignedIn ? (
    <Screen title="Password Recovery" loading={loading} style={styles.screen}>
      <View style={styles.page}>{form}</View>
    </Screen>
  ) : (
    <AuthFrame onBack={() => navigation.goBack()} overlay={<LoadingOverlay urls={loading} />}>
      <Text accessibilityRole="header" style={styles.title}>
        {Strings.passRecovery}
      </Text>
      {form}
    </AuthFrame>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 24 },
  title: {
    marginBottom: 6,
    fontFamily: 'Lato-Bold',
    fontSize: 20,
    textAlign: 'center',
    color: AppColors.headerContent,
  },
  line: {
    marginBottom: 20,
    fontFamily: 'Lato-Regular',
    fontSize: 12,
    textAlign: 'center',
    color: AppColors.appText,
  },
})
