import type { PageRequest } from '../../../lists/paging/usePagedList'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Answer, request, silent } from '../../../network/request'
import type { CommentRecord } from '../../../records/CommentRecord'
import { type AppThunk, put } from '../../../store/actions'
import type { AppAction } from '../../../store/Payloads'
import type { RootState } from '../../../store/reducers'
import type { AppEvent } from '../../../utils/AppEventBus'
import { aboutPost } from '../NewsFeedActions'
import {
  groupNewsFeedComment,
  groupNewsFeedCommentDelete,
  groupNewsFeedCommentLike,
  groupNewsFeedCommentList,
  rssNewsFeedComment,
  rssNewsFeedCommentDelete,
  rssNewsFeedCommentLike,
  rssNewsFeedCommentList,
} from './ArticleActions'
import {
  type CommentOwnerKind,
  commentList,
  commentSave,
  feedCommentDelete,
  likeComment,
  type NewComment,
  videoFeedCommentList,
  videoFeedDeleteComment,
  videoFeedSaveComment,
} from './CommentActions'

type Sent = AppThunk<Promise<Answer>>

/** What the comments under one kind of thing are read and changed with. */
interface CommentKind {
  held: (state: RootState) => CommentRecord[]
  /** Shows comments that were held before. */
  show: (data: CommentRecord[]) => AppAction
  load: (id: string, page: PageRequest) => Sent
  /** Asks for them without showing them: the store may hold those of something else. */
  ask: (id: string) => Sent
  save: (comment: NewComment, pageName: CommentOwnerKind) => Sent
  like: (id: string, comment: CommentRecord, status: boolean) => Sent
  remove: (id: string, comment: CommentRecord, pageName: CommentOwnerKind) => Sent
  /** Whether the comments of others can be reported. */
  canReport?: true
  /** Says that the list has to be loaded again. */
  changed?: AppEvent
}

const ask = (endpoint: ApiKey, owner: { id: string } | { postId: string }) =>
  request(endpoint, { ...silent, loader: 'none', body: { ...owner, skip: 0, limit: 100 } })

export const commentKinds: Record<'post' | 'video' | 'news' | 'article', CommentKind> = {
  post: {
    held: state => state.OtherReducer.commentListData,
    show: data => put('COMMENT_LIST', { data, skip: 0 }),
    load: (id, page) => aboutPost(id, commentList({ id, ...page })),
    ask: id => ask('commentUserList', { id }),
    save: (comment, pageName) => commentSave({ ...comment, pageName }),
    like: (_id, comment, status) => likeComment({ commentId: comment._id, status }),
    remove: (postId, { _id }, pageName) =>
      feedCommentDelete({ id: _id, commentPostId: postId, postId, pageName }),
    canReport: true,
  },
  video: {
    held: state => state.OtherReducer.videoFeedCommentListData,
    show: data => put('VIDEO_FEED_COMMENT_LIST', { data, skip: 0 }),
    load: (postId, page) => videoFeedCommentList({ postId, ...page }),
    ask: postId => ask('videoFeedCommentList', { postId }),
    save: (comment, pageName) => videoFeedSaveComment({ ...comment, pageName }),
    like: (_id, comment, status) => likeComment({ commentId: comment._id, status }),
    remove: (_postId, { _id }) => videoFeedDeleteComment({ id: _id }),
    changed: 'videoFeedCommentList',
  },
  /** A news item of the web. */
  news: {
    held: state => state.OtherReducer.rssFeedCommentList,
    show: data => put('RSS_NEWS_FEED_COMMENT_LIST', { data, skip: 0 }),
    load: (id, page) => rssNewsFeedCommentList({ id, ...page }),
    ask: id => ask('rssFeedCommentsList', { id }),
    save: comment => rssNewsFeedComment(comment),
    like: (feedId, { _id }, status) => rssNewsFeedCommentLike({ feedId, id: _id, status }),
    remove: (feedId, { _id }) => rssNewsFeedCommentDelete({ id: _id, feedId }),
    changed: 'rssNewsFeedCommentList',
  },
  /** A page's own article. */
  article: {
    held: state => state.groupSettingsReducer.groupFeedCommentList,
    show: data => put('GROUP_NEWS_FEED_COMMENT_LIST', { data, skip: 0 }),
    load: (id, page) => groupNewsFeedCommentList({ id, ...page }),
    ask: id => ask('groupFeedCommentsList', { id }),
    save: ({ commentPostId, comment, mark }) =>
      groupNewsFeedComment({ articleId: commentPostId, comment, mark }),
    like: (feedId, { _id }, status) =>
      groupNewsFeedCommentLike({ feedId, commentId: _id, status, emojiType: 0 }),
    remove: (feedId, { _id }) => groupNewsFeedCommentDelete({ id: _id, feedId }),
    changed: 'groupNewsFeedCommentList',
  },
}

export type CommentKindName = keyof typeof commentKinds

const others: { [PageName in CommentOwnerKind]?: CommentKindName } = {
  rssNewsFeeds: 'news',
  groupNewsFeeds: 'article',
  videoFeeds: 'video',
}
/** What the comments stand under that a list opens. */
export const commentKindOf = (pageName: CommentOwnerKind) => others[pageName] ?? 'post'

/** Lists that load again when something about their comments has changed. */
export const reloadAfter: { [PageName in CommentOwnerKind]?: 'reloadGroupPost' | 'reloadRSSFeeds' } = {
  GroupNews: 'reloadGroupPost',
  rssNewsFeeds: 'reloadRSSFeeds',
}
