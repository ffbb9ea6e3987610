import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { type Handler, request, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { toast, toastError } from '../../../utils/notices'
import { changePassword, goOnInChat } from '../../settings/AccountActions'
import { PasswordForm, type Passwords } from './PasswordForm'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    passwordChecker: undefined
  }
}

/** The signed-in user's password: a first one for an account from a social sign-in, else a new one. */
export function AddPassword({ navigation, route }: ScreenProps<'AddPassword'>) {
  const dispatch = useAppDispatch()

  const added: Handler = reply => {
    if (!reply.response) return toastMessage(reply)
    // The number of changed accounts tells, whatever the code says.
    if (reply.response.nModified !== 1) return toastError(Strings.tryAgainPlease)
    goOnInChat(reply)
    AppEventBus.emit('passwordChecker')
    navigation.goBack(2)
    toast(Strings.passwordAdded)
  }
  const add = ({ new_pass }: Passwords) =>
    request('addPassword', {
      body: { password: new_pass },
      once: true,
      ok: added,
      end: added,
      refused: added,
    })

  const change = ({ old_pass, new_pass }: Passwords) =>
    changePassword({ oldPassword: old_pass, password: new_pass }, navigation)

  // The routes of the parish administration only change one.
  const isParish = route.name !== 'AddPassword'
  const isChange = isParish || route.params.passwordExists === true
  /** The first password of a parish came by mail. */
  const isFirst = route.name === 'ParishPasswordChange'
  return (
    <PasswordForm
      title={isFirst ? Strings.createPassword : isChange ? Strings.Change_Password : Strings.addPasswordTitle}
      hint={isFirst ? Strings.changePasswordTxt : undefined}
      least={isParish ? 8 : 6}
      mode={isChange ? 'change' : 'add'}
      loading={['addPassword', 'changePassword']}
      onSave={passwords => dispatch((isChange ? change : add)(passwords))}
    >
      <PlatformTouchable style={styles.forgot} onPress={() => navigation.navigate('InnerForgotPassword')}>
        <Text style={styles.link}>{Strings.forgotPassword}</Text>
      </PlatformTouchable>
    </PasswordForm>
  )
}

const styles = StyleSheet.create({
  forgot: { alignSelf: 'center', marginTop: 8, padding: 14 },
  link: { ...text.bold, color: AppColors.appHeaderTop },
})
