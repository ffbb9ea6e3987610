import { notify } from '../../notify'
import { admit, findPage, isAdmin, isHead, isShutOut, join, leave } from '../../pages'
import { others } from '../../people'
import { personRow } from '../../views'
import type { Page, PageKind } from '../../world'
import {
  type Ask,
  drop,
  find,
  flag,
  isCalled,
  nearestFirst,
  need,
  number,
  ok,
  page,
  type Routes,
  type Run,
  refuse,
  textList,
} from '../kit'
import { findPerson } from '../reading'
import type { Text } from '../texts'
import { ownPage, searched } from './pageRows'

/** What people are told, by the number that the app knows it by. */
interface News {
  asks: [type: number, text: Text]
  invites: [type: number, text: Text]
  calls: [type: number, text: Text]
}
const news: Partial<Record<PageKind, News>> = {
  group: { asks: [111, 'asksToJoin'], invites: [113, 'invitesToGroup'], calls: [9, 'callsToRun'] },
  business: { asks: [132, 'asksToJoin'], invites: [131, 'invitesToBusiness'], calls: [138, 'callsToRun'] },
  parish: { asks: [144, 'asksToJoin'], invites: [145, 'invitesToParish'], calls: [146, 'callsToRun'] },
}
const tell = ({ world, me }: Ask, to: string, kind: PageKind, what: keyof News, id: string) => {
  const [type, text] = news[kind]?.[what] ?? []
  if (type && text) notify(world, to, me, [type, id, text])
}

/** Joins a page, or asks to where somebody must approve it. */
export const enter = (ask: Ask, kind: PageKind, one: Page) => {
  const { world, me } = ask
  const tie =
    join(world, me, one) ?? refuse(isShutOut(world, me._id, one._id) ? 'notAllowed' : 'byInvitation', 403)
  if (tie === 'waits')
    for (const role of ['admin', 'coAdmin'] as const)
      for (const admin of world.ties.to(one._id, role)) tell(ask, admin, kind, 'asks', one._id)
  return tie
}
const joins =
  (kind: PageKind): Run =>
  ask => {
    const one = find(ask.world[kind], need(ask.body, 'id').id)
    enter(ask, kind, one)
    return ok(kind === 'group' ? { data: { groupId: one._id } } : {})
  }
const leaves =
  (kind: PageKind): Run =>
  ({ world, me, body }) => {
    leave(world, me._id, find(world[kind], need(body, 'id').id)._id)
    return ok()
  }

/** An administrator lets somebody in who asked, or does not: 1 or 2. The notification is named. */
const answerRequest: Run = ask => {
  const { world, me, body } = ask
  const request = find(world.notifications, need(body, 'id').id)
  const { ObjectId: id, sender } = request
  if (request.to !== me._id || !isAdmin(world, me, id)) refuse('notAllowed', 403)
  if (!world.ties.has(sender, 'waits', id)) refuse('gone', 404)
  world.ties.set(sender, 'waits', id, false)
  if (number(body, 'action', [1, 2]) === 1) {
    admit(world, sender, id)
    notify(world, sender, me, [request.type === 132 ? 133 : 112, id, 'letYouIn'])
  }
  drop(world.notifications, one => one === request)
  return ok()
}

/** Invites people, or takes it back. The founder's friends can also be added at once, without `inviteStatus`. */
const invite: Run = ask => {
  const { world, me, body } = ask
  const { kind, page: about } = ownPage(ask, need(body, 'id').id)
  const guests = textList(body, 'userArray').map(id => findPerson(world, me, id)._id)
  if (!guests.length) refuse('missing', 400, 'userArray')
  const isInvited = body.inviteStatus === undefined || flag(body, 'inviteStatus')
  for (const id of guests) {
    if (world.ties.has(id, 'follows', about._id)) continue
    const isAdded = body.inviteStatus === undefined && world.ties.has(me._id, 'friend', id)
    if (isAdded) admit(world, id, about._id)
    else world.ties.set(id, 'invited', about._id, isInvited)
    if (isInvited) tell(ask, id, kind, 'invites', about._id)
  }
  return ok()
}

