import { categoriesOf, parishCommunity } from '../../categories'
import { mayRead } from '../../pages'
import { pageRecord } from '../../views'
import type { Page, PageKind, Tie } from '../../world'
import { codeFor, need, ok, page, type Routes, type Run, text } from '../kit'
import { findPerson } from '../reading'
import { bare, byTie, discovered, isTied, pageRows, withTotal } from './pageRows'

const list =
  (kind: PageKind, action: 'nearby' | 'recommend'): Run =>
  ask =>
    page(discovered(ask, kind, action), ask.body)

/** Pages that the caller is tied to in one of these ways, the newest first. */
const tiedTo =
  (kind: PageKind, ...ties: Tie[]): Run =>
  ask =>
    page(pageRows(ask, kind, isTied(ask, ...ties)).sort(byTie(ask, ties[0])), ask.body)

/** What somebody belongs to, as far as that may be known. */
const ofPerson =
  (kind: PageKind, shownBy: string): Run =>
  ask => {
    const { world, me, body } = ask
    const person = findPerson(world, me, need(body, 'id').id)
    const isShown = person === me || person[shownBy] !== false
    const belongs = (one: Page) =>
      isShown && world.ties.has(person._id, 'follows', one._id) && mayRead(world, me, one)
    return page(pageRows(ask, kind, belongs), body, kind === 'group' ? withTotal : row => row)
  }

/** Lists of groups, businesses and parishes to find, and those that one knows already. */
export const discoverRoutes: Routes = {
  'GET /groupCategoryList': () => ok([...categoriesOf('group'), parishCommunity]),
  'GET /getCategory': ({ query }) => ok(categoriesOf(query.type === 'business' ? 'business' : 'group')),

  'POST /nearByGroupList': list('group', 'nearby'),
  'POST /recommendGroupList': list('group', 'recommend'),
  'POST /nearByBusinessList': list('business', 'nearby'),
  'POST /recommendBusinesList': list('business', 'recommend'),
  'POST /categoryBusinessList': list('business', 'nearby'),
  'POST /parishCommunity': ask => {
    const action = text(ask.body, 'action') || 'all'
    if (action !== 'all')
      return page(discovered(ask, 'parish', action === 'nearby' ? action : 'recommend'), ask.body)
    const [nearby, recommendation] = (['nearby', 'recommend'] as const).map(one =>
      discovered(ask, 'parish', one),
    )
    const [near, best] = [nearby, recommendation].map(rows => page(rows, ask.body).response)
    return {
      code: codeFor([...near.data, ...best.data]),
      response: {
        nearby: near.data,
        nearbyTotalRecord: nearby.length,
        recommendation: best.data,
        recommendationTotalRecord: recommendation.length,
      },
    }
  },
  'GET /pewfoldParish': ask => {
    const { lat, long, search } = ask.query
    const body = { search, coordinates: lat && long ? `[${long},${lat}]` : '[]' }
    return bare(discovered({ ...ask, body }, 'parish', 'nearby'), ask.query)
  },

  'POST /userGroupList': ofPerson('group', 'showGroupProfile'),
  'POST /userBusinessList': ofPerson('business', 'showBusinessProfile'),
  'POST /userEventList': ofPerson('event', 'showEventProfile'),

  'POST /myBusinessList': tiedTo('business', 'admin', 'coAdmin'),
  'POST /savedBusinessList': tiedTo('business', 'follows'),
  'POST /myGroupList': ask => {
    const { body } = ask
    const runs = isTied(ask, 'admin', 'coAdmin')
    const managed = pageRows(ask, 'group', runs).sort(byTie(ask, 'admin'))
    const others = pageRows(ask, 'group', one => isTied(ask, 'follows')(one) && !runs(one)).sort(
      byTie(ask, 'follows'),
    )
    const action = text(body, 'action')
    if (action) return page(action === 'groupimanage' ? managed : others, body)
    return { code: codeFor([...managed, ...others]), response: { groupIManage: managed, myGroup: others } }
  },
  'GET /myParish': ask => bare(pageRows(ask, 'parish', isTied(ask, 'follows')), ask.query),
  'POST /createdParishList': ask => ok(pageRows(ask, 'parish', ({ createdBy }) => createdBy === ask.me._id)),
  'POST /followParishIds': ask => {
    const followed = ask.world.parish.filter(isTied(ask, 'follows'))
    return ok({
      massTimeParish: followed.flatMap(({ directoryId }) => directoryId ?? []),
      pewfoldParish: followed.map(({ _id }) => _id),
    })
  },

  // 1 invites to join, 2 to help run the group.
  'POST /inviteGroupList': ask => {
    const rows = (
      [
        ['calledToRun', 2],
        ['invited', 1],
      ] as const
    ).flatMap(([tie, invite_type]) =>
      pageRows(ask, 'group', isTied(ask, tie)).map(row => ({ ...row, invite_type })),
    )
    return page(rows, ask.body)
  },
  'POST /myBusinessInvitations': tiedTo('business', 'calledToRun'),
  // A new parish, which no other list shows yet, calls as well.
  'POST /myParishInvitations': ask => {
    const { world, me, body } = ask
    const calling = world.parish.filter(isTied(ask, 'calledToRun'))
    return bare(
      calling.map(one => pageRecord(world, me, 'parish', one)),
      body,
    )
  },
}
