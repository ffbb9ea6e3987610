import { join, kindsOfPages } from '../../pages'
import { pick } from '../../pick'
import { told } from '../../told'
import { ownRecord, profile } from '../../views'
import type { User, World } from '../../world'
import {
  type Body,
  codeFor,
  find,
  formFlags,
  formTexts,
  isCalled,
  isSpot,
  list,
  nearestFirst,
  need,
  number,
  ok,
  pageOrWhole,
  picture,
  pictures,
  type Routes,
  type Run,
  recordList,
  refuse,
  text,
} from '../kit'
import { isGuest } from '../pages/connected'
import { chosenHandle } from '../pages/forms'
import { openPage } from '../pages/pageRows'
import { findPerson, peopleRows } from '../reading'

/** Friends; with a group those who are not in it yet, with an event all, and who is invited already. */
const friends: Run = ask => {
  const { world, me, body } = ask
  const { _id } = findPerson(world, me, text(body, 'id') || me._id)
  const { groupId, eventId } = formTexts(body, 'groupId eventId')
  // Who belongs there is nothing to ask about from outside.
  for (const id of [groupId, eventId]) if (id) openPage(ask, id)
  const isWanted = (id: string) => {
    const one = find(world.people, id)
    const mayBePartner = body.action !== 'partner' || one.relationStatus !== 1
    const isNew = !groupId || !world.ties.has(id, 'follows', groupId)
    return mayBePartner && isNew && isCalled(text(body, 'searchKey'), one)
  }
  const rows = peopleRows(world, me, world.ties.from(_id, 'friend').filter(isWanted)).map(row =>
    eventId ? { ...row, inviteStatus: isGuest(world, row._id, eventId) } : row,
  )
  // Whoever asks for no page gets them all, under another name.
  if (!eventId && body.limit === undefined) return { code: codeFor(rows), response: { all: rows } }
  return pageOrWhole(body.action === 'nearby' ? rows.sort(nearestFirst) : rows, body)
}

/** The parishes that somebody calls their own, and belongs to from now on. */
export const ownParishes = (world: World, me: User, body: Body) => {
  const rows: Body[] = recordList(body, 'parish').map(one => ({
    ...formTexts(one, '_id id name'),
    default: number(one, 'default', [0, 1], 0),
  }))
  for (const one of world.parish) if (rows.some(({ _id }) => _id === one._id)) join(world, me, one)
  return rows
}

export const memberRoutes: Routes = {
  'GET /getProfile': ({ world, me }) => ok(profile(world, me, me)),
  'POST /userProfileDetail': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    // Whoever blocked somebody still finds the name.
    if (world.ties.has(me._id, 'blocks', id) && !world.ties.has(id, 'blocks', me._id))
      return ok(pick(profile(world, me, find(world.people, id)), told.blockedProfile))
    return ok(profile(world, me, findPerson(world, me, id)))
  },
  'POST /userProfile': ({ world, me, body }) =>
    ok({ profilePic: findPerson(world, me, need(body, 'id').id).profilePic }),
  'POST /friendList': friends,
  'POST /findPartnerList': friends,

  'PUT /changeGender': ({ me, body }) => {
    me.gender = number(body, 'gender', [0, 2])
    return ok()
  },
  'POST /profileSetupOne': ({ me, body, say }) => {
    Object.assign(me, formTexts(body, 'prefix suffix'), {
      userType: number(body, 'userType', [1, 2], me.userType),
      relationStatus: number(body, 'relationStatus', [0, 2], me.relationStatus),
      profilePic: picture(body, 'profilePic') || me.profilePic,
      step: 1,
    })
    return ok({}, say('profileSaved'))
  },
  'POST /profileSetupTwo': ({ world, me, body, say }) => {
    const fields =
      'linkedinId twitterId instagramId linkedinName twitterName instagramName university job aboutMe'
    Object.assign(me, formTexts(body, fields), {
      parish: ownParishes(world, me, body),
      photos: pictures(body, 'photos'),
      step: 2,
    })
    return ok(ownRecord(me), say('profileSaved'))
  },
  'POST /saveTopFollows': ({ world, me, body }) => {
    const ids = ['groups', 'parishes', 'business'].flatMap(field => list(body, field))
    for (const kind of kindsOfPages)
      for (const one of world[kind]) if (ids.includes(one._id)) join(world, me, one)
    return ok()
  },
  'POST /updateservicelocation': ({ me, body }) => {
    me.loc = isSpot(body.loc) ? body.loc : refuse('placeMissing')
    // With a place the sign-up is complete.
    me.step = 4
    return ok()
  },
  'PUT /setting': ({ world, me, body, say }) => {
    const shown =
      'showBusinessProfile showEventProfile showGroupProfile showRelationshipStatus showProfileMatch'
    const told = 'newMatchNotification messageNotification eventNotification groupNotification'
    const rest = 'hideAge hideDistance showReadReceiptMessage'
    const username = body.username ? chosenHandle(world, body, 'username', me.username) : me.username
    const ages = list(body, 'ageRange').map(age => number({ ageRange: age }, 'ageRange', [18, 120]))
    Object.assign(me, formFlags(body, `${shown} ${told} ${rest}`), {
      username,
      name: body.name ? need(body, 'name').name : me.name,
      appLanguage: number(body, 'appLanguage', [1, 3], me.appLanguage),
      maxDistance: number(body, 'maxDistance', [0, 25_000], me.maxDistance),
      ageRange: ages.length === 2 ? ages : me.ageRange,
    })
    return ok(profile(world, me, me), say('profileSaved'))
  },
}
