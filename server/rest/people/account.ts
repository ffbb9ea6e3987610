import { pageKinds } from '../../../src/records/pageKinds'
import { isHead } from '../../pages'
import { pick } from '../../pick'
import { help } from '../../seed/data/help'
import { told } from '../../told'
import { personRow } from '../../views'
import type { User, World } from '../../world'
import { report } from '../contents/posts'
import { drop, find, flag, invalid, need, ok, type Routes, refuse } from '../kit'
import { dropPosts, findPerson } from '../reading'
import { estrange } from './friends'

/** With an account go its friendships and all that it wrote; its pages stay with whoever helps to run them. */
const forget = (world: World, id: string) => {
  const isTheirs = ({ by }: { by?: string }) => by === id
  dropPosts(world, isTheirs)
  for (const rows of [
    world.comments,
    world.reviews,
    world.sponsors,
    world.reports,
    world.prayers,
    world.payments,
    world.cards,
  ] as { by?: string }[][])
    drop(rows, isTheirs)
  for (const { reactions } of [...world.posts, ...world.articles, ...world.contents])
    drop(reactions, isTheirs)
  for (const { likes } of world.comments) drop(likes, by => by === id)
  drop(world.notifications, ({ to, sender }) => [to, sender].includes(id))
  for (const [token, { by }] of world.sessions) if (by === id) world.sessions.delete(token)
  world.ties.cut(id)
  drop(world.people, ({ _id }) => _id === id)
  // The chat ends the connections of whoever is no member any more as soon as something changes there.
  const ownNodes = 'users inbox businessinbox guidenceinbox findMatchInbox unread trash blockList'
  for (const node of ownNodes.split(' ')) world.chat.put(`${node}/${id}`, null)
}

/**
 * Of two who do not meet any more, neither helps to run what the other answers for: they could delete it, and whoever
 * answers for it finds them nowhere.
 */
const dismiss = (world: World, head: User, { _id }: User) => {
  for (const role of ['coAdmin', 'calledToRun'] as const)
    for (const page of world.ties.from(_id, role))
      if (isHead(world, head, page)) world.ties.set(_id, role, page, false)
}

export const accountRoutes: Routes = {
  'GET /deleteAccount': ({ world, me }) => {
    forget(world, me._id)
    return ok()
  },

  /** Whom the caller has blocked; with `all` the ids of those, and of whoever has blocked the caller. */
  'POST /newBlockUsersList': ({ world, me, body }) => {
    const blocked = world.ties.from(me._id, 'blocks')
    if (body.all) return ok({ myBlockedList: blocked, blockedMeList: world.ties.to(me._id, 'blocks') })
    const rows = blocked.map(id => pick(personRow(world, me, find(world.people, id)), told.blocked))
    return { code: rows.length ? 200 : 225, response: rows.reverse() }
  },
  'POST /newBlockUser': ({ world, me, body }) => {
    const person = find(world.people, need(body, 'id').id)
    const { _id } = person
    if (_id === me._id) refuse('notAllowed', 403)
    const isBlocked = flag(body, 'action')
    world.ties.set(me._id, 'blocks', _id, isBlocked)
    if (isBlocked) {
      estrange(world, me._id, _id)
      dismiss(world, me, person)
      dismiss(world, person, me)
    }
    // The chat database lets nobody write to whoever has blocked them.
    world.chat.put(`blockList/${me._id}/${_id}`, isBlocked || null)
    return ok()
  },
  /** Reports a person or a page, by its kind. Parishes go by the name of people. */
  'POST /reportUser': ask => {
    const { world, me, body } = ask
    const { id, reportTitle } = need(body, 'id', 'reportTitle')
    const kind = reportTitle.toLowerCase()
    if (kind === 'user') {
      const isParish = world.parish.some(({ _id }) => _id === id)
      if (!isParish && findPerson(world, me, id) === me) refuse('notAllowed', 403)
    } else
      find(
        Object.hasOwn(pageKinds, kind) ? world[kind as keyof typeof pageKinds] : invalid('reportTitle'),
        id,
      )
    return report(ask)
  },

  'GET /supportQuestionList': ({ me }) =>
    ok({ data: help[me.appLanguage].map(([question, answer]) => ({ question, answer })) }),
}
