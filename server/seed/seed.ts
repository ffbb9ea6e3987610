import type { World } from '../world'
import { seedArticles } from './articles'
import { seedContents } from './contents'
import { seedNotifications } from './notifications'
import { seedPages } from './pages'
import { seedPeople } from './people'
import { seedPosts } from './posts'
import { seedSupport } from './support'
import { seedTies } from './ties'

/** Fills a world with a community. Everything but the secrets is the same each time. */
export const seed = (world: World, postCount?: number) => {
  seedPeople(world)
  seedPages(world)
  seedTies(world)
  seedPosts(world, postCount)
  seedArticles(world)
  seedContents(world)
  seedSupport(world)
  seedNotifications(world)
}
