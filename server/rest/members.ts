import { join, kindsOfPages } from '../pages'
import { handle, nameIsTaken } from '../people'
import { pick } from '../pick'
import { ownRecord, personRow, profile } from '../views'
import {
  find,
  invalid,
  list,
  matches,
  nearestFirst,
  need,
  ok,
  page,
  type Routes,
  type Run,
  refuse,
} from './kit'

const isSpot = (loc: unknown) =>
  Array.isArray(loc) &&
  loc.length === 2 &&
  loc.every(Number.isFinite) &&
  Math.abs(loc[0]) <= 180 &&
  Math.abs(loc[1]) <= 90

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

export const memberRoutes: Routes = {
  'GET /getProfile': ({ world, me }) => ok(profile(world, me, me)),
  'POST /userProfileDetail': ({ world, me, body }) =>
    ok(profile(world, me, find(world.people, need(body, 'id').id))),
  'POST /userProfile': ({ world, me, body }) =>
    ok(personRow(world, me, find(world.people, need(body, 'id').id))),
  'POST /friendList': friends,
  'POST /findPartnerList': friends,

  'PUT /changeGender': ({ me, body }) => {
    if (![0, 1, 2].includes(need(body, 'gender').gender)) invalid('gender')
    me.gender = body.gender
    return ok()
  },
  'POST /profileSetupOne': ({ me, body, say }) => {
    const { profilePic, ...fields } = pick(body, 'profilePic userType relationStatus suffix prefix')
    Object.assign(me, fields, profilePic ? { profilePic } : {}, { step: 1 })
    return ok({}, say('profileSaved'))
  },
  'POST /profileSetupTwo': ({ world, me, body, say }) => {
    const texts =
      'linkedinId twitterId instagramId linkedinName twitterName instagramName university job aboutMe'
    const [parish, photos] = [list(body, 'parish'), list(body, 'photos')]
    Object.assign(me, pick(body, texts), { parish, photos, step: 2 })
    for (const one of world.parish) if (parish.some(({ _id }) => _id === one._id)) join(world, me, one)
    return ok(ownRecord(me), say('profileSaved'))
  },
  'POST /saveTopFollows': ({ world, me, body }) => {
    const ids = ['groups', 'parishes', 'business'].flatMap(field => list(body, field))
    for (const kind of kindsOfPages)
      for (const one of world[kind]) if (ids.includes(one._id)) join(world, me, one)
    return ok()
  },
  'POST /updateservicelocation': ({ me, body }) => {
    if (!isSpot(body.loc)) refuse('placeMissing')
    me.loc = body.loc
    // With a place the sign-up is complete.
    me.step = 4
    return ok()
  },
  'PUT /setting': ({ world, me, body, say }) => {
    const shown =
      'showBusinessProfile showEventProfile showGroupProfile showRelationshipStatus showProfileMatch'
    const told = 'newMatchNotification messageNotification eventNotification groupNotification'
    const rest = 'hideAge hideDistance showReadReceiptMessage maxDistance ageRange appLanguage'
    const username = body.username ? handle(body.username) : me.username
    if (username !== me.username && nameIsTaken(world, username)) refuse('usernameTaken')
    Object.assign(me, pick(body, `${shown} ${told} ${rest}`), { username, name: body.name || me.name })
    return ok(profile(world, me, me), say('profileSaved'))
  },
}
