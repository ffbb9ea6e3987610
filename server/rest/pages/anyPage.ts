import { pageKinds } from '../../../src/pages/pageKinds'
import { findPage, isAdmin, mayRead } from '../../pages'
import { pageRecord } from '../../views'
import type { PageKind, User, World } from '../../world'
import { find, need, ok, page, type Routes, type Run, refuse } from '../kit'
import { peopleRows } from '../reading'

/** The members of a page; those of a closed one are told to members alone. */
export const membersOf = (world: World, me: User, id: string) => {
  const found = findPage(world, id) ?? refuse('gone', 404)
  return mayRead(world, me, found.page) ? peopleRows(world, me, world.ties.to(id, 'follows')) : []
}

export const detailOf = (world: World, me: User, kind: PageKind, id: string) =>
  pageRecord(world, me, kind, find(world[kind], id))

/** A page as its own screen shows it. */
export const detail =
  (kind: PageKind): Run =>
  ({ world, me, body }) =>
    ok(detailOf(world, me, kind, need(body, 'id').id))

/** What all kinds of pages answer alike. */
export const anyPageRoutes: Routes = {
  'POST /myPages': ({ world, me }) =>
    ok(
      (['group', 'business', 'parish'] as const).flatMap(kind =>
        world[kind]
          .filter(({ _id }) => isAdmin(world, me, _id))
          .map(one => ({
            _id: one._id,
            entity: kind,
            name: one[pageKinds[kind].fields.name],
            profilePic: one[pageKinds[kind].fields.picture],
          })),
      ),
    ),
  'POST /entityMemberList': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    const found = findPage(world, id) ?? refuse('gone', 404)
    if (!mayRead(world, me, found.page)) refuse('notAllowed', 403)
    if (!body.admin) return page(membersOf(world, me, id), body, row => row)
    const [admin, coAdmin] = (['admin', 'coAdmin'] as const).map(tie =>
      peopleRows(world, me, world.ties.to(id, tie)),
    )
    return admin.length ? ok({ admin, coAdmin }) : refuse('gone', 417)
  },
}
