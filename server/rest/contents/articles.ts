import { pick } from '../../pick'
import { commentRecord, commentsUnder, itemCounts, reactionsTo, sharesOf } from '../../views'
import type { Item, User, World } from '../../world'
import { find, matches, need, newestFirst, ok, page, type Routes, type Run, text } from '../kit'
import { likers, react } from '../reading'
import { checkReadable, deleteComment, likeComment, saveComment } from './comments'

/** An article of the web, or one of a page's own. */
const findArticle = (world: World, me: User, id: string): Item => {
  checkReadable(world, me, id)
  return world.contents.find(({ _id }) => _id === id) ?? find(world.articles, id)
}

const comments: Run = ({ world, me, body }) => {
  const { _id } = findArticle(world, me, need(body, 'id').id)
  return page(commentsUnder(world, me, _id), body, row => commentRecord(world, me, row))
}

/** Of a comment on the news, the answer tells only what its writer does not know. */
const saveNewsComment: Run = async ask => {
  const { response } = await saveComment(findArticle)(ask)
  return ok(pick(response as object, ['_id', 'createdAt']))
}

/** News of the web feeds. */
export const articleRoutes: Routes = {
  'GET /getRssCategory': ({ world }) =>
    ok({ categoryArray: [...new Set(world.articles.map(({ category }) => category))] }),
  'POST /rssfeedslist': ({ world, me, body }) => {
    const [wanted, search] = [text(body, 'category'), text(body, 'search')]
    const found = world.articles.filter(
      ({ category, title }) => (!wanted || category === wanted) && matches(search, title),
    )
    return page(found.sort(newestFirst), body, article => {
      const { likeUsers, ...counts } = itemCounts(world, me, article)
      const { reactions, at, ...record } = article
      const latest = commentsUnder(world, me, article._id).slice(-3)
      const commentArray = latest.map(row => commentRecord(world, me, row))
      return {
        ...record,
        ...counts,
        likeUserResults: likeUsers,
        commentArray,
        shareCount: sharesOf(world, me, article).length,
      }
    })
  },
  'POST /saveRssFeedlike': ({ world, me, body }) => {
    const article = findArticle(world, me, need(body, 'commentPostId').commentPostId)
    react(article, me, body)
    return ok({ data: itemCounts(world, me, article) })
  },
  'POST /saveRssFeedComment': saveNewsComment,
  'POST /rssFeedCommentsList': comments,
  'POST /deleteRssFeedComment': deleteComment,
  'POST /rssfeedcommentlike': likeComment,
  'POST /rssFeedLikeUserList': ({ world, me, body }) =>
    likers(world, me, reactionsTo(world, me, findArticle(world, me, need(body, 'id').id)), body),

  // The same for the articles that pages keep of their own.
  'POST /saveArticleLike': ({ world, me, body }) => {
    const article = findArticle(world, me, need(body, 'articleId').articleId)
    react(article, me, { status: true, ...body })
    return ok({ data: itemCounts(world, me, article) })
  },
  'POST /getArticleCommentList': comments,
  'POST /saveArticleComment': ask => {
    const { articleId: commentPostId } = need(ask.body, 'articleId')
    return saveNewsComment({ ...ask, body: { ...ask.body, commentPostId } })
  },
  'POST /saveArticleCommentLikes': likeComment,
  'POST /deleteArticleComment': deleteComment,
}
