/*
 * Holds the comments under posts and video feeds, and the RSS news with its comments. `slice`
 * takes the starting fields and a map from action type to case, and the cases are built from
 * shared moves, so this code mainly states which field each move works on. Pages of rows fill a
 * list, later likes and deletions find their row by id, and a reset empties the list.
 */
import type { CommentRecord } from '../../records/CommentRecord'
import type { RssNewsItem } from '../../records/NewsRecord'
import type { UserRecord } from '../../records/UserRecord'
import { itemCommentMoves } from '../moves/itemComments'
import { takeServerCount } from '../moves/reactions'
import { lastPageBy, noRows, slice } from '../slice'

const initial = {
  commentListData: noRows as CommentRecord[],
  videoFeedCommentListData: noRows as CommentRecord[],
  rssFeeds: noRows as RssNewsItem[],
  rssFeedCommentList: noRows as CommentRecord[],

  // Kept for the names alone: nothing reads what follows.
  /** Whether more comments may follow: the name says the opposite, here and below. */
  isCommentLast: false,
  isVideoFeedCommentLast: false,
  isRssFeedLast: false,
  isRssFeedCommentLast: false,
  /** {`admin`, `coAdmin`} of a page, as the server tells them, or an empty list. */
  adminCoAdminList: [] as { admin?: UserRecord[]; coAdmin?: UserRecord[] } | [],
}

/**
 * `lastPageBy.ten` ends a list at fewer than 10 rows, so a page of 10 gives true here and a page
 * of 3 gives false.
 */
const mayGoOn = (rows: CommentRecord[]) => !lastPageBy.ten(rows)

/**
 * The first three strings are fields of `initial`, through which the shared moves reach the state:
 * a field renamed there has to be renamed here too.
 */
const comments = itemCommentMoves({
  items: 'rssFeeds',
  list: 'rssFeedCommentList',
  more: 'isRssFeedCommentLast',
  itemId: 'commentPostId',
  commentId: 'id',
  like: 'likeStatus',
})

/**
 * A liked comment flips the `likeStatus` its own row holds, so the same action twice restores the
 * old value. A liked news item takes `likeUserResults` from the reply instead, so repeating that
 * reply leaves the same likers.
 */
export const OtherReducer = slice(initial, ({ dropRows, fix, lastPage, page, patchRows, set }) => ({
  COMMENT_LIST: page('commentListData', { rows: 'data', last: { isCommentLast: mayGoOn } }),
  COMMENT_LIST_RESET: fix({ commentListData: [] }),
  COMMENT_LIKE: patchRows(['commentListData', 'videoFeedCommentListData'], 'commentId', comment => ({
    likeStatus: !comment.likeStatus,
  })),
  COMMENT_DELETE: dropRows('commentListData', 'id'),

  VIDEO_FEED_COMMENT_LIST: page('videoFeedCommentListData', {
    rows: 'data',
    last: { isVideoFeedCommentLast: mayGoOn },
  }),
  VIDEO_FEED_COMMENT_LIST_RESET: fix({ videoFeedCommentListData: [] }),

  RSS_NEWS_FEED: page('rssFeeds', { rows: 'data', last: { isRssFeedLast: lastPageBy.told } }),
  RSS_NEWS_FEED_LAST: lastPage('isRssFeedLast', 'rssFeeds'),
  RSS_NEWS_FEED_LIKE: patchRows('rssFeeds', 'commentPostId', (item, reply) => ({
    ...takeServerCount(item, reply),
    likeUserResults: reply.likeUsers,
  })),
  RSS_NEWS_FEED_COMMENT_LIST: comments.list,
  RSS_NEWS_FEED_COMMENT_LIST_RESET: comments.reset,
  RSS_NEWS_FEED_POST_COMMENT: comments.add,
  RSS_NEWS_FEED_COMMENT_LIKE: comments.liked,
  RSS_NEWS_FEED_DELETE_COMMENT: comments.drop,

  GET_ADMIN_COADMIN: set('adminCoAdminList'),
}))
