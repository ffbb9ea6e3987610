import { NavigationService } from '../../../navigation/NavigationService'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { askFirst } from '../../../utils/ask'
import { logOut, logoutQuestion } from '../../settings/AccountActions'
import { sendSignUp } from '../AuthActions'
import type { SignupValues } from '../signUpForm'
import { PasscodeEntry } from './PasscodeEntry'
import type { PasscodeReply } from './passcodes'

const signUpBody = (values: SignupValues, passcode: string, sent: PasscodeReply) => {
  const { deviceToken, deviceType, loc } = AppSingleToken
  return {
    firstName: values.firstname,
    lastName: values.lastname,
    name: values.firstname,
    email: values.email.trim(),
    password: values.password,
    username: values.username.trim(),
    deviceToken,
    deviceType,
    loc: loc && typeof loc === 'object' ? loc.currentLoation : '',
    dob: values.dob,
    phoneNumber: values.phonenumber,
    [sent.type === 1 ? 'isPhoneVerify' : 'isEmailVerify']: true,
    passcode,
  }
}

/** Proves the phone number or address of a new member, or of an older account. */
export function VerifyPhoneNumber({ navigation, route }: ScreenProps<'VerifyPhoneNumber'>) {
  const dispatch = useAppDispatch()
  const { signup, state } = route.params
  return (
    <PasscodeEntry
      params={route.params}
      loading={['signup', 'login', 'logout']}
      onBack={signup ? () => navigation.goBack() : undefined}
      onLogOut={signup ? undefined : () => askFirst(logoutQuestion(), () => dispatch(logOut()))}
      onVerify={(passcode, otp) => {
        if (signup && state) dispatch(sendSignUp(signUpBody(state, passcode, otp)))
        else NavigationService.navigate('VerifyOldAccount', { otp, passcode })
      }}
    />
  )
}
