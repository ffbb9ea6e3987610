/*
 * Checks how OtherReducer keeps comments, under posts and videos, and news items with their
 * reactions and comments. The comments of an item also stand in a separate open list, so a
 * deletion has to reach both.
 */
import { AppSingleToken } from '../../session/AppSingleToken'
import { rows, testSlice } from '../../testing/sliceCases'
import { OtherReducer } from './OtherReducer'

/**
 * Serves as a row in the post list and in the video list, since one like must turn it over in
 * both.
 */
const comment = { _id: 'c', likeStatus: false }
/**
 * commentCount agrees with the length of commentArray, so deleting 'c' must leave one comment and
 * a count of 1.
 */
const item = { _id: 'i', commentArray: [{ _id: 'c' }, { _id: 'd' }], commentCount: 2 }

// A new comment takes its author's name from this shared object, not from the payload, so it is
// set before each case.
beforeEach(() => Object.assign(AppSingleToken, { name: 'Mary' }))

// isCommentLast is true when more comments may follow: 12 rows set it, 5 rows clear it. Skip 20
// appends to the 20 rows held, and skip 0 replaces them.
testSlice(OtherReducer, [
  [
    'a page of ten comments may have others behind it',
    { commentListData: rows(20) },
    ['COMMENT_LIST', { data: rows(12, 20), skip: 20 }],
    { commentListData: rows(32), isCommentLast: true },
  ],
  [
    'a shorter one has not',
    { commentListData: rows(20), isCommentLast: true },
    ['COMMENT_LIST', { data: rows(5), skip: 0 }],
    { commentListData: rows(5), isCommentLast: false },
  ],
  [
    'each kind of comments is emptied alone',
    { commentListData: rows(1), videoFeedCommentListData: rows(2) },
    ['COMMENT_LIST_RESET', []],
    { commentListData: [], videoFeedCommentListData: rows(2) },
  ],
  [
    'a like turns over, under posts and videos',
    { commentListData: [comment], videoFeedCommentListData: [comment, { _id: 'd' }] },
    ['COMMENT_LIKE', { commentId: 'c', status: false }],
    {
      commentListData: [{ likeStatus: true }],
      videoFeedCommentListData: [{ likeStatus: true }, { _id: 'd' }],
    },
  ],
  [
    'no more news keeps those that are here',
    { rssFeeds: rows(3) },
    ['RSS_NEWS_FEED_LAST', { skip: 30 }],
    { rssFeeds: rows(3), isRssFeedLast: true },
  ],
  [
    'the server counts the reactions to news',
    { rssFeeds: [item, { _id: 'other' }] },
    [
      'RSS_NEWS_FEED_LIKE',
      { commentPostId: 'i', likeCount: 7, likeStatus: true, likeUsers: rows(1), status: true },
    ],
    { rssFeeds: [{ _id: 'i', likeCount: 7, likeStatus: true, likeUserResults: rows(1) }, { _id: 'other' }] },
  ],
  [
    'a first comment under news',
    { rssFeeds: [{ _id: 'i' }] },
    ['RSS_NEWS_FEED_POST_COMMENT', { _id: 'c', commentPostId: 'i', comment: 'Amen' }],
    {
      rssFeeds: [
        { commentCount: 1, commentArray: [{ _id: 'c', comment: 'Amen', name: 'Mary', likeStatus: false }] },
      ],
    },
  ],
  [
    'a deleted comment leaves the item and the open list',
    { rssFeeds: [item], rssFeedCommentList: item.commentArray },
    ['RSS_NEWS_FEED_DELETE_COMMENT', { id: 'c', feedId: 'i' }],
    { rssFeeds: [{ commentCount: 1, commentArray: [{ _id: 'd' }] }], rssFeedCommentList: [{ _id: 'd' }] },
  ],
])
