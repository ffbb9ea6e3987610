/*
 * Adds prayers with the people who pray them along, then marks directors and ties seekers and
 * guides to one another, for which the people must already be in the world.
 */
import { chance } from '../chance'
import type { World } from '../world'
import { directors, guided, prayers, seeking } from './data/prayers'
import { everyone, hour } from './shared'

/** What people pray for, and who guides whom. */
export const seedGuidance = (world: World) => {
  prayers.forEach(([by, prayerDescription, isHidden = false], i) => {
    // Drawn from the text, so moving a prayer changes its age but not its draws.
    const luck = chance(prayerDescription)
    world.prayers.push({
      _id: `prayer-${i + 1}`,
      at: world.now() - (0.4 + i ** 2.2) * hour,
      by,
      prayerDescription,
      isNameShow: isHidden,
      prays: luck.some(everyone, luck.below(24)),
    })
  })
  for (const one of world.people) if (directors.includes(one._id)) one.isDirector = true
  for (const [one, other] of seeking) world.ties.set(one, 'seeks', other)
  for (const [one, other] of guided) world.ties.set(one, 'guidedBy', other)
}
