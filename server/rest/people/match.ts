import { others } from '../../people'
import { pick } from '../../pick'
import { told } from '../../told'
import { profile } from '../../views'
import type { User, World } from '../../world'
import { need, ok, page, type Routes, type Run, refuse } from '../kit'
import { findPerson } from '../reading'

/** Two singles who look for each other, and have not met yet. */
const fits = ({ ties }: World, me: User, { _id, gender, relationStatus, showProfileMatch }: User) =>
  showProfileMatch &&
  relationStatus === 1 &&
  gender + me.gender === 3 &&
  !(['likes', 'passes', 'friend'] as const).some(tie => ties.has(me._id, tie, _id))

/** Somebody is liked or passed over. Code 270 tells two people that they like each other. */
const swipe =
  (tie: 'likes' | 'passes'): Run =>
  ({ world, me, body }) => {
    const { _id } = findPerson(world, me, need(body, 'id').id)
    if (_id === me._id) refuse('notAllowed', 403)
    world.ties.set(me._id, tie, _id)
    return { ...ok(), code: tie === 'likes' && world.ties.has(_id, 'likes', me._id) ? 270 : 200 }
  }

export const matchRoutes: Routes = {
  /** The deck stays as it was dealt: whoever is swiped away must not make the next page miss somebody. */
  'POST /findMatch': ({ world, me, body, token }) => {
    const session = world.sessions.get(token)!
    const people = others(world, me)
    if (!body.skip || !session.deck)
      session.deck = people.filter(one => fits(world, me, one)).map(({ _id }) => _id)
    return page(
      people.filter(({ _id }) => session.deck?.includes(_id)),
      body,
      // Whoever looks for somebody says so here.
      one => pick({ ...profile(world, me, one), relationStatus: one.relationStatus }, told.candidate),
    )
  },
  'POST /leftSwipe': swipe('passes'),
  'POST /rightSwipe': swipe('likes'),
}
