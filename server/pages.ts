import { pageKinds } from '../src/pages/pageKinds'
import type { Page, PageKind, Tie, User, World } from './world'

export const kindsOfPages = Object.keys(pageKinds) as PageKind[]

export const findPage = (world: World, id: unknown) => {
  for (const kind of kindsOfPages) {
    const page = world[kind].find(({ _id }) => _id === id)
    if (page) return { kind, page }
  }
}
export const isAdmin = (world: World, me: User | undefined, id: string) =>
  !!me && (me.parishId === id || (['admin', 'coAdmin'] as const).some(tie => world.ties.has(me._id, tie, id)))

/** Invitation-only pages show their posts to members alone. */
export const mayRead = (world: World, me: User | undefined, page: Page) =>
  page.privacyType !== 2 ||
  isAdmin(world, me, page._id) ||
  (!!me && world.ties.has(me._id, 'follows', page._id))

type Has = (tie: Tie) => boolean
const byFeedType = ({ feedType }: Page, has: Has) =>
  feedType === 1 ? has('follows') : feedType === 2 && has('verified')
/** Who may post on a page beside its administrators, by the setting of its kind. */
const writers: Record<PageKind, (page: Page, has: Has) => boolean> = {
  parish: ({ newsFeedSetting }, has) => newsFeedSetting === 3 || (newsFeedSetting === 4 && has('verified')),
  group: byFeedType,
  business: byFeedType,
  event: ({ everyoneCanPublish }) => everyoneCanPublish,
}
export const mayPost = (world: World, me: User, kind: PageKind, page: Page) =>
  isAdmin(world, me, page._id) || writers[kind](page, tie => world.ties.has(me._id, tie, page._id))

/**
 * Lets somebody join as the page allows: at once, when an administrator has approved it, or by invitation.
 * Gives the tie that came of it, none when they are not invited.
 */
export const join = ({ ties }: World, me: User, { _id, privacyType }: Page) => {
  const isInvited = ties.has(me._id, 'invited', _id)
  if (privacyType === 2 && !isInvited) return
  const tie = privacyType === 3 && !isInvited ? 'waits' : 'follows'
  ties.set(me._id, 'invited', _id, false)
  ties.set(me._id, tie, _id)
  return tie
}
