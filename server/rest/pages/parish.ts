import { isAdmin } from '../../pages'
import { pageRecord } from '../../views'
import { matches, nearestFirst, need, ok, page, type Routes, text } from '../kit'
import { detailOf, membersOf } from './anyPage'

export const parishRoutes: Routes = {
  'POST /parishDataDetail': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    const { parishjoinstatus, ...parish } = detailOf(world, me, 'parish', id) as Record<string, any>
    const users = membersOf(world, me, id)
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
  'GET /pewfoldParish': ({ world, me, query }) => {
    const rows = world.parish
      .filter(({ name, userName, full_address }) =>
        matches(text(query, 'search'), name, userName, full_address),
      )
      .map(parish => pageRecord(world, me, 'parish', parish))
      .sort(nearestFirst)
    const reply = page(rows, query, row => row)
    return reply.code === 200 ? ok((reply.response as { data: unknown }).data) : reply
  },
}
