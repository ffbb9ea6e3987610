import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { type FormRow, FormRows } from '../../../forms/FormRows'
import { Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'

const empty = { old_pass: '', new_pass: '', confirm_pass: '' }
export type Passwords = typeof empty

const password = (name: keyof Passwords, placeholder: string): FormRow<keyof Passwords> => ({
  name,
  placeholder,
  icon: 'lock-closed-outline',
  secureTextEntry: true,
  autoCapitalize: 'none',
  autoComplete: name === 'old_pass' ? 'current-password' : 'new-password',
})
const current = () => password('old_pass', Strings.currentPasswordField)

interface Props {
  title: string
  /** Stands above the fields. */
  hint?: string
  /** How long a new password is at least. */
  least?: 6 | 8
  /** A change asks for the current password too. */
  mode: 'set' | 'add' | 'change'
  /** What the fields hold at first. */
  start?: Passwords
  onSave: (passwords: Passwords) => void
  loading: boolean | ApiKey[]
  /** Stands below the button. */
  children?: ReactNode
}

export function PasswordForm({
  title,
  hint,
  least = 6,
  mode,
  start = empty,
  onSave,
  loading,
  children,
}: Props) {
  const [values, setValues] = useState(start)
  const { old_pass, new_pass, confirm_pass } = values
  const differs = !!confirm_pass && confirm_pass !== new_pass
  const isShort = !!new_pass && new_pass.length < least
  const tooShort = least === 8 ? Strings.passwordLength : Strings.passwordTooShort
  const isReady =
    !!new_pass && confirm_pass === new_pass && !isShort && (mode !== 'change' || old_pass.length > 0)
  const save = () => isReady && onSave(values)
  return (
    <Screen title={title} loading={loading} aboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {hint && <Text style={styles.hint}>{hint}</Text>}
        <FormRows
          rows={[
            ...(mode === 'change' ? [current()] : []),
            {
              ...password('new_pass', Strings.newPasswordField),
              warning: isShort ? tooShort : undefined,
            },
            {
              ...password('confirm_pass', Strings.confirmNewPasswordField),
              warning: differs ? Strings.newPasswordsDiffer : undefined,
            },
          ]}
          values={values}
          onChange={(name, text) => setValues(held => ({ ...held, [name]: text }))}
          onDone={save}
        />
        <MainButton text={Strings.saveChanges} disabled={!isReady} onPress={save} />
        {children}
      </ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  hint: { ...text.body, marginBottom: 20 },
  form: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 24 },
})