/** People to invite to a page, or, when verified ones are asked for, to help run it. */
const invitees =
  (rowsIn: 'data' | 'nearby'): Run =>
  ask => {
    const { world, me, body } = ask
    const { _id } = ownPage(ask, need(body, 'id').id).page
    const is = (tie: Parameters<typeof world.ties.has>[1]) => (id: string) => world.ties.has(id, tie, _id)
    const isWanted = (id: string) =>
      body.isVerified ? is('verified')(id) && !is('admin')(id) : !is('follows')(id) && !is('admin')(id)
    const rows = others(world, me)
      .filter(one => isWanted(one._id) && isCalled(searched(body), one))
      .map(one => {
        const coAdmin = is('coAdmin')(one._id) ? 2 : is('calledToRun')(one._id) ? 1 : 0
        const inviteStatus = is('invited')(one._id)
        return { ...personRow(world, me, one), inviteStatus, coAdmin, coAdminStatus: coAdmin }
      })
    const { code, response } = page(rows.sort(nearestFirst), body)
    const { data, totalRecord } = response
    return { code, response: { [rowsIn]: data, totalRecord } }
  }

/** Asks somebody to help run a page, or takes it back. */
const call =
  (idField: string, personField: string): Run =>
  ask => {
    const { world, me, body, say } = ask
    const { kind, page: about } = ownPage(ask, need(body, idField)[idField])
    // Only a group lets its co-administrators choose others.
    if (kind !== 'group' && !isHead(world, me, about._id)) refuse('notAllowed', 403)
    const { _id } = findPerson(world, me, need(body, personField)[personField])
    if (isAdmin(world, find(world.people, _id), about._id)) refuse('runsAlready')
    const isCalled = flag(body, 'action')
    world.ties.set(_id, 'calledToRun', about._id, isCalled)
    if (isCalled) tell(ask, _id, kind, 'calls', about._id)
    return ok({}, say(isCalled ? 'invited' : 'uninvited'))
  }
const answerCall =
  (idField: string): Run =>
  ({ world, me, body }) => {
    const { _id } = (findPage(world, need(body, idField)[idField]) ?? refuse('gone', 404)).page
    const accepts = flag(body, 'action')
    if (!world.ties.has(me._id, 'calledToRun', _id)) refuse('notAllowed', 403)
    world.ties.set(me._id, 'calledToRun', _id, false)
    if (accepts) {
      world.ties.set(me._id, 'coAdmin', _id)
      admit(world, me._id, _id)
    }
    return ok()
  }

/** Coming to belong to a page, and to help run it. */
export const membershipRoutes: Routes = {
  'POST /joinGroup': joins('group'),
  'DELETE /leaveGroup': leaves('group'),
  'POST /joinBusiness': joins('business'),
  'DELETE /leaveBusiness': leaves('business'),
  'POST /acceptGroupJoinRequest': answerRequest,
  'POST /acceptBusinessJoinRequest': answerRequest,

  'POST /userListForInviteGroup': invitees('nearby'),
  'POST /userListForInviteParish': invitees('nearby'),
  'POST /userListForInviteBusiness': invitees('data'),
  'POST /addGroupMember': invite,
  'POST /addBusinessMember': invite,

  'POST /inviteGroupCoAdmin': call('groupId', 'receiverId'),
  'POST /inviteBusinessCoAdmin': call('businessId', 'receiverId'),
  'POST /inviteParishCoAdmin': call('parishId', 'id'),
  'POST /groupCoAdminAcceptDecline': answerCall('groupId'),
  'POST /businessCoAdminAcceptDecline': answerCall('businessId'),
  'POST /parishCoAdminAcceptDecline': answerCall('parishId'),
}
