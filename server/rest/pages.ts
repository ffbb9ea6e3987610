import { isAdmin, pageKinds } from '../pages'
import { others } from '../people'
import { pageRecord, personRow } from '../views'
import type { Page, PageKind, User, World } from '../world'
import {
  codeFor,
  find,
  invalid,
  matches,
  nearestFirst,
  need,
  ok,
  page,
  part,
  type Routes,
  refuse,
} from './kit'

const members = (world: World, me: User, id: string) =>
  world.ties.to(id, 'follows').map(member => personRow(world, me, find(world.people, member)))

const detail = (world: World, me: User, kind: PageKind, id: unknown) =>
  pageRecord(world, me, kind, find(world[kind], id))

const mostEndorsed = (world: World, me: User, kind: PageKind, where: (page: Page) => boolean = () => true) =>
  world[kind]
    .filter(where)
    .map(one => pageRecord(world, me, kind, one))
    .sort((a, b) => b.endorsedCount - a.endorsedCount)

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

const search = (world: World, me: User, type: string, text: unknown): any[] => {
  const kind = kindFor[type]
  if (!kind)
    return others(world, me)
      .filter(({ name, username }) => matches(text, name, username))
      .map(user => personRow(world, me, user))
      .sort(nearestFirst)
  return mostEndorsed(world, me, kind, one => matches(text, one[pageKinds[kind].name], one.userName))
}

export const pageRoutes: Routes = {
  'POST /groupDetail': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    return ok({ ...detail(world, me, 'group', id), groupMember: members(world, me, id) })
  },
  'POST /businessDetail': ({ world, me, body }) => ok(detail(world, me, 'business', need(body, 'id').id)),
  'POST /eventDetail': ({ world, me, body }) => ok(detail(world, me, 'event', need(body, 'id').id)),
  'POST /parishDataDetail': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    const { parishjoinstatus, ...parish } = detail(world, me, 'parish', id) as Record<string, any>
    const users = members(world, me, id)
    const { endorsedStatus, endorsedCount, adminStatus, coAdminStatus } = parish
    return ok({
      parish,
      users,
      adminStatus,
      coAdminStatus,
      endorsedStatus,
      endorsedCount,
      feeds: [],
      canEdit: isAdmin(world, me, id),
      parishJoinStatus: parishjoinstatus,
      totalEndorsed: endorsedCount,
      totalParishJoinee: users.length,
      totalFriend: users.filter(({ friendStatus }) => friendStatus).length,
    })
  },
  'POST /myPages': ({ world, me }) =>
    ok(
      (['group', 'business', 'parish'] as const).flatMap(kind =>
        world[kind]
          .filter(({ _id }) => isAdmin(world, me, _id))
          .map(one => ({
            _id: one._id,
            entity: kind,
            name: one[pageKinds[kind].name],
            profilePic: one[pageKinds[kind].image],
          })),
      ),
    ),
  'POST /entityMemberList': ({ world, me, body }) => {
    const { id, admin } = need(body, 'id')
    const [admins, coAdmins] = (['admin', 'coAdmin'] as const).map(tie =>
      world.ties.to(id, tie).map(member => personRow(world, me, find(world.people, member))),
    )
    if (admin) return admins.length ? ok({ admin: admins, coAdmin: coAdmins }) : refuse('gone', 417)
    return page(members(world, me, id), body, row => row)
  },

  'POST /topendorsedList': ({ world, me, body }) => {
    const best = (kind: PageKind, where?: (page: Page) => boolean) =>
      mostEndorsed(world, me, kind, where).slice(0, Number(body.limit) || 4)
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

  'POST /globalSearch': ({ world, me, body }) => {
    const { type = 'all' } = body
    const wanted = Object.entries(searched).filter(([kind]) => type === 'all' || type === kind)
    if (!wanted.length) invalid('type')
    const lists = wanted.map(
      ([kind, list]) => [list, part(search(world, me, kind, body.search), body)] as const,
    )
    return { code: codeFor(lists.flatMap(([, rows]) => rows)), response: Object.fromEntries(lists) }
  },
  /** People and pages to mention. */
  'POST /globalSearchV2': ({ world, me, body }) => {
    const found = Object.keys(searched)
      .filter(type => type !== 'events')
      .flatMap(type =>
        search(world, me, type, body.search).map(row => {
          const { name, image } = pageKinds[kindFor[type] ?? 'parish']
          const entity = kindFor[type] ?? 'people'
          return {
            id: row._id,
            name: row[name],
            entity,
            username: row.username ?? row.userName,
            profilePic: entity === 'people' ? row.profilePic : row[image],
          }
        }),
      )
    const response = part(found, body)
    return { code: codeFor(response), response }
  },
}
