import { commentRecord, commentsUnder, itemCounts } from '../views'
import type { User, World } from '../world'
import { deleteComment, likeComment, saveComment } from './comments'
import { find, matches, need, newestFirst, ok, page, type Routes, text } from './kit'
import { react } from './reading'

const findArticle = (world: World, _me: User, id: string) => find(world.articles, id)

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
      return { ...record, ...counts, likeUserResults: likeUsers, commentArray, shareCount: 0 }
    })
  },
  'POST /saveRssFeedlike': ({ world, me, body }) => {
    const article = findArticle(world, me, need(body, 'commentPostId').commentPostId)
    react(article, me, body)
    return ok({ data: itemCounts(world, me, article) })
  },
  'POST /saveRssFeedComment': saveComment(findArticle),
  'POST /rssFeedCommentsList': ({ world, me, body }) => {
    const { _id } = findArticle(world, me, need(body, 'id').id)
    return page(commentsUnder(world, me, _id), body, row => commentRecord(world, me, row))
  },
  'POST /deleteRssFeedComment': deleteComment,
  'POST /rssfeedcommentlike': likeComment,
}
