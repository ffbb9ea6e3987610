import type { Examples } from '../dev/examples'

const later = () => new Date(Date.now() + 600_000).toISOString()
const code = () => ({
  email: 'ben@pewfold.example',
  phoneNumber: '+1 210 555 0117',
  fullName: 'Ben Whitaker',
  data: { expirationDate: later(), type: 2 },
})
const newPassword = { email: 'ben@pewfold.example', passcode: '123456', keep: () => {} }
const newcomer = { _id: 'ben', email: 'ben@pewfold.example', name: 'Ben Whitaker', userType: 1 }

export const examples: Examples = {
  DateOfBirth: {
    facebookResponseData: {
      ...{ id: 'clara', name: 'Clara Winslow', email: 'clara@outside.example', gender: 2 },
      ...{ signintype: 1 as const, providerToken: 'none' },
    },
  },
  InnerChangePassword: newPassword,
  InnerVerification: code,
  RegistrationInfo: { response: newcomer },
  RegistrationParish: { response: newcomer, userTypeInfo: 1 },
  SignUpComplete: { response: newcomer },
  UserChangePassword: newPassword,
  Verification: code,
  VerifyOldAccount: () => ({ otp: { expirationDate: later(), type: 2 }, passcode: '123456' }),
  VerifyPhoneNumber: () => ({ ...code(), data: { expirationDate: later(), type: 1 } }),
}
