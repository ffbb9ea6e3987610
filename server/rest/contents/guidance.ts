import type { UserRecord } from '../../../src/records/UserRecord'
import { others } from '../../people'
import { pick } from '../../pick'
import { personRow, profile } from '../../views'
import type { User, World } from '../../world'
import {
  type Ask,
  codeFor,
  invalid,
  matches,
  mostEndorsedFirst,
  nearestFirst,
  need,
  number,
  ok,
  page,
  part,
  type Routes,
  type Run,
  refuse,
  text,
} from '../kit'
import { callerNow } from '../pages/pageRows'
import { findPerson, peopleRows } from '../reading'

/** A row of these lists: its status is about guidance, not friendship. */
const row = ({ friendStatus, ...person }: UserRecord, friendRequestStatus: number) => ({
  ...person,
  userId: person._id,
  friendRequestStatus,
})

/** 0 not asked, 1 asked, 2 guides the caller. */
const statusOf = ({ ties }: World, me: User, id: string) =>
  ties.has(me._id, 'guidedBy', id) ? 2 : ties.has(me._id, 'seeks', id) ? 1 : 0

const directors = (ask: Ask) => {
  const { world, me } = ask
  const here = callerNow(ask)
  return [...others(world, me), me]
    .filter(({ isDirector }) => isDirector)
    .map(user => row(personRow(world, here, user), statusOf(world, me, user._id)))
}

const findDirector = ({ world, me, body }: Ask) => {
  const person = findPerson(world, me, need(body, 'id').id)
  return person.isDirector ? person : refuse('gone', 404)
}
/** By its heading, in any language, a longer list names the section that it shows all of. */
const headings = {
  recommend: ['Recommended:', 'Recomendados:', 'Inirerekomenda:'],
  nearby: ['Near by::', 'Cerca de ti::', 'Malapit sa iyo::'],
}

const setContact =
  (on: boolean): Run =>
  ask => {
    ask.world.ties.set(ask.me._id, 'guidedBy', findDirector(ask)._id, on)
    return ok()
  }

/** Those who are looked after by the caller, or ask to be. */
const contacts = ({ world, me }: Ask, ...ties: ('seeks' | 'guidedBy')[]) =>
  ties.flatMap(tie =>
    peopleRows(world, me, world.ties.to(me._id, tie)).map(one => row(one, tie === 'guidedBy' ? 2 : 1)),
  )

/** What the page of a director tells. */
const shown =
  '_id prefix name suffix profilePic relationStatus endorsedStatus totalEndorsed totalFriend photos twitterName parish'.split(
    ' ',
  )

/** Spiritual directors, and those who look for one. */
export const guidanceRoutes: Routes = {
  'POST /spritualdirectorlist': ask => {
    const rows = directors(ask)
    const nearby = [...rows].sort(nearestFirst)
    const recommend = rows.sort(mostEndorsedFirst)
    if (ask.body.action === undefined) return { code: codeFor(rows), response: { recommend, nearby } }
    const heading = text(ask.body, 'action')
    const isNear = headings.nearby.includes(heading)
    if (heading && !isNear && !headings.recommend.includes(heading)) invalid('action')
    const wanted = part(isNear ? nearby : recommend, ask.body)
    return { code: codeFor(wanted), response: { recommend: wanted } }
  },
  'POST /addspritualdirector': ({ me, body, say }) => {
    me.isDirector = number(body, 'action', [0, 1]) === 1
    return ok({}, say('saved'))
  },
  'POST /spritualFriendRequest': ask => {
    const { world, me, body } = ask
    const { id, status } = need(body, 'id', 'status')
    if (status === 'send') {
      const { _id } = findDirector(ask)
      if (_id === me._id || statusOf(world, me, _id)) refuse('notAllowed', 403)
      world.ties.set(me._id, 'seeks', _id)
      return ok()
    }
    if (status !== 'accept' && status !== 'reject') invalid('status')
    if (!world.ties.has(id, 'seeks', me._id)) refuse('gone', 404)
    world.ties.set(id, 'seeks', me._id, false)
    if (status === 'accept') world.ties.set(id, 'guidedBy', me._id)
    return ok()
  },
  'POST /spritualPendingFriendRequest': ask => page(contacts(ask, 'seeks'), ask.body),
  'POST /contactList': ask => {
    const found = contacts(ask, 'guidedBy', 'seeks').filter(({ name }) =>
      matches(text(ask.body, 'searchKey'), name ?? ''),
    )
    return { code: codeFor(found), response: { all: found } }
  },

  /** Directors look at those whom they guide, too. */
  'POST /guidanceDetail': ({ world, me, body }) => {
    const person = findPerson(world, me, need(body, 'id').id)
    const isGuided = world.ties.has(person._id, 'guidedBy', me._id)
    if (!isGuided && !person.isDirector) refuse('gone', 404)
    const isContact = isGuided || world.ties.has(me._id, 'guidedBy', person._id)
    return ok({ ...pick(profile(world, me, person), shown), guidanceFollowStatus: isContact ? 1 : 2 })
  },
  'POST /addGuidanceUser': setContact(true),
  'DELETE /deleteGuidanceUser': setContact(false),
}
