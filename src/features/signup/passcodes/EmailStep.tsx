import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { type FormRow, FormRows } from '../../../forms/FormRows'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { request, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { FormValidators } from '../../../utils/FormValidators'
import { firstFault, type NamedFault } from '../../../utils/firstFault'
import { AuthFrame } from '../AuthFrame'
import type { ResetFlow } from '../passwords/resetFlows'

/** Takes the e-mail address of an account. */
export function EmailStep({ flow, navigation }: ScreenProps & { flow: ResetFlow }) {
  const dispatch = useAppDispatch()
  const [typed, setTyped] = useState('')
  const [fault, setFault] = useState<NamedFault<'email'>>()
  const email = typed.trim()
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
  const send = () => {
    const wrong = firstFault([
      ['email', !email, Strings.emailRequired],
      ['email', !FormValidators.isEmail(email), Strings.validEmail],
    ])
    setFault(wrong)
    if (wrong) return
    dispatch(
      request('checkEmail', {
        body: { email },
        ok: toastMessage,
        end: toastMessage,
        // 2001 says that an account has this address.
        refused: reply =>
          reply.code === 2001 ? navigation.navigate(flow.identity, { email }) : toastMessage(reply),
      }),
    )
  }
  const loading: ApiKey[] = ['checkEmail']
  const form = (
    <>
      <Text style={styles.line}>{line}</Text>
      <FormRows
        rows={rows}
        values={{ email: typed }}
        fault={fault}
        onChange={(_, text) => {
          setTyped(text)
          setFault(undefined)
        }}
        onDone={send}
      />
      <MainButton text={button} onPress={send} />
    </>
  )
  return flow.isSignedIn ? (
    <Screen title={Strings.passRecovery} loading={loading} style={styles.screen}>
      <View style={styles.page}>{form}</View>
    </Screen>
  ) : (
    <AuthFrame isShort onBack={() => navigation.goBack()} overlay={<LoadingOverlay urls={loading} />}>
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
  title: { ...text.title, marginBottom: 6, textAlign: 'center' },
  line: { ...text.small, marginBottom: 20, textAlign: 'center' },
})
