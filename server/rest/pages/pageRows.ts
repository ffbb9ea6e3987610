import type { PageFields } from '../../../src/records/PageRecord'
import { pageKinds } from '../../../src/records/pageKinds'
import { findPage, isAdmin, isListed, mayRead } from '../../pages'
import { pageRecord } from '../../views'
import type { Page, PageKind, Spot, Tie, User } from '../../world'
import {
  type Ask,
  type Body,
  invalid,
  matches,
  mostEndorsedFirst,
  nearestFirst,
  number,
  type OpenAsk,
  page,
  refuse,
  text,
} from '../kit'

/** A page that the caller may read, of whatever kind. */
export const openPage = ({ world, me }: Pick<OpenAsk, 'world' | 'me'>, id: unknown) => {
  const found = findPage(world, id) ?? refuse('gone', 404)
  return mayRead(world, me, found.page) ? found : refuse('notAllowed', 403)
}
/** A page that the caller runs. */
export const ownPage = ({ world, me }: Ask, id: unknown) => {
  const found = findPage(world, id) ?? refuse('gone', 404)
  return isAdmin(world, me, found.page._id) ? found : refuse('notAllowed', 403)
}

/** Where the caller is, by the text "[longitude,latitude]", or else where he lives. */
const placeOf = (me: User | undefined, body: Body): Spot | [] => {
  const asked = text(body, 'coordinates') || '[]'
  if (!/^\[(-?[\d.]+,-?[\d.]+)?\]$/.test(asked)) return invalid('coordinates')
  const spot = JSON.parse(asked) as Spot | []
  return spot.length ? spot : (me?.loc ?? [])
}
/** The caller, for lists with distances: where he is now. */
export const callerNow = ({ me, body }: Pick<Ask, 'me' | 'body'>): User => ({ ...me, loc: placeOf(me, body) })
/** Lists call what was typed by one name or the other. */
export const searched = (body: Body) => text(body, 'searchKey') || text(body, 'search')

/** Pages of a kind for a list: those that were searched for, with their distance from the caller. */
export const pageRows = <Kind extends PageKind>(
  { world, me, body }: Pick<OpenAsk, 'world' | 'me' | 'body'>,
  kind: Kind,
  where: (page: Page) => boolean = () => true,
  names?: readonly string[],
) => {
  const here = callerNow({ me: me as User, body })
  const { name } = pageKinds[kind].fields
  const category = text(body, 'category').trim()
  const type = body.businessType ? number(body, 'businessType', [1, 2]) : 0
  return world[kind]
    .filter(isListed(world, me))
    .filter(one => {
      const address = mayRead(world, me, one) ? (one.full_address ?? '') : ''
      return matches(searched(body), one[name], one.userName, address)
    })
    .filter(one => (!category || one.categoryId === category) && (!type || one.businessType === type))
    .filter(where)
    .map(one => pageRecord(world, here, kind, one, names))
}
type Row = ReturnType<typeof pageRows>[number]

/** Some lists have another name for the endorsements. */
export const withTotal = ({ endorsedCount, ...row }: PageFields) => ({ ...row, totalEndorsed: endorsedCount })

/** What lies too far away to go there comes last. */
const reachableFirst = (a: { distance?: number }, b: { distance?: number }) =>
  Number((a.distance ?? 0) > 200) - Number((b.distance ?? 0) > 200)
export const bestFirst = (a: Row, b: Row) => reachableFirst(a, b) || mostEndorsedFirst(a, b)
/** The newest comes first. */
export const byTie =
  ({ world, me }: Ask, tie: Tie) =>
  (a: { _id: string }, b: { _id: string }) => {
    const ids = world.ties.from(me._id, tie)
    return ids.indexOf(b._id) - ids.indexOf(a._id)
  }

/** Whether the caller is tied to a page. */
export const isTied =
  ({ world, me }: Ask, ...ties: Tie[]) =>
  ({ _id }: { _id: string }) =>
    ties.some(tie => world.ties.has(me._id, tie, _id))

/**
 * All pages near by, or the best of those that the caller did not know when he signed in: what he joins now must not
 * vanish under his finger. Who searches finds them all.
 */
export const discovered = (ask: Ask, kind: PageKind, action: 'nearby' | 'recommend') => {
  if (action === 'nearby') return pageRows(ask, kind).sort(nearestFirst)
  const session = ask.world.sessions.get(ask.token)!
  session.followed ??= ask.world.ties.from(ask.me._id, 'follows')
  const isOwn = isTied(ask, 'admin', 'invited', 'calledToRun')
  const isNew = (one: Page) => !isOwn(one) && !session.followed?.includes(one._id)
  return pageRows(ask, kind, one => !!searched(ask.body) || isNew(one)).sort(bestFirst)
}

/** Lists whose rows are the whole response. */
export const bare = (rows: readonly unknown[], asked: Body) => {
  const { code, response } = page(rows, asked)
  return { code, response: response.data }
}
