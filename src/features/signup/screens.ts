import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { ServerRecord } from '../../types'
import type { PasscodeReply, PasscodeRequest } from './passcodes/passcodes'
import type { Passwords } from './passwords/PasswordForm'
import type { PartnerChoice } from './profile/FindPartner'
import type { SignupValues } from './signUpForm'
import type { SocialProfileData } from './social/socialProfile'

type CodeParams = PasscodeRequest & { data: PasscodeReply }

interface NewPasswordParams {
  email: string
  passcode: string
  typed?: Passwords
  keep: (typed: Passwords) => void
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** Above what a visitor looks at, there is a way back. */
    SignIn: { isAbove?: boolean }
    DateOfBirth: { facebookResponseData?: SocialProfileData }
    SignUpComplete: { response: ServerRecord }
    /** With `signup` a new member: the sign-up is sent with the passcode. */
    VerifyPhoneNumber: CodeParams & { signup?: boolean; state?: SignupValues }
    VerifyOldAccount: { otp: PasscodeReply; passcode: string }
    VerifyIdentity: { email: string }
    InnerVerifyIdentity: { email: string }
    Verification: CodeParams
    InnerVerification: CodeParams
    UserChangePassword: NewPasswordParams
    InnerChangePassword: NewPasswordParams
    AddPassword: { passwordExists?: boolean }
    ChangePassword: { passwordExists?: boolean }
    ParishPasswordChange: { passwordExists?: boolean }
    RegistrationInfo: { response?: ServerRecord }
    RegistrationParish: {
      response?: ServerRecord
      /** 1 laity, 2 religious. */
      userTypeInfo?: number
    }
    FindPartner: { updatePartner?: (partner: PartnerChoice) => void }
    InstagramModel: { loginSuccess?: (token: string) => void }
    InstagramStackWithModals: { loginSuccess?: (token: string) => void }
  }
}

export const signupScreens: ScreenTable = {
  Signup: from('Signup', () => import('./Signup')),
  DateOfBirth: from('DateOfBirth', () => import('./DateOfBirth')),
  VerifyPhoneNumber: from('VerifyPhoneNumber', () => import('./passcodes/VerifyPhoneNumber')),
  VerifyOldAccount: from('VerifyOldAccount', () => import('./passcodes/VerifyOldAccount')),
  SignUpComplete: from('SignUpComplete', () => import('./SignUpComplete')),
  AddPassword: from('AddPassword', () => import('./passwords/AddPassword')),
  ChangePassword: from('AddPassword', () => import('./passwords/AddPassword')),
  ParishPasswordChange: from('AddPassword', () => import('./passwords/AddPassword')),
  ...several(
    [
      ...(['ForgotPassword', 'VerifyIdentity', 'Verification', 'UserChangePassword'] as const),
      ...([
        'InnerForgotPassword',
        'InnerVerifyIdentity',
        'InnerVerification',
        'InnerChangePassword',
      ] as const),
    ],
    () => import('./passwords/passwordReset'),
  ),
  LocationOptions: from('LocationOptions', () => import('./location/LocationOptions')),
  FirstFourFollows: from('FirstFourFollows', () => import('./profile/FirstFourFollows')),
  RegistrationInfo: from('RegistrationInfo', () => import('./profile/RegistrationInfo')),
  RegistrationParish: from('RegistrationParish', () => import('./profile/RegistrationParish')),
  RegistrationBussiness: from('RegistrationBussiness', () => import('./profile/RegistrationBussiness')),
  FindPartner: from('FindPartner', () => import('./profile/FindPartner')),
  InstagramModel: from('InstagramModel', () => import('./social/InstagramModel')),
}
