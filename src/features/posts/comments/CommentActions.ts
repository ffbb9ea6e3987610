import type { PageRequest } from '../../../lists/paging/usePagedList'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { quietly, type Request, request, toastMessage } from '../../../network/request'
import type { CommentRecord } from '../../../records/CommentRecord'
import type { UserRecord } from '../../../records/UserRecord'
import { put } from '../../../store/actions'
import { AppEventBus } from '../../../utils/AppEventBus'

/** The list that a comment screen was opened from. */
export type CommentOwnerKind =
  | 'News'
  | 'FeedDetail'
  | 'GroupScreen'
  | 'GroupNews'
  | 'BusinessScreen'
  | 'BusinessNews'
  | 'ParishScreen'
  | 'ParishNews'
  | 'Popular'
  | 'Recommended'
  | 'rssNewsFeeds'
  | 'groupNewsFeeds'
  | 'videoFeeds'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    reloadMostPopularCount: { count: number; postId: string; increment: boolean }
    /** The comments of a video have changed. */
    videoFeedCommentList: undefined
  }
}

declare module '../../../store/Payloads' {
  interface Payloads {
    VIDEO_FEED_COMMENT_SAVE: unknown
    VIDEO_FEED_COMMENT_DELETE: unknown
    /** An empty list when nobody runs the page. */
    GET_ADMIN_COADMIN: { admin?: UserRecord[]; coAdmin?: UserRecord[] } | []
    COMMENT_LIST_RESET: undefined
    VIDEO_FEED_COMMENT_LIST_RESET: undefined
    COMMENT_LIST: CommentPage
    VIDEO_FEED_COMMENT_LIST: CommentPage
    COMMENT_SAVE: { response: CommentRecord; pageName: CommentOwnerKind }
    COMMENT_LIKE: { commentId: string; status: boolean }
    COMMENT_DELETE: OldComment
  }
}

export interface CommentPage {
  data: CommentRecord[]
  skip: number
}
/** Ids of all whom a comment names, as `mentionLists` gives them. */
interface Mentions {
  mentionedUsers?: string[]
  mentionedBusiness?: string[]
  mentionedGroups?: string[]
  mentionedParishes?: string[]
}
export interface NewComment extends Mentions {
  /** Lets the server take it once. */
  mark?: string
  commentPostId: string
  comment: string
}

/** A list that got lost leaves what is shown; its caller learns of it. */
export const list: Request = { latest: true, lost: quietly }
const { emit } = AppEventBus

/** A page of comments. Where a refusal is not shown, it counts as the end of the list. */
export const comments =
  <Owner extends object>(
    endpoint: ApiKey,
    type: `${'' | 'VIDEO_FEED_' | 'RSS_NEWS_FEED_' | 'GROUP_NEWS_FEED_'}COMMENT_LIST`,
    { rows = 'data', showsRefusal = false } = {},
  ) =>
  (body: PageRequest & Owner) => {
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

/** Counts a comment that the server has taken wherever its post is shown. */
export const commentTaken = (response: CommentRecord, pageName: CommentOwnerKind) => {
  const counted = { count: 1, postId: response.commentPostId ?? '', increment: true }
  if (pageName === 'Popular') emit('reloadMostPopularCount', counted)
  if (pageName === 'BusinessNews') emit('reloadBusinessFeed', counted)
  emit('reloadParishData')
  return put('COMMENT_SAVE', { response, pageName })
}

/** Whoever saves a comment hears alone that the answer got lost: the list may hold it all the same. */
export const commentSave = (body: NewComment & { pageName: CommentOwnerKind }) =>
  request('saveComment', {
    body,
    lost: quietly,
    ok: ({ response }) => {
      if (!response?._id) throw new Error('The comment was not saved')
      return commentTaken({ commentPostId: body.commentPostId, ...response }, body.pageName)
    },
  })

export const likeComment = (body: { commentId: string; status: boolean }) =>
  request('saveLike', { body, loader: 'none', ok: () => put('COMMENT_LIKE', body) })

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
  })

const reloadVideoComments = () => emit('videoFeedCommentList')

export const videoFeedSaveComment = (body: NewComment & { pageName: CommentOwnerKind }) =>
  request('videoFeedSaveComment', {
    body,
    lost: quietly,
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
export const resetVideoFeedComments = () => put('VIDEO_FEED_COMMENT_LIST_RESET')

// Kept for the names alone: nothing uses what follows.
/** Empty a list of comments before another one is shown. */
export const resetComments = () => put('COMMENT_LIST_RESET')
