import type { UserRecord } from '../../../src/records/UserRecord'
import { notify } from '../../notify'
import { isAdmin, leave, mayRead } from '../../pages'
import { pick } from '../../pick'
import { told } from '../../told'
import type { Page } from '../../world'
import {
  type Ask,
  codeFor,
  find,
  flag,
  invalid,
  nearestFirst,
  need,
  ok,
  part,
  type Routes,
  type Run,
  refuse,
  text,
  textList,
} from '../kit'
import { byUserId, findPerson, peopleRows } from '../reading'
import { detail } from './anyPage'
import { enter } from './membership'
import { bestFirst, isTied, pageRows } from './pageRows'

const day = 24 * 3_600_000
const startOf = ({ eventStartDate = '', eventStartTime = '' }: Record<string, any>) =>
  eventStartDate + eventStartTime
const soonestFirst = (a: object, b: object) => startOf(a).localeCompare(startOf(b))

/** Events that are not over and that the caller may know of. */
const events = (ask: Ask, where: (event: Page) => boolean) => {
  const { world, me, body } = ask
  const isOver = ({ eventEndDate }: Page) => Date.parse(eventEndDate) + day < world.now()
  const isWanted = ({ internationalEvent }: Page) =>
    body.internationalEvent === undefined || !!internationalEvent === flag(body, 'internationalEvent')
  return pageRows(ask, 'event', one => !isOver(one) && mayRead(world, me, one) && where(one) && isWanted(one))
}

/** The events of one list, by the word that asks for it. */
const lists: Record<string, (ask: Ask) => ReturnType<typeof events>> = {
  popular: ask => events(ask, () => true).sort((a, b) => bestFirst(a, b) || soonestFirst(a, b)),
  nearby: ask => events(ask, () => true).sort((a, b) => nearestFirst(a, b) || soonestFirst(a, b)),
  object: ask => {
    const { eventFor, eventForId } = need(ask.body, 'eventFor', 'eventForId')
    return events(ask, one => one.eventFor === eventFor && one.eventForId === eventForId).sort(soonestFirst)
  },
  myevents: ask => {
    const body = { ...ask.body, internationalEvent: undefined }
    return events({ ...ask, body }, isTied(ask, 'admin', 'follows')).sort(soonestFirst)
  },
}
/** Those to which the caller is invited and has not answered yet. */
const invitations = (ask: Ask) =>
  events({ ...ask, body: { coordinates: ask.body.coordinates } }, isTied(ask, 'invited')).sort(soonestFirst)

const attend: Run = ask => {
  const { world, me, body } = ask
  const event = find(world.event, need(body, 'id').id)
  if (flag(body, 'attendStatus')) enter(ask, 'event', event)
  else leave(world, me._id, event._id)
  return ok()
}

export const eventRoutes: Routes = {
  'POST /eventDetail': detail('event'),
  'POST /eventList': ask => {
    const { body } = ask
    const action = text(body, 'action')
    // An overview of all lists.
    if (!action) {
      const [myEvents, recommend, nearby] = ['myevents', 'popular', 'nearby'].map(name =>
        part(lists[name](ask), body),
      )
      return ok({ myEvents, recommend, nearby, invitesEvents: invitations(ask) })
    }
    if (!Object.hasOwn(lists, action)) invalid('action')
    const response = {
      events: part(lists[action](ask), body),
      invitesEvents: action === 'myevents' ? invitations(ask) : [],
    }
    return { code: codeFor([...response.events, ...response.invitesEvents]), response }
  },
  'POST /eventAttend': attend,
  'POST /eventAccept': attend,

  'POST /guestList': ask => {
    const { world, me, body } = ask
    const event = find(world.event, need(body, 'id').id)
    if (!mayRead(world, me, event)) refuse('notAllowed', 403)
    const [going, invited] = (['follows', 'invited'] as const).map(tie =>
      peopleRows(world, me, world.ties.to(event._id, tie)),
    )
    const guests = (rows: UserRecord[]) => part(rows, body).map(row => pick(byUserId(row), told.guest))
    return ok({
      friendGoing: guests(going.filter(({ friendStatus }) => friendStatus)),
      otherGoing: guests(going.filter(({ friendStatus }) => !friendStatus)),
      invitedGoing: guests(invited),
    })
  },
  'POST /eventInvite': ({ world, me, body }) => {
    const event = find(world.event, need(body, 'id').id)
    if (!isAdmin(world, me, event._id)) refuse('notAllowed', 403)
    const guests = textList(body, 'invitedUserId').map(id => findPerson(world, me, id)._id)
    if (!guests.length) refuse('missing', 400, 'invitedUserId')
    for (const id of guests) {
      if (world.ties.has(id, 'follows', event._id)) continue
      world.ties.set(id, 'invited', event._id)
      notify(world, id, me, [104, event._id, 'invitesToEvent'])
    }
    return ok()
  },
}
