import { storageKeys } from '../outside/storage'
import { kindsOfPages } from '../pages'
import { clip, hostedVideos } from '../videos'
import { notificationRecord, personRow, profile } from '../views'
import type { User, World } from '../world'
import {
  codeFor,
  drop,
  find,
  need,
  newestFirst,
  ok,
  open,
  page,
  part,
  type Routes,
  type Run,
  refuse,
} from './kit'

const pick = (body: Record<string, any>, fields: string) =>
  Object.fromEntries(
    fields.split(' ').flatMap(field => (body[field] === undefined ? [] : [[field, body[field]]])),
  )

const isSpot = (loc: unknown) =>
  Array.isArray(loc) &&
  loc.length === 2 &&
  loc.every(Number.isFinite) &&
  Math.abs(loc[0]) <= 180 &&
  Math.abs(loc[1]) <= 90

/** Everybody who is a person and whom the viewer has not shut out. */
export const others = (world: World, me?: User) =>
  world.people.filter(
    user =>
      !user.parishId &&
      user !== me &&
      !(me && (world.ties.has(me._id, 'blocks', user._id) || world.ties.has(user._id, 'blocks', me._id))),
  )
export const nearestFirst = (a: { distance?: number }, b: { distance?: number }) =>
  (a.distance ?? 1e6) - (b.distance ?? 1e6)
export const matches = (search: unknown, ...texts: string[]) => {
  const wanted = String(search ?? '')
    .trim()
    .toLowerCase()
  return texts.some(text => text.toLowerCase().includes(wanted))
}

const friends: Run = ({ world, me, body }) => {
  const { id = me._id, action, searchKey } = body
  const rows = world.ties
    .from(id, 'friend')
    .map(friend => find(world.people, friend))
    .filter(({ name, username }) => matches(searchKey, name, username))
    .filter(({ relationStatus }) => action !== 'partner' || relationStatus !== 1)
    .map(friend => personRow(world, me, friend))
  return page(action === 'nearby' ? rows.sort(nearestFirst) : rows, body, row => row)
}

const unread = ({ notifications }: World, { _id }: User) =>
  notifications.filter(({ to, readStatus }) => to === _id && !readStatus).length

export const memberRoutes: Routes = {
  'GET /getProfile': ({ world, me }) => ok(profile(world, me, me)),
  'POST /userProfileDetail': ({ world, me, body }) =>
    ok(profile(world, me, find(world.people, need(body, 'id').id))),
  'POST /userProfile': ({ world, me, body }) =>
    ok(personRow(world, me, find(world.people, need(body, 'id').id))),
  'POST /friendList': friends,
  'POST /findPartnerList': friends,

  'PUT /changeGender': ({ me, body }) => {
    if (![0, 1, 2].includes(need(body, 'gender').gender)) refuse('missing')
    me.gender = body.gender
    return ok()
  },
  'POST /profileSetupOne': ({ me, body, say }) => {
    const { profilePic, ...fields } = pick(body, 'profilePic userType relationStatus suffix prefix')
    Object.assign(me, fields, profilePic ? { profilePic } : {}, { step: 1 })
    return ok({}, say('profileSaved'))
  },
  'POST /profileSetupTwo': ({ world, me, body, say }) => {
    const names =
      'linkedinId twitterId instagramId linkedinName twitterName instagramName photos university job aboutMe'
    Object.assign(me, pick(body, `parish ${names}`), { step: 2 })
    for (const { _id } of me.parish) if (_id) world.ties.set(me._id, 'follows', _id)
    const { password, provider, at, ...record } = me
    return ok(record, say('profileSaved'))
  },
  'POST /saveTopFollows': ({ world, me, body }) => {
    const ids = [body.groups, body.parishes, body.business].flat()
    const known = kindsOfPages.flatMap(kind => world[kind].filter(({ _id }) => ids.includes(_id)))
    for (const { _id } of known) world.ties.set(me._id, 'follows', _id)
    return ok()
  },
  'POST /updateservicelocation': ({ me, body }) => {
    if (!isSpot(body.loc)) refuse('placeMissing')
    me.loc = body.loc
    // With a place the sign-up is complete.
    me.step = 4
    return ok()
  },
  'POST /updateDeviceInfo': ({ me, body }) => {
    me.pushToken = need(body, 'pushToken').pushToken
    return ok()
  },
  'PUT /setting': ({ world, me, body, say }) => {
    const shown =
      'showBusinessProfile showEventProfile showGroupProfile showRelationshipStatus showProfileMatch'
    const told = 'newMatchNotification messageNotification eventNotification groupNotification'
    const rest = 'hideAge hideDistance showReadReceiptMessage maxDistance ageRange appLanguage'
    const { username, name } = body
    if (username && world.people.some(user => user !== me && user.username === username))
      refuse('usernameTaken')
    Object.assign(
      me,
      pick(body, `${shown} ${told} ${rest}`),
      username ? { username } : {},
      name ? { name } : {},
    )
    return ok(profile(world, me, me), say('profileSaved'))
  },

  'POST /notificationList': ({ world, me, body }) => {
    const rows = world.notifications.filter(({ to }) => to === me._id).sort(newestFirst)
    const notif = part(rows, body).map(row => notificationRecord(world, row))
    return { code: codeFor(notif), response: { notif } }
  },
  'POST /getNotificationCount': ({ world, me }) => ok({ totalNotification: unread(world, me) }),
  'GET /getNotificationNRequestCount': ({ world, me }) =>
    ok({ totalNotification: unread(world, me), friendNotification: world.ties.to(me._id, 'asks').length }),
  'POST /readNotification': ({ world, me, body }) => {
    const notification = find(world.notifications, need(body, 'notificationId').notificationId)
    if (notification.to !== me._id) refuse('notAllowed', 403)
    notification.readStatus = 1
    return ok()
  },
  'POST /clearNotification': ({ world, me }) => {
    drop(world.notifications, ({ to }) => to === me._id)
    return ok()
  },

  'GET /getVimeoVideo': ({ query }) => {
    const name = hostedVideos[query.videoId] ?? refuse('gone', 404)
    const { url, still } = clip(name)
    return ok({ url, thumbs: [1280, 960, 720, 640, 360, 166, 150].map(height => ({ height, link: still })) })
  },
  'GET /getConfig': () => ok({ S3_BUCKET: storageKeys }),
  'POST /getApplicationVersion': open(({ world: { settings } }) =>
    ok({ versionCode: settings.versionCode, isForceUpdate: settings.isForceUpdate }),
  ),
}
