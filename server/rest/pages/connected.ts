import { findPage, isAdmin } from '../../pages'
import type { Page, World } from '../../world'
import {
  flag,
  invalid,
  matches,
  nearestFirst,
  need,
  type OpenAsk,
  ok,
  open,
  pageOrWhole,
  type Routes,
  type Run,
  refuse,
  text,
} from '../kit'
import { peopleRows } from '../reading'
import { openPage, ownPage, pageRows, searched } from './pageRows'

/** Some pages show visitors only whom and what they have verified. */
const showsVerified = ({ world, me, body }: OpenAsk, { _id, displayType, displayOption }: Page) =>
  body.verifyStatus === true || (!isAdmin(world, me, _id) && [displayType, displayOption].includes(2))

/** The people who belong to a page; each list has its own word for those whom it has verified. */
const members = (ask: OpenAsk, isVerified: 'verified' | 'verifiedUser' = 'verified') => {
  const { world, me, body } = ask
  const { ties } = world
  const about = openPage(ask, need(body, 'id').id).page
  const isWanted = showsVerified(ask, about)
  const event = text(body, 'eventId')
  if (event) openPage(ask, event)
  const rows = peopleRows(world, me, ties.to(about._id, 'follows'))
    .filter(({ _id }) => !body.onlyMember || !ties.has(_id, 'admin', about._id))
    .map(row => ({ ...row, [isVerified]: ties.has(row._id, 'verified', about._id) }))
    .filter(row => row[isVerified] || !isWanted)
    .filter(({ name = '', username = '' }) => matches(searched(body), name, username))
    .map(row => (event ? { ...row, inviteStatus: isGuest(world, row._id, event) } : row))
  return pageOrWhole(rows, body)
}
/** Invited to an event, or coming anyway. */
export const isGuest = ({ ties }: World, id: string, event: string) =>
  ties.has(id, 'invited', event) || ties.has(id, 'follows', event)

/** The groups or businesses that have to do with a page. */
const connected = (kind: 'group' | 'business') => (ask: OpenAsk) => {
  const { ties } = ask.world
  const { _id, ...about } = openPage(ask, need(ask.body, 'id').id).page
  const isWanted = showsVerified(ask, { _id, ...about } as Page)
  const rows = pageRows(ask, kind, one => ties.has(one._id, 'connected', _id))
    .map(row => ({ ...row, verified: ties.has(row._id, 'verified', _id) }))
    .filter(({ verified }) => verified || !isWanted)
  return pageOrWhole(rows.sort(nearestFirst), ask.body)
}

/** What may be verified, and how it must be tied to the page before. */
const belonging = { User: 'follows', Group: 'connected', Business: 'connected' } as const

/** A page vouches for somebody or something that belongs to it, or no longer does. */
const verify: Run = ask => {
  const { world, body, say } = ask
  const about = ownPage(ask, body.groupId ?? body.businessId ?? body.parishId).page
  const { id, model } = need(body, 'id', 'model')
  if (!Object.hasOwn(belonging, model)) invalid('model')
  if (!world.ties.has(id, belonging[model as keyof typeof belonging], about._id)) refuse('gone', 404)
  const isVerified = flag(body, 'action')
  world.ties.set(id, 'verified', about._id, isVerified)
  return ok({}, say(isVerified ? 'verified' : 'unverified'))
}

/** Who and what belongs to a page. */
export const connectedRoutes: Routes = {
  'POST /groupMemberList': ask => members(ask),
  'POST /businessMemberList': ask => members(ask),
  'POST /businessFollowers': ask => members(ask, 'verifiedUser'),
  // A parish is open to visitors.
  'POST /parishJoinee': open(ask => {
    if (!ask.me && findPage(ask.world, ask.body.id)?.kind !== 'parish') refuse('notAllowed', 403)
    return members(ask)
  }),
  'POST /getParishusers': ask => members(ask, 'verifiedUser'),
  'POST /eventGoingUserList': ask => members(ask),

  'POST /connectedGroupsByGroup': connected('group'),
  'POST /connectedGroupsByParish': open(connected('group')),
  'POST /connectedGroupByBusiness': connected('group'),
  'POST /connectedBusinessByGroup': connected('business'),
  'POST /connectedBusinessByParish': open(connected('business')),
  'POST /connectedBusinessByBusiness': connected('business'),

  'POST /verifyUnverifyGroupBusinessForGroup': verify,
  'POST /verifyUnverifyGroupBusinessForBusiness': verify,
  'POST /verifyUnverifyGroupBusinessForParish': verify,
}
