/*
 * Runs the seeds one after another on the same world, where later ones build on records left by
 * earlier ones.
 */
import type { World } from '../world'
import { seedArticles } from './articles'
import { seedChats } from './chats'
import { seedContents } from './contents'
import { seedGiving } from './giving'
import { seedGuidance } from './guidance'
import { seedMap } from './map'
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
  // Moves pages that seedPages has just placed.
  seedMap(world)
  seedTies(world)
  seedPosts(world, postCount)
  seedArticles(world)
  seedContents(world)
  seedGiving(world)
  seedGuidance(world)
  seedSupport(world)
  // Reads the posts, comments and ties from above, so it cannot move before them.
  seedNotifications(world)
  seedChats(world)
}
