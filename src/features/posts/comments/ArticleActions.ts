import type { ApiKey } from '../../../network/ApiEndpoints'
import { quietly, request } from '../../../network/request'
import type { CommentRecord } from '../../../records/CommentRecord'
import { put } from '../../../store/actions'
import { type AppEvent, AppEventBus } from '../../../utils/AppEventBus'
import { type CommentPage, comments, type NewComment } from './CommentActions'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    /** The comments of a news item of the web, or of a page's article, have changed. */
    rssNewsFeedCommentList: undefined
    groupNewsFeedCommentList: undefined
  }
}

declare module '../../../store/Payloads' {
  interface Payloads {
    RSS_NEWS_FEED_POST_COMMENT: NewComment & Partial<CommentRecord>
    RSS_NEWS_FEED_COMMENT_LIKE: { feedId: string; id: string; likeStatus?: boolean }
    RSS_NEWS_FEED_DELETE_COMMENT: OldComment
    RSS_NEWS_FEED_COMMENT_LIST_RESET: undefined
    GROUP_NEWS_FEED_POST_COMMENT: { articleId: string } & Partial<CommentRecord>
    GROUP_NEWS_FEED_COMMENT_LIKE: { feedId: string; commentId: string; status: boolean }
    GROUP_NEWS_FEED_DELETE_COMMENT: OldComment
    RSS_NEWS_FEED_COMMENT_LIST: CommentPage
    GROUP_NEWS_FEED_COMMENT_LIST: CommentPage
  }
}

interface OldComment {
  id: string
  feedId: string
}

/** News of the web and the articles of pages: the store names what happens to them alike. */
type News = 'RSS_NEWS_FEED' | 'GROUP_NEWS_FEED'

/** A reaction whose reply, with the sent values over it, tells the new state. */
export const liked =
  <Body extends object>(endpoint: ApiKey, type: 'RSS_NEWS_FEED_LIKE' | `${News}_COMMENT_LIKE`) =>
  (body: Body) =>
    request(endpoint, { body, ok: ({ response }) => put(type, { ...response.data, ...body }) })

const commentsOf = (endpoint: ApiKey, type: `${News}_COMMENT_LIST`) =>
  comments<{ id: string }>(endpoint, type, { showsRefusal: true })

const written =
  <Body extends object>(endpoint: ApiKey, type: `${News}_POST_COMMENT`, changed: AppEvent) =>
  (body: Body) =>
    request(endpoint, {
      body,
      lost: quietly,
      ok: ({ response }) => {
        AppEventBus.emit(changed)
        return put(type, { ...response, ...body })
      },
    })

const deleted = (endpoint: ApiKey, type: `${News}_DELETE_COMMENT`) => (body: OldComment) =>
  request(endpoint, { body, ok: () => put(type, body) })

export const rssNewsFeedCommentList = commentsOf('rssFeedCommentsList', 'RSS_NEWS_FEED_COMMENT_LIST')
export const rssNewsFeedComment = written<NewComment>(
  'saveRssFeedComment',
  'RSS_NEWS_FEED_POST_COMMENT',
  'rssNewsFeedCommentList',
)
export const rssNewsFeedCommentLike = liked<{
  feedId: string
  id: string
  status: boolean
  emojiType?: number
}>('rssfeedcommentlike', 'RSS_NEWS_FEED_COMMENT_LIKE')
export const rssNewsFeedCommentDelete = deleted('deleteRssFeedComment', 'RSS_NEWS_FEED_DELETE_COMMENT')

export const groupNewsFeedCommentList = commentsOf('groupFeedCommentsList', 'GROUP_NEWS_FEED_COMMENT_LIST')
export const groupNewsFeedComment = written<{ articleId: string; comment: string; mark?: string }>(
  'saveArticleComment',
  'GROUP_NEWS_FEED_POST_COMMENT',
  'groupNewsFeedCommentList',
)
export const groupNewsFeedCommentLike = liked<{
  feedId: string
  commentId: string
  status: boolean
  emojiType: 0
}>('groupfeedcommentlike', 'GROUP_NEWS_FEED_COMMENT_LIKE')
export const groupNewsFeedCommentDelete = deleted('deleteGroupFeedComment', 'GROUP_NEWS_FEED_DELETE_COMMENT')

// Kept for the names alone: nothing uses what follows.
export const resetCommentList = () => put('RSS_NEWS_FEED_COMMENT_LIST_RESET')
