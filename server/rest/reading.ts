import type { UserRecord } from '../../src/records/UserRecord'
import { isAdmin, isListed, kindsOfPages, mayRead } from '../pages'
import { areApart } from '../people'
import { personRow, postRecord } from '../views'
import type { Item, Post, Reaction, User, World } from '../world'
import {
  type Ask,
  type Body,
  drop,
  find,
  newestFirst,
  number,
  type OpenAsk,
  page,
  pageOrWhole,
  type Run,
  refuse,
} from './kit'

/** Posts that somebody may see, the newest first. */
export const readable = (world: World, me: User | undefined, where: (post: Post) => boolean = () => true) => {
  const away = new Set(me ? world.ties.from(me._id, 'hides') : [])
  for (const { _id } of world.people) if (areApart(world, me, _id)) away.add(_id)
  for (const { _id } of kindsOfPages.flatMap(kind => world[kind].filter(one => !mayRead(world, me, one))))
    away.add(_id)
  // A parish that nobody has looked at speaks nowhere else, either.
  const mute = new Set(world.parish.filter(one => !isListed(world, me)(one)).map(({ _id }) => _id))
  const seen = ({ _id, by, as = '', on }: Post) => !mute.has(as) && ![_id, by, ...on].some(id => away.has(id))
  const shut = new Set(world.posts.filter(post => !seen(post)).map(({ _id }) => _id))
  return (
    world.posts
      .filter(post => where(post) && !shut.has(post._id) && !shut.has(post.shares ?? ''))
      // Of two in the same moment the later one comes first, too.
      .reverse()
      .sort(newestFirst)
  )
}
export const findPost = (world: World, me: User | undefined, id: string) =>
  find(
    readable(world, me, ({ _id }) => _id === id),
    id,
  )

/** A page of a feed. Visitors read what stands on open pages. */
export const feedPage = (ask: OpenAsk, where: (post: Post) => boolean) =>
  page(readable(ask.world, ask.me, where), ask.body, post => postRecord(ask.world, ask.me, post))
export const feed =
  (of: (ask: Ask) => (post: Post) => boolean): Run =>
  ask =>
    feedPage(ask, of(ask))

/** Whoever wrote in the name of a page speaks for it only as long as they run it. */
export const speaksFor = (world: World, me: User, { by, as }: Post) =>
  as ? isAdmin(world, me, as) : by === me._id
/** Whether somebody may take away a post, and what others wrote under it. */
export const mayRemove = (world: World, me: User, post: Post) =>
  speaksFor(world, me, post) || post.on.some(id => isAdmin(world, me, id))

/** Takes away posts, with their shares and all that was written under them. */
export const dropPosts = (world: World, where: (post: Post) => boolean) => {
  const gone = new Set(world.posts.filter(where).map(({ _id }) => _id))
  for (const { _id, shares = '' } of world.posts) if (gone.has(shares)) gone.add(_id)
  drop(world.posts, ({ _id }) => gone.has(_id))
  drop(world.comments, ({ on }) => gone.has(on))
}

/** Somebody whom the viewer may meet. */
export const findPerson = (world: World, me: User, id: string) => {
  const user = find(world.people, id)
  return areApart(world, me, id) ? refuse('gone', 404) : user
}
/** People for a list, without those whom the viewer does not meet. */
export const peopleRows = (world: World, me: User | undefined, ids: string[]) =>
  ids.flatMap(id => {
    const user = world.people.find(({ _id }) => _id === id)
    return user && !areApart(world, me, id) ? [personRow(world, me, user)] : []
  })

/** A row of a list in which people stand for what they did: it names them in another field. */
export const byUserId = ({ _id: userId, ...person }: UserRecord) => ({ userId, ...person })

/** Who reacted, and how; all at once to those who ask for no page. */
export const likers = (world: World, me: User, reactions: Reaction[], body: Body) => {
  const rows = reactions.flatMap(({ by, emojiType }) =>
    peopleRows(world, me, [by]).map(person => ({ ...byUserId(person), emojiType })),
  )
  return pageOrWhole(rows, body)
}

/** Reacts to a post or an article, or takes the reaction back. */
export const react = (item: Item, me: User, body: Body) => {
  const emojiType = number(body, 'emojiType', [0, 6], 0)
  drop(item.reactions, ({ by }) => by === me._id)
  if (body.status) item.reactions.push({ by: me._id, emojiType })
}

/** Puts what others have made on the wall of somebody, as a post that leads to it. */
export const shareOnWall = (world: World, me: User, shares: string, content: Partial<Post> = {}) => {
  const empty = { description: '', postedType: 1, postImage: '', link: '', videoThumb: '', preview: {} }
  const share = { _id: world.newId('post'), at: world.now(), by: me._id, shares }
  world.posts.push({ ...share, kind: '', on: [], reactions: [], ...empty, ...content })
}
