import { pageKinds } from '../../../src/records/pageKinds'
import type { UserRecord } from '../../../src/records/UserRecord'
import { notify } from '../../notify'
import { findPage, isAdmin, mayRead } from '../../pages'
import { pageRecord } from '../../views'
import type { PageKind, User, World } from '../../world'
import { find, need, ok, pageOrWhole, type Routes, type Run, refuse } from '../kit'
import { findPerson, peopleRows } from '../reading'
import { openPage } from './pageRows'

/** The members of a page; those of a closed one are told to members alone. */
const membersOf = (world: World, me: User | undefined, id: string) => {
  const found = findPage(world, id) ?? refuse('gone', 404)
  return mayRead(world, me, found.page) ? peopleRows(world, me, world.ties.to(id, 'follows')) : []
}

const detailOf = (world: World, me: User | undefined, kind: PageKind, id: string) =>
  pageRecord(world, me, kind, find(world[kind], id))

/** A page as its own screen shows it. */
export const detail =
  (kind: PageKind): Run =>
  ({ world, me, body }) =>
    ok(detailOf(world, me, kind, need(body, 'id').id))

/** What all kinds of pages answer alike. */
export const anyPageRoutes: Routes = {
  'POST /groupDetail': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    return ok({ ...detailOf(world, me, 'group', id), groupMember: membersOf(world, me, id) })
  },
  'POST /businessDetail': detail('business'),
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
  /** Who runs a page, or else its members, to choose from for a role. */
  'POST /entityMemberList': ask => {
    const { world, me, body } = ask
    const { _id } = openPage(ask, need(body, 'id').id).page
    const [admin, coAdmin, members] = (['admin', 'coAdmin', 'follows'] as const).map(tie =>
      peopleRows(world, me, world.ties.to(_id, tie)),
    )
    if (body.admin) {
      const withRole = (rows: UserRecord[], adminStatus: number) =>
        rows.map(({ name, profilePic }) => ({ name, profilePic, adminStatus }))
      return admin.length
        ? ok({ admin: withRole(admin, 2), coAdmin: withRole(coAdmin, 0) })
        : refuse('gone', 417)
    }
    const running = new Set([...admin, ...coAdmin].map(row => row._id))
    const others = members.filter(row => !running.has(row._id))
    if (!others.length) refuse('gone', 417)
    return pageOrWhole(others, body, row => ({ value: row._id, label: row.name }))
  },
  /** People are endorsed as pages are. */
  'POST /addEndorsed': ask => {
    const { world, me, body, say } = ask
    const { id } = need(body, 'id')
    const { kind, page: about } = findPage(world, id)
      ? openPage(ask, id)
      : { page: findPerson(world, me, id) }
    const { _id } = about
    // A parish is not its founder's own, as other pages are: it has an account of its own.
    const isOwn = kind === 'parish' ? me.parishId === _id : world.ties.has(me._id, 'admin', _id)
    if (_id === me._id || isOwn) refuse('notAllowed', 403)
    const isEndorsed = body.action !== 'delete'
    world.ties.set(me._id, 'endorses', _id, isEndorsed)
    if (isEndorsed) notify(world, _id, me, [5, me._id, 'endorsedYou'])
    return ok({}, say(isEndorsed ? 'endorsed' : 'notEndorsed'))
  },
}
