import { mayRead } from '../pages'
import { others } from '../people'
import { pins } from '../told'
import { personRow } from '../views'
import type { PageKind } from '../world'
import {
  type Ask,
  codeFor,
  invalid,
  mostEndorsedFirst,
  nearestFirst,
  need,
  ok,
  page,
  part,
  type Routes,
  text,
} from './kit'
import { bestFirst, discovered, pageRows, withTotal } from './pages/pageRows'
import { feed } from './reading'

/** What can be reached in an evening, in miles. */
const farthest = 60
const around = (ask: Ask, kind: PageKind, names?: readonly string[]) =>
  pageRows(ask, kind, () => true, names)
    .filter(({ distance = farthest }) => distance < farthest)
    .sort(nearestFirst)
    .slice(0, 100)

type Lists = Record<'nearby' | 'recommend', (ask: Ask) => { _id: string }[]>
const people = (userType: number): Lists => {
  const rows = ({ world, me }: Ask) =>
    others(world, me)
      .filter(user => user.userType === userType)
      .map(user => personRow(world, me, user))
  return {
    nearby: ask => rows(ask).sort(nearestFirst),
    recommend: ask => rows(ask).sort(mostEndorsedFirst),
  }
}
const pages = (kind: PageKind, businessType?: number): Lists => {
  const rows = (action: keyof Lists) => (ask: Ask) =>
    discovered({ ...ask, body: { ...ask.body, businessType } }, kind, action).map(withTotal)
  return { nearby: rows('nearby'), recommend: rows('recommend') }
}
const popular: Record<string, Lists> = {
  laity: people(1),
  religious: people(2),
  groups: pages('group'),
  companies: pages('business', 1),
  businessservices: pages('business', 2),
}

/** Pages around a place, and what is liked most. */
export const mapRoutes: Routes = {
  'POST /dataNearBy': ask => {
    need(ask.body, 'coordinates')
    const found = {
      groups: around(ask, 'group', pins.group),
      parishes: around(ask, 'parish', pins.parish),
      businesses: around(ask, 'business', pins.business),
      eventList: around(ask, 'event'),
    }
    return { code: codeFor(Object.values(found).flat()), response: found }
  },
  'POST /popularList': ask => {
    const { body } = ask
    // One screen writes the last kind as two words.
    const type = need(body, 'type').type.replace(' ', '')
    if (type === 'posts') return feed(() => () => true)(ask)
    if (type === 'events') {
      const open = pageRows(ask, 'event', one => mayRead(ask.world, ask.me, one))
      const events = part(open.sort(bestFirst), body)
      return { code: codeFor(events), response: { events } }
    }
    if (!Object.hasOwn(popular, type)) return invalid('type')
    const action = text(body, 'action')
    if (action) return page(popular[type][action === 'nearby' ? action : 'recommend'](ask), body)
    const [nearby, recommendation] = (['nearby', 'recommend'] as const).map(one =>
      part(popular[type][one](ask), body),
    )
    return ok({ nearby, recommendation })
  },
}
