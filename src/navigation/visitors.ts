import { openToMember } from '../device/useAppLinks'
import { AppSingleToken } from '../session/AppSingleToken'
import { NavigationService } from './NavigationService'

/** Somebody without an account, who looks at what was shared with him. */
export const isVisitor = () => !AppSingleToken._id

/** What a visitor may look at, by its card, as app links name it. */
const shared: Record<string, string> = { MyParishDetails: 'Parish', LinkDetail: 'news' }

/** Opens the sign-in above what the visitor looks at. That comes back with Back, and behind the sign-in. */
export const toSignIn = () => {
  if (NavigationService.current()?.name === 'SignIn') return
  const card = NavigationService.cards().findLast(({ name }) => name in shared)
  if (card) openToMember({ ...card.params, type: shared[card.name] })
  NavigationService.navigateToStackAction('SignIn', { isAbove: true })
}

/** Does what needs an account. A visitor is led to the sign-in instead. */
export const forMembers =
  <Args extends unknown[]>(act: (...args: Args) => unknown) =>
  (...args: Args): void => {
    if (isVisitor()) toSignIn()
    else act(...args)
  }
