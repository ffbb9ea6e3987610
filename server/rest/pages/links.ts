import { isAdmin } from '../../pages'
import type { Tie } from '../../world'
import { type Ask, find, nearestFirst, need, number, ok, page, type Routes, refuse } from '../kit'
import { openPage, ownPage, pageRows, withTotal } from './pageRows'

const ties: Tie[] = ['recommends', 'holds']

/** Groups for a list of links. */
const groups = (ask: Ask, isWanted: (id: string) => boolean) =>
  pageRows(ask, 'group', ({ _id }) => isWanted(_id)).sort(nearestFirst)

/** Groups that a group recommends, and those that stand below it. */
export const linkRoutes: Routes = {
  'POST /linkedGroupList': ask => {
    const { _id } = openPage(ask, need(ask.body, 'groupId').groupId).page
    const [recommend, subGroups] = ties.map(tie =>
      page(
        groups(ask, id => ask.world.ties.has(_id, tie, id)),
        ask.body,
        withTotal,
      ),
    )
    return {
      code: Math.min(recommend.code, subGroups.code),
      response: { recommend: recommend.response.data, subGroups: subGroups.response.data },
    }
  },
  'POST /groupListForLinkGroup': ask => {
    const { _id } = ownPage(ask, need(ask.body, 'groupId').groupId).page
    const rows = groups(ask, id => id !== _id).map(row => ({
      ...row,
      groupUsername: row.userName,
      linkedType: ties.findIndex(tie => ask.world.ties.has(_id, tie, row._id)) + 1,
    }))
    const { code, response } = page(rows, ask.body)
    return { code, response: { nearby: response.data } }
  },
  /** `groupId` is linked to `id`, in one way at a time. */
  'POST /linkGroup': ask => {
    const { world, me, body } = ask
    const { id, groupId } = need(body, 'id', 'groupId')
    const host = find(world.group, id)
    if (!isAdmin(world, me, host._id) || id === groupId) refuse('notAllowed', 403)
    const linked = find(world.group, groupId)
    const kind = number(body, 'linkedType', [1, 2])
    for (const [i, tie] of ties.entries()) world.ties.set(host._id, tie, linked._id, i + 1 === kind)
    // No screen asks for this: whoever recommends groups wants them seen.
    if (kind === 1) host.isLinkedGroup = true
    return ok()
  },
}
