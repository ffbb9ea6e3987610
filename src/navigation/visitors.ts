import { AppSingleToken } from '../session/AppSingleToken'
import { NavigationService } from './NavigationService'

/** Somebody without an account, who looks at what was shared with him. */
export const isVisitor = () => !AppSingleToken._id

/** A shared link goes on behind it. */
export const toSignIn = () => NavigationService.navigate('SignIn')

/** Does what needs an account. A visitor is led to the sign-in instead. */
export const forMembers =
  <Args extends unknown[]>(act: (...args: Args) => unknown) =>
  (...args: Args): void => {
    if (isVisitor()) toSignIn()
    else act(...args)
  }
