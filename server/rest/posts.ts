import { notify } from '../notify'
import { findPage, isAdmin, kindsOfPages } from '../pages'
import { itemCounts, mentionsIn, pageRecord, personRow, postRecord } from '../views'
import type { PageKind, Post, User, World } from '../world'
import { findComment, likeComment } from './comments'
import {
  drop,
  find,
  list,
  need,
  newestFirst,
  ok,
  open,
  page,
  parsed,
  type Routes,
  type Run,
  refuse,
} from './kit'
import { feed, findPost, react } from './reading'

const onePost = (world: World, me: User | undefined, id: string) =>
  ok({ data: [postRecord(world, me, findPost(world, me, id))], totalRecord: 1 })

/** A post, or the one that it shares. */
const findOriginal = (world: World, me: User, id: string) => {
  const named = findPost(world, me, id)
  return named.shares ? findPost(world, me, named.shares) : named
}

const speaksFor = (world: World, me: User, post: Post) =>
  post.by === me._id || (!!post.as && isAdmin(world, me, post.as))

/** Who may post on a page: its members, and where the page says so its administrators alone. */
const checkTarget = (world: World, me: User, id: string) => {
  const { kind, page } = findPage(world, id) ?? refuse('gone', 404)
  if (isAdmin(world, me, id)) return
  const adminsOnly = kind === 'parish' ? page.newsFeedSetting === 5 : page.feedType === 3
  if (adminsOnly || !world.ties.has(me._id, 'follows', id)) refuse('membersOnly', 403)
}

const savePost: Run = ({ world, me, body }) => {
  const { postedType = 1, postImage = '', link = '', videoThumb = '', postGroupId } = body
  const description = String(body.description ?? '')
  const preview = parsed(body, 'preview') ?? {}
  if (![description.trim(), postImage, link, preview.url].some(Boolean)) refuse('postEmpty')
  const content = { description, postedType, postImage, link, videoThumb, preview }

  // The field names the post when one is edited, and the writer otherwise.
  const edited = world.posts.find(({ _id }) => _id === body._id)
  if (edited) {
    if (!speaksFor(world, me, edited)) refuse('notAllowed', 403)
    return ok(postRecord(world, me, Object.assign(edited, content)))
  }

  const kind = kindsOfPages.find(name => name === body.postOnType) ?? ('' as PageKind | '')
  const on: string[] = kind ? list(need(body, 'postedOnId'), 'postedOnId').map(({ id }) => id) : []
  for (const id of on) checkTarget(world, me, id)
  if (postGroupId && !isAdmin(world, me, postGroupId)) refuse('notAllowed', 403)
  const place = { by: me._id, as: postGroupId, kind, on }
  const post = { _id: world.newId('post'), at: world.now(), reactions: [], ...place, ...content }
  world.posts.push(post)
  for (const { _id, entity } of Object.values(mentionsIn(world, description)))
    if (entity === 'user') notify(world, _id, me, [105, post._id, 'mentionedYou'])
  return ok(postRecord(world, me, post))
}

/** What somebody reports is hidden from them at once. */
const report: Run = ({ world, me, body, say }) => {
  const { reportedId = body.id, reason, type } = need(body, 'reason', 'type')
  world.reports.push({ by: me._id, reportedId, reason, type })
  world.ties.set(me._id, 'hides', reportedId)
  return ok({}, say('reported'))
}

export const postRoutes: Routes = {
  'POST /feedsList': feed(() => () => true),
  'POST /userFeeds': feed(({ me, body }) => {
    const { id = me._id } = body
    return post => post.by === id && !post.as
  }),
  ...Object.fromEntries(
    kindsOfPages.map(kind => [
      `POST /${kind}Feeds`,
      feed(
        ({ body }) =>
          post =>
            post.on.includes(body.id),
      ),
    ]),
  ),
  'POST /postDataDetail': ({ world, me, body }) => onePost(world, me, need(body, 'id').id),
  'POST /newPostDetail': open(({ world, me, body }) => onePost(world, me, need(body, 'id').id)),

  'POST /postData': savePost,
  'DELETE /deletePostData': ({ world, me, body }) => {
    const post = find(world.posts, need(body, 'id').id)
    if (!speaksFor(world, me, post) && !post.on.some(id => isAdmin(world, me, id))) refuse('notAllowed', 403)
    const gone = world.posts
      .filter(({ _id, shares }) => [_id, shares].includes(post._id))
      .map(({ _id }) => _id)
    drop(world.posts, ({ _id }) => gone.includes(_id))
    drop(world.comments, ({ on }) => gone.includes(on))
    return ok()
  },
  'POST /sharePost': ({ world, me, body, say }) => {
    const { id, onMyWall = true } = need(body, 'id')
    const original = findOriginal(world, me, id)
    const empty = { description: '', postedType: 1, postImage: '', link: '', videoThumb: '', preview: {} }
    const share = { _id: world.newId('post'), at: world.now(), by: me._id, shares: original._id }
    if (onMyWall) world.posts.push({ ...share, ...empty, kind: '', on: [], reactions: [] })
    notify(world, original.by, me, [102, original._id, 'sharedPost'])
    return ok({ message: say('shared') }, say('shared'))
  },
  'POST /updateSharePost': ({ world, me, body }) => {
    const share = find(world.posts, need(body, 'id').id)
    if (share.by !== me._id || !share.shares) refuse('notAllowed', 403)
    share.caption = String(body.caption ?? '')
    return ok(postRecord(world, me, share))
  },

  'POST /saveLike': ask => {
    const { world, me, body } = ask
    if (body.commentId) return likeComment(ask)
    const post = findPost(world, me, need(body, 'commentPostId').commentPostId)
    react(post, me, body)
    if (body.status) notify(world, post.by, me, [101, post._id, 'reactedToPost'])
    return ok(itemCounts(world, me, post))
  },
  'POST /likeUserList': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    const isComment = world.comments.some(({ _id }) => _id === id)
    const article = world.articles.find(({ _id }) => _id === id)
    const likers = isComment
      ? findComment(world, me, id).likes
      : (article ?? findPost(world, me, id)).reactions.map(({ by }) => by).reverse()
    return page(likers, body, id => personRow(world, me, find(world.people, id)))
  },
  'POST /getPostShareUsersList': ({ world, me, query }) => {
    const { _id } = findPost(world, me, need(query, 'id').id)
    const sharers = world.posts.filter(({ shares }) => shares === _id).sort(newestFirst)
    return page(sharers, { limit: 100 }, ({ by }) => personRow(world, me, find(world.people, by)))
  },
  'POST /getPostedOnObjects': ({ world, me, body }) => {
    const { on } = findOriginal(world, me, need(body, 'id').id)
    const pages = on.flatMap(id => findPage(world, id) ?? [])
    return ok({ data: pages.map(one => pageRecord(world, me, one.kind, one.page)) })
  },
  'POST /reportComment': report,
  'POST /reportUser': report,
}
