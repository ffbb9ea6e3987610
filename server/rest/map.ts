import { others } from '../people'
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
import { bestFirst, discovered, pageRows } from './pages/pageRows'
import { feed } from './reading'

/** What can be reached in an evening, in miles. */
const near = 60
const pins = <Kind extends PageKind>(ask: Ask, kind: Kind) =>
  pageRows(ask, kind)
    .filter(({ distance = near, loc }) => distance < near && loc.coordinates.length)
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
    discovered({ ...ask, body: { ...ask.body, businessType } }, kind, action)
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
    const parishes = pins(ask, 'parish').map(row => ({
      ...row,
      parishAddress: [row.church_address_street_address, row.full_address].filter(Boolean).join(', '),
    }))
    const [groups, businesses] = [pins(ask, 'group'), pins(ask, 'business')]
    const found = { groups, parishes, businesses, eventList: pins(ask, 'event') }
    return { code: codeFor(Object.values(found).flat()), response: found }
  },
  'POST /popularList': ask => {
    const { body } = ask
    // One screen writes the last kind as two words.
    const type = need(body, 'type').type.replace(' ', '')
    if (type === 'posts') return feed(() => () => true)(ask)
    if (type === 'events') {
      const events = part(pageRows(ask, 'event').sort(bestFirst), body)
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
