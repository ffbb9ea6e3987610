import { useRef } from 'react'
import { Strings } from '../../../localization/Strings'
import type { ParamsOf } from '../../../navigation/RouteParams'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { toast } from '../../../utils/notices'
import { goOnInChat } from '../../settings/AccountActions'
import { EmailStep } from '../passcodes/EmailStep'
import { PasscodeEntry } from '../passcodes/PasscodeEntry'
import { VerifyIdentityStep } from '../passcodes/VerifyIdentityStep'
import { useLeaveSoon } from '../useLeaveSoon'
import { PasswordForm, type Passwords } from './PasswordForm'
import { type ResetFlow, signedIn, signedOut } from './resetFlows'

function CodeStep({ flow, navigation, route }: ScreenProps<'Verification'> & { flow: ResetFlow }) {
  // The next step shows whether the code was right. Who comes back to mend it types no password again.
  const typed = useRef<Passwords>(undefined)
  const keep = (passwords: Passwords) => {
    typed.current = passwords
  }
  const goOn = (passcode: string) => {
    const next: ParamsOf<'UserChangePassword'> = {
      email: route.params.email,
      passcode,
      typed: typed.current,
      keep,
    }
    navigation.navigate(flow.password, next)
  }
  return <PasscodeEntry params={route.params} onVerify={goOn} onBack={() => navigation.goBack()} />
}

/** Takes the new password, which the server accepts together with the passcode. */
function NewPasswordStep({
  flow,
  navigation,
  route,
}: ScreenProps<'UserChangePassword'> & { flow: ResetFlow }) {
  const { email, passcode, typed, keep } = route.params
  const dispatch = useAppDispatch()
  const [isLeaving, leave] = useLeaveSoon(() => navigation.goBack(flow.closes), 1000)
  return (
    <PasswordForm
      title={Strings.setPassword}
      mode="set"
      loading={isLeaving || ['forgotPasswordNew']}
      start={typed}
      onSave={passwords => {
        keep(passwords)
        dispatch(
          request('forgotPasswordNew', {
            body: { email, newPassword: passwords.new_pass, passcode },
            once: true,
            ok: reply => {
              goOnInChat(reply)
              toast(reply.msg || Strings.PasswordUpdatedSuccessfully)
              leave()
            },
            end: toastMessage,
          }),
        )
      }}
    />
  )
}

export const ForgotPassword = (props: ScreenProps<'ForgotPassword'>) => (
  <EmailStep flow={signedOut} {...props} />
)
export const VerifyIdentity = (props: ScreenProps<'VerifyIdentity'>) => (
  <VerifyIdentityStep flow={signedOut} {...props} />
)
export const Verification = (props: ScreenProps<'Verification'>) => <CodeStep flow={signedOut} {...props} />
export const UserChangePassword = (props: ScreenProps<'UserChangePassword'>) => (
  <NewPasswordStep flow={signedOut} {...props} />
)

export const InnerForgotPassword = (props: ScreenProps<'InnerForgotPassword'>) => (
  <EmailStep flow={signedIn} {...props} />
)
export const InnerVerifyIdentity = (props: ScreenProps<'InnerVerifyIdentity'>) => (
  <VerifyIdentityStep flow={signedIn} {...props} />
)
export const InnerVerification = (props: ScreenProps<'InnerVerification'>) => (
  <CodeStep flow={signedIn} {...props} />
)
export const InnerChangePassword = (props: ScreenProps<'InnerChangePassword'>) => (
  <NewPasswordStep flow={signedIn} {...props} />
)
