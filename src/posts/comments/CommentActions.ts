import type { ApiKey } from '../../network/ApiEndpoints'
import { quietly, type Request, request, toastMessage } from '../../network/request'
import type { CommentRecord } from '../../records/CommentRecord'
import { put } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'

/** The screen that a comment is written on. */
export type CommentOwnerKind =
  | 'News'
  | 'GroupNews'
  | 'BusinessScreen'
  | 'BusinessNews'
  | 'Popular'
  | 'Recommended'
  | 'rssNewsFeeds'
  | 'groupNewsFeeds'
  | 'videoFeeds'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadMostPopularCount: { count: number; postId: string; increment: boolean }
    videoFeedCommentList: undefined
    rssNewsFeedCommentList: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    COMMENT_LIST: CommentPage
    VIDEO_FEED_COMMENT_LIST: CommentPage
    RSS_NEWS_FEED_COMMENT_LIST: CommentPage
    COMMENT_SAVE: { response: CommentRecord; pageName: CommentOwnerKind }
    COMMENT_LIKE: { commentId: string; status: boolean }
    COMMENT_DELETE: OldComment
  }
}

interface CommentPage {
  data: CommentRecord[]
  skip: number
}
interface Page {
  skip: number
  limit: number
}
interface Mentions {
  mentionedUsers?: string[]
  mentionedBusiness?: string[]
  mentionedGroups?: string[]
  mentionedParishes?: string[]
}
interface NewComment extends Mentions {
  commentPostId: string
  comment: string
}

/** A list that got lost leaves what is shown; its caller learns of it. */
const list: Request = { latest: true, lost: quietly }
const { emit } = AppEventBus

/** A page of comments. Where a refusal is not shown, it counts as the end of the list. */
const comments =
  <Owner extends object>(
    endpoint: ApiKey,
    type: 'COMMENT_LIST' | 'VIDEO_FEED_COMMENT_LIST' | 'RSS_NEWS_FEED_COMMENT_LIST',
    { rows = 'data', showsRefusal = false } = {},
  ) =>
  (body: Page & Owner) => {
    const arrived = (data: CommentRecord[]) => put(type, { data, skip: body.skip })
    return request(endpoint, {
      ...list,
      body,
      ok: ({ response }) => arrived(rows ? response[rows] : response),
      end: () => arrived([]),
      refused: showsRefusal ? toastMessage : () => arrived([]),
    })
  }

export const commentList = comments<{ id: string }>('commentUserList', 'COMMENT_LIST')
export const videoFeedCommentList = comments<{ postId: string }>(
  'videoFeedCommentList',
  'VIDEO_FEED_COMMENT_LIST',
  { rows: '' },
)
export const rssNewsFeedCommentList = comments<{ id: string }>(
  'rssFeedCommentsList',
  'RSS_NEWS_FEED_COMMENT_LIST',
  { showsRefusal: true },
)

export const commentSave = (body: NewComment & { pageName: CommentOwnerKind }) =>
  request('saveComment', {
    body,
    ok: ({ response }) => {
      if (!response) return
      const { pageName } = body
      const counted = { count: 1, postId: response.commentPostId, increment: true }
      if (pageName === 'Popular') emit('reloadMostPopularCount', counted)
      if (pageName === 'BusinessNews') emit('reloadBusinessFeed', counted)
      emit('reloadParishData')
      return put('COMMENT_SAVE', { response, pageName })
    },
  })

export const likeComment = (body: { commentId: string; status: boolean }) =>
  request('saveLike', { body, ok: () => put('COMMENT_LIKE', body), lost: quietly })

interface OldComment {
  id: string
  commentPostId: string
  postId: string
  pageName?: CommentOwnerKind
}
export const feedCommentDelete = (body: OldComment) =>
  request('deleteComment', {
    method: 'DELETE',
    body,
    ok: () => {
      if (body.pageName === 'Popular')
        emit('reloadMostPopularCount', { count: 1, postId: body.postId, increment: false })
      emit('reloadFeed')
      return put('COMMENT_DELETE', body)
    },
    lost: quietly,
  })

const reloadVideoComments = () => emit('videoFeedCommentList')

export const videoFeedSaveComment = (body: NewComment & { pageName: CommentOwnerKind }) =>
  request('videoFeedSaveComment', {
    body,
    ok: ({ response }) => {
      reloadVideoComments()
      return put('VIDEO_FEED_COMMENT_SAVE', { response, pageName: body.pageName })
    },
    refused: reply => {
      toastMessage(reply)
      reloadVideoComments()
    },
  })

export const videoFeedDeleteComment = (body: { id: string }) =>
  request('videoFeedDeleteComment', {
    body,
    ok: () => {
      reloadVideoComments()
      return put('VIDEO_FEED_COMMENT_DELETE', body)
    },
    lost: quietly,
  })

export const getNewsRssFeed = (body: Page & { category: string; search: string }) =>
  request('getRSSList', {
    ...list,
    body,
    ok: ({ response }) => put('RSS_NEWS_FEED', { data: response.data, skip: body.skip }),
    end: () => put('RSS_NEWS_FEED_LAST', { skip: body.skip }),
  })

/** A reaction whose reply, with the sent values over it, tells the new state. */
const liked =
  <Body extends ServerRecord>(endpoint: ApiKey, type: 'RSS_NEWS_FEED_LIKE' | 'RSS_NEWS_FEED_COMMENT_LIKE') =>
  (body: Body) =>
    request(endpoint, { body, ok: ({ response }) => put(type, { ...response.data, ...body }), lost: quietly })

export const rssNewsFeedLike = liked<{ commentPostId: string; status: boolean; emojiType: number }>(
  'saveRssFeedlike',
  'RSS_NEWS_FEED_LIKE',
)
export const rssNewsFeedCommentLike = liked<{
  feedId: string
  id: string
  status: boolean
  emojiType?: number
}>('rssfeedcommentlike', 'RSS_NEWS_FEED_COMMENT_LIKE')

export const rssNewsFeedComment = (body: NewComment) =>
  request('saveRssFeedComment', {
    body,
    ok: ({ response }) => {
      emit('rssNewsFeedCommentList')
      return put('RSS_NEWS_FEED_POST_COMMENT', { ...response, ...body })
    },
  })

export const rssNewsFeedCommentDelete = (body: { id: string; feedId: string }) =>
  request('deleteRssFeedComment', {
    body,
    ok: () => put('RSS_NEWS_FEED_DELETE_COMMENT', body),
    lost: quietly,
  })

/** Who runs a page. The server refuses with 417 when nobody does. */
export const adminCoAdminList = (body: {
  id: string
  entity: 'parish' | 'group' | 'business'
  admin: true
}) =>
  request('entityMemberList', {
    ...list,
    body,
    ok: ({ response }) => put('GET_ADMIN_COADMIN', response),
    refused: ({ code }) => (code === 417 ? put('GET_ADMIN_COADMIN', []) : undefined),
  })

/** Empty a list of comments before another one is shown. */
export const resetComments = () => put('COMMENT_LIST_RESET', [])
export const resetVideoFeedComments = () => put('VIDEO_FEED_COMMENT_LIST_RESET', [])
export const resetCommentList = () => put('RSS_NEWS_FEED_COMMENT_LIST_RESET', [])
