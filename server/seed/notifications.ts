/*
 * Builds the notifications that would have piled up from what the world already holds: reactions,
 * comments, shares, mentions and requests, then some invitations and notices written by hand. It
 * reads posts, comments and ties, so it has to run after they are seeded. A last pass marks the
 * older ones as read.
 */
import { notify } from '../notify'
import { mentionsIn } from '../views'
import type { World } from '../world'
import { notices } from './data/notices'
import { posts } from './data/posts'
import { hour } from './shared'

/** What happened to people's newest posts, to their requests and their invitations. */
export const seedNotifications = (world: World) => {
  const tell = (to: string, sender: string, what: Parameters<typeof notify>[3], at: number) =>
    notify(world, to, world.people.find(({ _id }) => _id === sender)!, what, at)
  // Posts that were only added for long scrolling come after the written ones and are left out
  // here.
  for (const { _id, by, at, reactions, shares, description } of world.posts.slice(0, posts.length)) {
    const later = (part: number) => at + (world.now() - at) * part
    // The last two reactions are set at 0.3 and 0.5 of the time since the post: for one ten hours
    // old, seven and five hours ago.
    for (const [i, { by: sender }] of reactions.slice(-2).entries())
      tell(by, sender, [101, _id, 'reactedToPost'], later(0.3 + i / 5))
    const talk = world.comments.filter(({ on }) => on === _id).slice(0, 2)
    for (const { by: sender, at: said } of talk) tell(by, sender, [103, _id, 'commentedOnPost'], said)
    const original = world.posts.find(post => post._id === shares)
    if (original) tell(original.by, by, [102, original._id, 'sharedPost'], at)
    for (const { _id: named, entity } of Object.values(mentionsIn(world, description)))
      if (entity === 'user') tell(named, by, [105, _id, 'mentionedYou'], at)
  }
  for (const { _id } of world.people)
    for (const sender of world.ties.to(_id, 'asks'))
      tell(_id, sender, [106, sender, 'asksToBeFriends'], world.now() - 5 * hour)
  const invite = (sender: string, what: Parameters<typeof notify>[3], hours: number) => {
    // Following is switched off first, so that she is not invited to what she already follows.
    world.ties.set('maria', 'follows', what[1], false)
    world.ties.set('maria', 'invited', what[1])
    tell('maria', sender, what, world.now() - hours * hour)
  }
  invite('thomas', [113, 'council', 'invitesToGroup'], 2)
  invite('ruth', [104, 'spring-concert', 'invitesToEvent'], 26)
  invite('grace', [104, 'soup-tasting', 'invitesToEvent'], 4)
  invite('walter', [131, 'hughes-garden', 'invitesToBusiness'], 30)
  tell('maria', 'grace', [138, 'corner-bakery', 'callsToRun'], world.now() - 7 * hour)
  tell('maria', 'ruth', [9, 'brigid-choir', 'callsToRun'], world.now() - 9 * hour)
  for (const sender of ['olivia', 'samuel']) {
    world.ties.set(sender, 'waits', 'first-aid')
    tell('maria', sender, [111, 'first-aid', 'asksToJoin'], world.now() - 3 * hour)
  }
  for (const [to, sender, type, id, text, hours] of notices)
    tell(to, sender, [type, id, text], world.now() - hours * hour)
  // Comes last to reach everything told above: what is 26 hours old becomes read, what is 2 hours
  // old does not.
  for (const notification of world.notifications)
    if (world.now() - notification.at > 20 * hour) notification.readStatus = 1
}
