import { need, ok, type Routes } from '../kit'
import { detailOf, membersOf } from './anyPage'

export const groupRoutes: Routes = {
  'POST /groupDetail': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    return ok({ ...detailOf(world, me, 'group', id), groupMember: membersOf(world, me, id) })
  },
}
