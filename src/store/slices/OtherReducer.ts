import type { ServerRecord } from '../../types'
import { itemComments } from '../itemComments'
import { takeServerCount } from '../reactions'
import { lastPageBy, noRows, slice } from '../slice'

const initial = {
  commentListData: noRows,
  /** Whether more comments may follow: the name says the opposite, here and below. */
  isCommentLast: false,
  videoFeedCommentListData: noRows,
  isVideoFeedCommentLast: false,
  rssFeeds: noRows,
  isRssFeedLast: false,
  rssFeedCommentList: noRows,
  isRssFeedCommentLast: false,
  /** {`admin`, `coAdmin`} of a page, as the server tells them, or an empty list. */
  adminCoAdminList: [] as ServerRecord,
}

const mayGoOn = (rows: ServerRecord[]) => !lastPageBy.ten(rows)

export const OtherReducer = slice(initial, ({ append, dropRows, fix, lastPage, page, patchRows, set }) => ({
  COMMENT_LIST: page('commentListData', { rows: 'data', last: { isCommentLast: mayGoOn } }),
  COMMENT_LIST_RESET: fix({ commentListData: [] }),
  COMMENT_SAVE: append('commentListData', 'response'),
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
  ...itemComments({
    prefix: 'RSS',
    items: 'rssFeeds',
    list: 'rssFeedCommentList',
    more: 'isRssFeedCommentLast',
    itemId: 'commentPostId',
    commentId: 'id',
    like: 'likeStatus',
  }),

  GET_ADMIN_COADMIN: set('adminCoAdminList'),
}))
