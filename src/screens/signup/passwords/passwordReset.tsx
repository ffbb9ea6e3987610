/*
 * Builds the screens of a password reset twice, from the same step components: once with the
 * signed-out flow and once with the signed-in one. The flow names the route to open next and what
 * to close at the end. Data passes from step to step in route parameters: the code step adds the
 * passcode to the address, and the last step sends both with the new password.
 */
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { toast } from '../../../utils/notices'
import { EmailStep } from '../passcodes/EmailStep'
import { PasscodeEntry } from '../passcodes/PasscodeEntry'
import type { PasscodeReply, PasscodeRequest } from '../passcodes/passcodes'
import { VerifyIdentityStep } from '../passcodes/VerifyIdentityStep'
import { useLeaveSoon } from '../useLeaveSoon'
import { PasswordForm } from './PasswordForm'
import { type ResetFlow, signedIn, signedOut } from './resetFlows'

type Code = ScreenProps<PasscodeRequest & { data: PasscodeReply }>

const CodeStep = ({ flow, navigation, route }: Code & { flow: ResetFlow }) => (
  <PasscodeEntry
    params={route.params}
    onVerify={passcode => navigation.navigate(flow.password, { email: route.params.email, passcode })}
  />
)

/** Takes the new password, which the server accepts together with the passcode. */
function NewPasswordStep({
  flow,
  navigation,
  route,
}: ScreenProps<{ email: string; passcode: string }> & { flow: ResetFlow }) {
  const dispatch = useAppDispatch()
  // `isLeaving` keeps the form in its loading state after the request has ended, so that the
  // password is not saved a second time before the screen goes.
  const [isLeaving, leave] = useLeaveSoon(() => navigation.goBack(flow.closes), 1000)
  return (
    <PasswordForm
      title="Set Password"
      mode="set"
      loading={isLeaving || ['forgotPasswordNew']}
      onSave={({ new_pass }) => {
        const { email, passcode } = route.params
        dispatch(
          request('forgotPasswordNew', {
            body: { email, newPassword: new_pass, passcode },
            // Only a success starts the leaving. With `end` the message shows and the form stays
            // for another try.
            ok: ({ msg }) => {
              toast(msg)
              leave()
            },
            end: toastMessage,
          }),
        )
      }}
    />
  )
}

/**
 * The parameters differ from step to step, so they are left open here; each step component
 * declares the ones it reads.
 */
type Any = ScreenProps<any>

/**
 * These wrappers stand at module level to keep one identity: a component made anew in a render
 * would be mounted again and lose its input.
 */
export const ForgotPassword = (props: Any) => <EmailStep flow={signedOut} {...props} />
export const VerifyIdentity = (props: Any) => <VerifyIdentityStep flow={signedOut} {...props} />
export const Verification = (props: Any) => <CodeStep flow={signedOut} {...props} />
export const UserChangePassword = (props: Any) => <NewPasswordStep flow={signedOut} {...props} />

export const InnerForgotPassword = (props: Any) => <EmailStep flow={signedIn} {...props} />
export const InnerVerifyIdentity = (props: Any) => <VerifyIdentityStep flow={signedIn} {...props} />
export const InnerVerification = (props: Any) => <CodeStep flow={signedIn} {...props} />
export const InnerChangePassword = (props: Any) => <NewPasswordStep flow={signedIn} {...props} />
