/*
 * Copies the reviews and sponsors from their tables into the world, with ids that stay the same.
 */
import type { World } from '../world'
import { reviews, sponsors } from './data/support'
import { day } from './shared'

/** Reviews of businesses, and who backs an event. */
export const seedSupport = (world: World) => {
  // Each review is five days older than the one before, beginning at one day.
  reviews.forEach(([by, on, rating, description], i) => {
    world.reviews.push({
      _id: `review-${i}`,
      at: world.now() - (1 + i * 5) * day,
      by,
      on,
      rating,
      description,
    })
  })
  for (const [event, backers] of Object.entries(sponsors))
    for (const by of backers) world.sponsors.push({ _id: `sponsor-${event}-${by}`, by, event })
}
