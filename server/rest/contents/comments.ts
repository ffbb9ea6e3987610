import { notify } from '../../notify'
import { isSilenced } from '../../pages'
import { areApart } from '../../people'
import { commentRecord, commentsUnder, mentionsIn } from '../../views'
import type { Item, User, World } from '../../world'
import { codeFor, drop, find, need, ok, open, page, part, type Routes, type Run, refuse, text } from '../kit'
import { openPage } from '../pages/pageRows'
import { findPost, mayRemove } from '../reading'

/** Ends the request when `id` is a post, or something that a page keeps, and not for the viewer. */
export const checkReadable = (world: World, me: User | undefined, id: string) => {
  if (world.posts.some(({ _id }) => _id === id)) findPost(world, me, id)
  const kept = world.contents.find(({ _id }) => _id === id)
  if (kept?.on) openPage({ world, me }, kept.on)
  // What belongs to no page is for members.
  else if (kept && !me) refuse('sessionOver', 401)
}
/** A post, a video or an article, for those who may read it. */
export const findItem = (world: World, me: User | undefined, id: string) => {
  checkReadable(world, me, id)
  return find<Item>([...world.posts, ...world.contents, ...world.articles], id)
}

/** A comment, for those who may read it and what it stands under. */
export const findComment = (world: World, me: User, id: string) => {
  const comment = find(world.comments, id)
  checkReadable(world, me, comment.on)
  return areApart(world, me, comment.by) ? refuse('gone', 404) : comment
}

/** Writes a comment, unless `check` refuses what it shall stand under. */
export const saveComment =
  (check: (world: World, me: User, id: string) => Item & { on?: string | string[] }): Run =>
  ({ world, me, body }) => {
    const { commentPostId: on, comment } = need(body, 'commentPostId', 'comment')
    if (isSilenced(world, me, [check(world, me, on).on ?? []].flat())) refuse('notAllowed', 403)
    const saved = { _id: world.newId('comment'), at: world.now(), on, by: me._id, comment, likes: [] }
    world.comments.push(saved)
    const post = world.posts.find(({ _id }) => _id === on)
    if (post) notify(world, post.by, me, [103, on, 'commentedOnPost'])
    for (const { _id, entity } of Object.values(mentionsIn(world, comment)))
      if (entity === 'user') notify(world, _id, me, [208, on, 'mentionedInComment'])
    return ok(commentRecord(world, me, saved))
  }

export const deleteComment: Run = ({ world, me, body }) => {
  const comment = find(world.comments, need(body, 'id').id)
  const post = world.posts.find(({ _id }) => _id === comment.on)
  if (comment.by !== me._id && !(post && mayRemove(world, me, post))) refuse('notAllowed', 403)
  drop(world.comments, row => row === comment)
  return ok()
}

export const likeComment: Run = ({ world, me, body }) => {
  const comment = findComment(world, me, text(body, 'commentId') || text(body, 'id'))
  drop(comment.likes, id => id === me._id)
  if (body.status) comment.likes.push(me._id)
  return ok({ data: { likeStatus: !!body.status } })
}

export const commentRoutes: Routes = {
  'POST /commentUserList': open(({ world, me, body }) => {
    const { _id } = findPost(world, me, need(body, 'id').id)
    return page(commentsUnder(world, me, _id), body, row => commentRecord(world, me, row))
  }),
  'POST /saveComment': saveComment(findPost),
  'DELETE /deleteComment': deleteComment,

  'POST /videoFeedCommentList': open(({ world, me, body }) => {
    const { _id } = findItem(world, me, need(body, 'postId').postId)
    const rows = part(commentsUnder(world, me, _id), body)
    return { code: codeFor(rows), response: rows.map(row => commentRecord(world, me, row)) }
  }),
  'POST /videoFeedSaveComment': saveComment(findItem),
  'POST /videoFeedDeleteComment': deleteComment,
}
