import { notify } from '../notify'
import { commentRecord } from '../views'
import type { User, World } from '../world'
import { codeFor, drop, find, need, ok, open, page, part, type Routes, type Run, refuse } from './kit'
import { findPost } from './reading'

/** The comments under a post, an article or a video, the oldest first. */
export const commentsUnder = (world: World, id: string, me?: User) =>
  world.comments.filter(({ _id, on }) => on === id && !(me && world.ties.has(me._id, 'hides', _id)))

/** A comment, for those who may read what it stands under. */
export const findComment = (world: World, me: User, id: unknown) => {
  const comment = find(world.comments, id)
  if (world.posts.some(({ _id }) => _id === comment.on)) findPost(world, me, comment.on)
  return comment
}

/** Writes a comment, unless `check` refuses what it shall stand under. */
export const saveComment =
  (check: (world: World, me: User, id: string) => unknown): Run =>
  ({ world, me, body }) => {
    const { commentPostId: on, comment } = need(body, 'commentPostId', 'comment')
    check(world, me, on)
    const saved = { _id: world.newId('comment'), at: world.now(), on, by: me._id, comment, likes: [] }
    world.comments.push(saved)
    const post = world.posts.find(({ _id }) => _id === on)
    if (post) notify(world, post.by, me, [103, on, 'commentedOnPost'])
    return ok(commentRecord(world, me, saved))
  }

export const deleteComment: Run = ({ world, me, body }) => {
  const comment = find(world.comments, need(body, 'id').id)
  if (comment.by !== me._id) refuse('notAllowed', 403)
  drop(world.comments, row => row === comment)
  return ok()
}

export const likeComment: Run = ({ world, me, body }) => {
  const { likes } = findComment(world, me, body.commentId ?? body.id)
  drop(likes, id => id === me._id)
  if (body.status) likes.push(me._id)
  return ok({ data: { likeStatus: !!body.status, likeCount: likes.length } })
}

export const commentRoutes: Routes = {
  'POST /commentUserList': open(({ world, me, body }) => {
    const { _id } = findPost(world, me, need(body, 'id').id)
    return page(commentsUnder(world, _id, me), body, row => commentRecord(world, me, row))
  }),
  'POST /saveComment': saveComment(findPost),
  'DELETE /deleteComment': deleteComment,

  'POST /videoFeedCommentList': ({ world, me, body }) => {
    const rows = part(commentsUnder(world, need(body, 'postId').postId, me), body)
    return { code: codeFor(rows), response: rows.map(row => commentRecord(world, me, row)) }
  },
  // The videos of the media pages are not kept here yet.
  'POST /videoFeedSaveComment': saveComment(() => true),
  'POST /videoFeedDeleteComment': deleteComment,
}
