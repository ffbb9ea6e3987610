import { Strings } from '../../../localization/Strings'
import type { RouteKey } from '../../../navigation/navigators'

/** The way to a new password, before the sign-in and out of the settings. */
export interface ResetFlow {
  /** The routes of its steps. */
  identity: RouteKey
  code: RouteKey
  password: RouteKey
  /** How many screens its end closes. */
  closes: number
  isSignedIn: boolean
  texts: () => { line: string; placeholder: string; button: string }
}

export const signedOut: ResetFlow = {
  identity: 'VerifyIdentity',
  code: 'Verification',
  password: 'UserChangePassword',
  closes: 4,
  isSignedIn: false,
  texts: () => ({ line: Strings.enterEmail, placeholder: Strings.emailAddress, button: Strings.send }),
}

export const signedIn: ResetFlow = {
  identity: 'InnerVerifyIdentity',
  code: 'InnerVerification',
  password: 'InnerChangePassword',
  // The password screen that led here closes too.
  closes: 5,
  isSignedIn: true,
  texts: () => ({
    line: Strings.emailToReset,
    placeholder: Strings.emailAddressField,
    button: Strings.send,
  }),
}
