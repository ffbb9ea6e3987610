import type { PostRecord } from '../../../src/records/PostRecord'
import { notify } from '../../notify'
import { findPage, isAdmin, isSilenced, kindsOfPages, mayPost } from '../../pages'
import { fullName, mentionsIn, pageRecord, postRecord, reactionsTo, sharesOf } from '../../views'
import type { Post, User, World } from '../../world'
import {
  type Ask,
  type Body,
  find,
  formTexts,
  invalid,
  list,
  need,
  newestFirst,
  number,
  ok,
  open,
  page,
  parsed,
  picture,
  type Routes,
  type Run,
  recordList,
  refuse,
  text,
  textList,
  whole,
} from '../kit'
import {
  byUserId,
  dropPosts,
  feed,
  feedPage,
  findPost,
  likers,
  mayRemove,
  peopleRows,
  react,
  readable,
  shareOnWall,
  speaksFor,
} from '../reading'
import { findComment, findItem, likeComment } from './comments'
import { shareItem } from './media'

const onePost = (world: World, me: User | undefined, id: string) =>
  ok({ data: [postRecord(world, me, findPost(world, me, id))] })

/** A post, or the one that it shares. */
const findOriginal = (world: World, me: User, id: string) => {
  const named = findPost(world, me, id)
  return named.shares ? findPost(world, me, named.shares) : named
}

/** The link under a post, without what the app does not show. */
const previewOf = (body: Body) => {
  const preview = parsed(body, 'preview')
  return preview.url
    ? { ...formTexts(preview, 'url title description'), images: textList(preview, 'images') }
    : {}
}

/** The pages that a post is written to; a wall is none. It may stay where it stands already. */
const targetsOf = ({ world, me, body }: Ask, held: string[] = []) => {
  const kind = kindsOfPages.find(name => name === body.postOnType)
  if (!kind) return { kind: '' as const, on: [] }
  const on = recordList(body, 'postedOnId').map(target => need(target, 'id').id)
  if (!on.length) refuse('missing', 400, 'postedOnId')
  for (const id of on)
    if (!held.includes(id) && !mayPost(world, me, kind, find(world[kind], id))) refuse('mayNotPost', 403)
  return { kind, on }
}

const savePost: Run = ask => {
  const { world, me, body } = ask
  const content = {
    description: text(body, 'description'),
    postedType: number(body, 'postedType', [1, 9], 1),
    postImage: picture(body, 'postImage'),
    link: text(body, 'link'),
    videoThumb: picture(body, 'videoThumb'),
    preview: previewOf(body),
  }
  const { description, postImage, link, preview } = content
  if (!(description.trim() || postImage || link || 'url' in preview)) refuse('postEmpty')

  // The field names the post when one is edited, and the writer otherwise.
  const id = text(body, '_id')
  const edited = id && id !== me._id && findPost(world, me, id)
  if (edited) {
    if (!speaksFor(world, me, edited) || isSilenced(world, me, edited.on)) refuse('notAllowed', 403)
    const place = list(body, 'postedOnId').length ? targetsOf(ask, edited.on) : {}
    return ok(postRecord(world, me, Object.assign(edited, content, place)))
  }

  const as = text(body, 'postGroupId')
  if (as && !isAdmin(world, me, as)) refuse('notAllowed', 403)
  const place = { by: me._id, as, ...targetsOf(ask) }
  const post = { _id: world.newId('post'), at: world.now(), reactions: [], ...place, ...content }
  world.posts.push(post)
  for (const { _id, entity } of Object.values(mentionsIn(world, description)))
    if (entity === 'user') notify(world, _id, me, [105, post._id, 'mentionedYou'])
  return ok(postRecord(world, me, post))
}

/** What somebody reports is hidden from them at once. */
export const report: Run = ({ world, me, body, say }) => {
  const { reason } = need(body, 'reason')
  const reportedId = text(body, 'reportedId') || need(body, 'id').id
  const type = number(body, 'type', [1, 4])
  world.reports.push({ by: me._id, reportedId, reason, type })
  world.ties.set(me._id, 'hides', reportedId)
  return ok({}, say('reported'))
}

