import { isByInvitation, pageKinds } from '../src/records/pageKinds'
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

/** Whether somebody answers for a page, rather than help run it. */
export const isHead = ({ ties }: World, me: User, id: string) =>
  me.parishId === id || ties.has(me._id, 'admin', id)

/** A new parish is for those alone who run it until somebody has looked at it. */
export const isListed = (world: World, me: User | undefined) => (page: Page) =>
  page.isVerified !== false || isAdmin(world, me, page._id)

const ownerOf = (world: World, { eventForId }: Page) =>
  eventForId ? findPage(world, eventForId)?.page : undefined

/** An event of a closed page is as closed as that. */
const isClosed = (world: World, page?: Page): boolean =>
  !!page && (isByInvitation(page) || isClosed(world, ownerOf(world, page)))

/** Whether what stands on a page is not for everybody. */
export const isShut = (world: World, id: string) => isClosed(world, findPage(world, id)?.page)

/** Invitation-only pages show their posts to members alone, a private event to its guests. */
export const mayRead = (world: World, me: User | undefined, page: Page): boolean => {
  if (isAdmin(world, me, page._id)) return true
  if (page.isVerified === false) return false
  if (!isClosed(world, page)) return true
  const belongs: Tie[] = page.publicEvent === undefined ? ['follows'] : ['follows', 'invited']
  if (me && belongs.some(tie => world.ties.has(me._id, tie, page._id))) return true
  const owner = ownerOf(world, page)
  return !!owner && !isByInvitation(page) && mayRead(world, me, owner)
}

/** Whether an administrator of a page has blocked somebody. */
export const isShutOut = (world: World, id: string, page: string) =>
  world.ties.to(id, 'blocks').some(by => {
    const one = world.people.find(({ _id }) => _id === by)
    return !!one && isHead(world, one, page)
  })

/** Whether that keeps somebody from writing on one of these pages. Those who help to run it go on. */
export const isSilenced = (world: World, me: User, pages: string[]) =>
  pages.some(id => isShutOut(world, me._id, id) && !isAdmin(world, me, id))

type Has = (tie: Tie) => boolean
/** 1 everybody, 2 those whom it has verified, 3 nobody else. */
const byFeedType = ({ feedType }: Page, has: Has) => feedType === 1 || (feedType === 2 && has('verified'))
/** Who of its readers may post on a page beside its administrators, by the setting of its kind. */
const writers: Record<PageKind, (page: Page, has: Has) => boolean> = {
  parish: ({ newsFeedSetting }, has) => newsFeedSetting === 3 || (newsFeedSetting === 4 && has('verified')),
  group: byFeedType,
  business: byFeedType,
  event: ({ everyoneCanPublish }) => everyoneCanPublish,
}
/** What the same settings say to somebody whom an administrator has blocked: he may not, whatever they are. */
const noWriters: Record<PageKind, Partial<Page>> = {
  parish: { newsFeedSetting: 5 },
  group: { feedType: 3 },
  business: { feedType: 3 },
  event: { everyoneCanPublish: false },
}
export const writersFor = (world: World, me: User | undefined, kind: PageKind, { _id }: Page) =>
  me && isSilenced(world, me, [_id]) ? noWriters[kind] : {}

export const mayPost = (world: World, me: User, kind: PageKind, page: Page) =>
  isAdmin(world, me, page._id) ||
  (!isShutOut(world, me._id, page._id) &&
    mayRead(world, me, page) &&
    writers[kind](page, tie => world.ties.has(me._id, tie, page._id)))

/** Makes somebody belong to a page. What led there is answered by that: to decline it now would be to leave. */
export const admit = ({ ties }: World, id: string, page: string) => {
  for (const before of ['invited', 'waits'] as const) ties.set(id, before, page, false)
  ties.set(id, 'follows', page)
}

/**
 * Lets somebody join as the page allows: at once, when an administrator has approved it, or by invitation.
 * Gives the tie that came of it, none when they may not.
 */
export const join = (world: World, me: User, page: Page) => {
  const { ties } = world
  const { _id } = page
  if (ties.has(me._id, 'follows', _id)) return 'follows'
  const isInvited = ties.has(me._id, 'invited', _id)
  if (isShutOut(world, me._id, _id) || (!isInvited && !mayRead(world, me, page))) return
  if (page.privacyType === 3 && !isInvited) {
    ties.set(me._id, 'waits', _id)
    return 'waits'
  }
  admit(world, me._id, _id)
  return 'follows'
}

/** Whoever leaves a page is no more to it than anybody else; its founder keeps the right to run it. */
export const leave = ({ ties }: World, id: string, page: string) => {
  for (const tie of ['follows', 'waits', 'invited', 'verified', 'coAdmin'] as const)
    ties.set(id, tie, page, false)
}
