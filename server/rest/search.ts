import { pageKinds } from '../../src/records/pageKinds'
import { isListed, mayRead } from '../pages'
import { others } from '../people'
import { pageRecord, personRow } from '../views'
import type { Page, PageKind, User, World } from '../world'
import {
  codeFor,
  invalid,
  isCalled,
  matches,
  mostEndorsedFirst,
  nearestFirst,
  number,
  ok,
  part,
  type Routes,
  text,
} from './kit'
import { callerNow } from './pages/pageRows'

const mostEndorsed = (world: World, me: User, kind: PageKind, where: (page: Page) => boolean = () => true) =>
  world[kind]
    .filter(
      page => isListed(world, me)(page) && (kind !== 'event' || mayRead(world, me, page)) && where(page),
    )
    .map(one => pageRecord(world, me, kind, one))
    .sort(mostEndorsedFirst)

/** The kinds of a search and the lists that it fills. */
const searched = {
  people: 'userData',
  groups: 'groupData',
  events: 'eventData',
  business: 'businessData',
  parishes: 'parishData',
}
const kindFor: Partial<Record<string, PageKind>> = {
  groups: 'group',
  events: 'event',
  business: 'business',
  parishes: 'parish',
}

/** Somebody is found by parts of the name, and with `byEmail` by the whole address, which is told to nobody. */
const search = (world: World, me: User, type: string, wanted: string, byEmail = false): any[] => {
  const kind = kindFor[type]
  if (!kind)
    return others(world, me)
      .filter(
        user =>
          isCalled(wanted, user) || (byEmail && user.email.toLowerCase() === wanted.trim().toLowerCase()),
      )
      .map(user => personRow(world, me, user))
      .sort(nearestFirst)
  return mostEndorsed(world, me, kind, one => matches(wanted, one[pageKinds[kind].fields.name], one.userName))
}

export const searchRoutes: Routes = {
  'POST /topendorsedList': ({ world, me, body }) => {
    const best = (kind: PageKind, where?: (page: Page) => boolean) =>
      mostEndorsed(world, me, kind, where).slice(0, number(body, 'limit', [0, 100], 4) || 4)
    const strangers = others(world, me)
      .map(user => personRow(world, me, user))
      .filter(({ friendRequestStatus }) => !friendRequestStatus)
    return ok({
      groups: best('group', ({ privacyType }) => privacyType !== 2),
      parishes: best('parish'),
      events: best('event'),
      companies: best('business', ({ businessType }) => businessType === 1),
      businessServices: best('business', ({ businessType }) => businessType === 2),
      localUsers: strangers.sort(nearestFirst).slice(0, 10),
      verifiedUsers: strangers.filter(({ badge }) => badge).slice(0, 10),
    })
  },

  'POST /globalSearch': ask => {
    const { world, body } = ask
    const me = callerNow(ask)
    const type = text(body, 'type') || 'all'
    const wanted = Object.entries(searched).filter(([kind]) => type === 'all' || type === kind)
    if (!wanted.length) invalid('type')
    const byEmail = body.emailSearch === true
    const lists = wanted.map(
      ([kind, list]) => [list, part(search(world, me, kind, text(body, 'search'), byEmail), body)] as const,
    )
    return { code: codeFor(lists.flatMap(([, rows]) => rows)), response: Object.fromEntries(lists) }
  },
  /** People and pages to mention, first those whom the writer knows. */
  'POST /globalSearchV2': ({ world, me, body }) => {
    const isKnown = (id: string) =>
      world.ties.has(me._id, 'friend', id) || world.ties.has(me._id, 'follows', id)
    const found = Object.keys(searched)
      .filter(type => type !== 'events')
      .flatMap(type =>
        search(world, me, type, text(body, 'search')).map(row => {
          const { name, picture } = pageKinds[kindFor[type] ?? 'parish'].fields
          const entity = kindFor[type] ?? 'people'
          return {
            id: row._id,
            name: row[name],
            entity,
            username: row.username ?? row.userName,
            profilePic: entity === 'people' ? row.profilePic : row[picture],
          }
        }),
      )
    const response = part(
      found.sort((a, b) => Number(isKnown(b.id)) - Number(isKnown(a.id))),
      body,
    )
    return { code: codeFor(response), response }
  },
}