/** The feed of one person has its writer, what it says and its counts in records of their own. */
const inParts = ({
  _id: id,
  description,
  postImage,
  likeCount,
  likeStatus,
  commentCount,
  ...post
}: PostRecord) => {
  const writer = post.repostUserDetails ?? post.userDetails ?? {}
  const { _id: userId, profilePic } = writer
  const createdAt = post.postedTime
  return {
    id,
    userId,
    description,
    user: { userId, name: fullName(writer), profilePic },
    postDataResults: [{ description, postImage, createdAt }],
    detail: { createdAt, likeCount, likeStatus, commentCount },
  }
}

export const postRoutes: Routes = {
  'POST /feedsList': ask => {
    const { world, me, body } = ask
    const id = text(body, 'filterByUserId')
    if (!id) return feedPage(ask, () => true)
    return page(
      readable(world, me, post => post.by === id && !post.as),
      body,
      post => inParts(postRecord(world, me, post)),
    )
  },
  'POST /userFeeds': feed(({ me, body }) => {
    const id = text(body, 'id') || me._id
    return post => post.by === id && !post.as
  }),
  ...Object.fromEntries(
    kindsOfPages.map(kind => [
      `POST /${kind}Feeds`,
      open(ask => {
        const { id } = need(ask.body, 'id')
        return feedPage(ask, ({ on }) => on.includes(id))
      }),
    ]),
  ),
  'POST /getRecommendations': ask => {
    const { type } = need(ask.body, 'type')
    if (type !== 'video' && type !== 'image') invalid('type')
    const skip = (number(ask.body, 'page', [1, 1000]) - 1) * 10
    const isWanted = ({ link, postImage }: Post) => (type === 'video' ? !!link : !link && !!postImage)
    return feed(() => isWanted)({ ...ask, body: { skip } })
  },
  'POST /postDataDetail': ({ world, me, body }) => onePost(world, me, need(body, 'id').id),
  'POST /newPostDetail': open(({ world, me, body }) => onePost(world, me, need(body, 'id').id)),

  'POST /postData': savePost,
  'DELETE /deletePostData': ({ world, me, body }) => {
    const post = find(world.posts, need(body, 'id').id)
    if (!mayRemove(world, me, post)) refuse('notAllowed', 403)
    // Whoever runs one of its pages takes it off that page alone.
    const elsewhere = speaksFor(world, me, post) ? [] : post.on.filter(id => !isAdmin(world, me, id))
    if (elsewhere.length) {
      post.on = elsewhere
      return ok()
    }
    dropPosts(world, one => one === post)
    return ok()
  },
  'POST /sharePost': ask => {
    const { world, me, body, say } = ask
    if (body.media || body.news) return shareItem(ask)
    const original = findOriginal(world, me, need(body, 'id').id)
    if (body.onMyWall ?? true) shareOnWall(world, me, original._id)
    notify(world, original.by, me, [102, original._id, 'sharedPost'])
    return ok({ message: say('shared') }, say('shared'))
  },
  'POST /updateSharePost': ({ world, me, body }) => {
    const share = find(world.posts, need(body, 'id').id)
    if (share.by !== me._id || !share.shares) refuse('notAllowed', 403)
    share.caption = text(body, 'caption')
    return ok()
  },

  'POST /saveLike': ask => {
    const { world, me, body } = ask
    if (body.commentId) {
      likeComment(ask)
      return ok()
    }
    const post = findPost(world, me, need(body, 'commentPostId').commentPostId)
    react(post, me, body)
    if (body.status) notify(world, post.by, me, [101, post._id, 'reactedToPost'])
    return ok()
  },
  'POST /likeUserList': ({ world, me, body }) => {
    const { id } = need(body, 'id')
    const isComment = world.comments.some(({ _id }) => _id === id)
    const reactions = isComment
      ? findComment(world, me, id).likes.map(by => ({ by, emojiType: 0 }))
      : reactionsTo(world, me, findPost(world, me, id))
    return likers(world, me, reactions, body)
  },
  'POST /getPostShareUsersList': ({ world, me, query }) => {
    const shares = sharesOf(world, me, findItem(world, me, need(query, 'id').id)).sort(newestFirst)
    const sharers = shares.map(({ by }) => by)
    return whole(peopleRows(world, me, sharers).map(byUserId))
  },
  'POST /getPostedOnObjects': ({ world, me, body }) => {
    const { on } = findOriginal(world, me, need(body, 'id').id)
    const pages = on.flatMap(id => findPage(world, id) ?? [])
    return ok({ data: pages.map(one => pageRecord(world, me, one.kind, one.page)) })
  },
  'POST /reportComment': report,
}
