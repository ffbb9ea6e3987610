import { notify } from '../../notify'
import { personRow } from '../../views'
import type { User, World } from '../../world'
import { invalid, need, ok, pageOrWhole, type Routes, refuse } from '../kit'
import { findPerson, peopleRows } from '../reading'

const befriend = ({ ties }: World, one: string, other: string, on: boolean) => {
  ties.set(one, 'friend', other, on)
  ties.set(other, 'friend', one, on)
}
/** Neither friendship nor a request for it is left between two people. */
export const estrange = (world: World, one: string, other: string) => {
  befriend(world, one, other, false)
  world.ties.set(one, 'asks', other, false)
  world.ties.set(other, 'asks', one, false)
}

/** What can be done about a friendship, each from one `friendRequestStatus` only. */
const steps: Record<string, [from: number, take: (world: World, me: User, other: string) => void]> = {
  send: [
    0,
    (world, me, other) => {
      world.ties.set(me._id, 'asks', other)
      notify(world, other, me, [106, me._id, 'asksToBeFriends'])
    },
  ],
  accept: [
    1,
    (world, me, other) => {
      world.ties.set(other, 'asks', me._id, false)
      befriend(world, me._id, other, true)
      notify(world, other, me, [107, me._id, 'acceptedFriend'])
    },
  ],
  reject: [1, ({ ties }, me, other) => ties.set(other, 'asks', me._id, false)],
  ignore: [2, ({ ties }, me, other) => ties.set(me._id, 'asks', other, false)],
  unfriend: [3, (world, me, other) => befriend(world, me._id, other, false)],
}

export const friendRoutes: Routes = {
  'POST /friendRequest': ({ world, me, body }) => {
    const { id, status } = need(body, 'id', 'status')
    const [from, take] = Object.hasOwn(steps, status) ? steps[status] : invalid('status')
    const person = findPerson(world, me, id)
    // Nobody befriends a parish, or themselves.
    if (person === me || person.parishId || me.parishId) refuse('notAllowed', 403)
    if (personRow(world, me, person).friendRequestStatus !== from) refuse('outdated', 409)
    take(world, me, id)
    return ok()
  },
  /** Who asks the caller to be friends, the newest first. */
  'POST /friendRequestList': ({ world, me, body }) =>
    pageOrWhole(peopleRows(world, me, world.ties.to(me._id, 'asks').reverse()), body, row => ({
      ...row,
      userId: row._id,
    })),
}
