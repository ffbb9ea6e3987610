import { pageRecord } from '../views'
import { matches, nearestFirst, ok, page, type Routes } from './kit'

export const parishRoutes: Routes = {
  'GET /pewfoldParish': ({ world, me, query }) => {
    const rows = world.parish
      .filter(({ name, userName, full_address }) => matches(query.search, name, userName, full_address))
      .map(parish => pageRecord(world, me, 'parish', parish))
      .sort(nearestFirst)
    const reply = page(rows, query, row => row)
    return reply.code === 200 ? ok((reply.response as { data: unknown }).data) : reply
  },
}
