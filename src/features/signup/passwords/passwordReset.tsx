import { useRef } from 'react'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { toast } from '../../../utils/notices'
import { EmailStep } from '../passcodes/EmailStep'
import { PasscodeEntry } from '../passcodes/PasscodeEntry'
import type { PasscodeReply, PasscodeRequest } from '../passcodes/passcodes'
import { VerifyIdentityStep } from '../passcodes/VerifyIdentityStep'
import { useLeaveSoon } from '../useLeaveSoon'
import { PasswordForm, type Passwords } from './PasswordForm'
import { type ResetFlow, signedIn, signedOut } from './resetFlows'

type Code = ScreenProps<PasscodeRequest & { data: PasscodeReply }>

interface NewPassword {
  email: string
  passcode: string
  typed?: Passwords
  keep: (typed: Passwords) => void
}

function CodeStep({ flow, navigation, route }: Code & { flow: ResetFlow }) {
  // The next step shows whether the code was right. Who comes back to mend it types no password again.
  const typed = useRef<Passwords>(undefined)
  const keep = (passwords: Passwords) => {
    typed.current = passwords
  }
  const goOn = (passcode: string) => {
    const next: NewPassword = { email: route.params.email, passcode, typed: typed.current, keep }
    navigation.navigate(flow.password, next)
  }
  return <PasscodeEntry params={route.params} onVerify={goOn} onBack={() => navigation.goBack()} />
}

/** Takes the new password, which the server accepts together with the passcode. */
function NewPasswordStep({ flow, navigation, route }: ScreenProps<NewPassword> & { flow: ResetFlow }) {
  const { email, passcode, typed, keep } = route.params
  const dispatch = useAppDispatch()
  const [isLeaving, leave] = useLeaveSoon(() => navigation.goBack(flow.closes), 1000)
  return (
    <PasswordForm
      title="Set Password"
      mode="set"
      loading={isLeaving || ['forgotPasswordNew']}
      start={typed}
      onSave={passwords => {
        keep(passwords)
        dispatch(
          request('forgotPasswordNew', {
            body: { email, newPassword: passwords.new_pass, passcode },
            ok: ({ msg }) => {
              toast(msg || Strings.PasswordUpdatedSuccessfully)
              leave()
            },
            end: toastMessage,
          }),
        )
      }}
    />
  )
}

type Any = ScreenProps<any>

export const ForgotPassword = (props: Any) => <EmailStep flow={signedOut} {...props} />
export const VerifyIdentity = (props: Any) => <VerifyIdentityStep flow={signedOut} {...props} />
export const Verification = (props: Any) => <CodeStep flow={signedOut} {...props} />
export const UserChangePassword = (props: Any) => <NewPasswordStep flow={signedOut} {...props} />

export const InnerForgotPassword = (props: Any) => <EmailStep flow={signedIn} {...props} />
export const InnerVerifyIdentity = (props: Any) => <VerifyIdentityStep flow={signedIn} {...props} />
export const InnerVerification = (props: Any) => <CodeStep flow={signedIn} {...props} />
export const InnerChangePassword = (props: Any) => <NewPasswordStep flow={signedIn} {...props} />
