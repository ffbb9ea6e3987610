import { kindsOfPages, mayRead } from '../pages'
import { postRecord } from '../views'
import type { Item, Post, User, World } from '../world'
import { type Ask, drop, find, invalid, newestFirst, page, type Run } from './kit'

/** Posts that somebody may see, the newest first. */
const readable = (world: World, me: User | undefined, where: (post: Post) => boolean = () => true) => {
  const away = new Set(me ? (['blocks', 'hides'] as const).flatMap(tie => world.ties.from(me._id, tie)) : [])
  for (const { _id } of kindsOfPages.flatMap(kind => world[kind].filter(one => !mayRead(world, me, one))))
    away.add(_id)
  const seen = ({ _id, by, on }: Post) => ![_id, by, ...on].some(id => away.has(id))
  const shut = new Set(world.posts.filter(post => !seen(post)).map(({ _id }) => _id))
  return world.posts
    .filter(post => where(post) && !shut.has(post._id) && !shut.has(post.shares ?? ''))
    .sort(newestFirst)
}
export const findPost = (world: World, me: User | undefined, id: string) =>
  find(
    readable(world, me, ({ _id }) => _id === id),
    id,
  )

/** A page of a feed. */
export const feed =
  (of: (ask: Ask) => (post: Post) => boolean): Run =>
  ask =>
    page(readable(ask.world, ask.me, of(ask)), ask.body, post => postRecord(ask.world, ask.me, post))

/** Reacts to a post or an article, or takes the reaction back. */
export const react = (item: Item, me: User, { status, emojiType = 0 }: Record<string, any>) => {
  if (!Number.isInteger(emojiType) || emojiType < 0 || emojiType > 6) invalid('emojiType')
  drop(item.reactions, ({ by }) => by === me._id)
  if (status) item.reactions.push({ by: me._id, emojiType })
}
