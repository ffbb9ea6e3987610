/*
 * Runs the Newsfeeds reducer through paging, reactions, comments, edits and replies of an
 * unexpected shape. Most cases are rows of one table; the last test stands apart because it checks
 * the identity of rows and not their content.
 */
import { after, rows, testSlice } from '../../testing/sliceCases'
import { Newsfeeds } from './Newsfeeds'

/**
 * The id '1' is the second row of `rows(2)`, as those ids start at '0'. With `rows(1)` it matches
 * nothing, and the state must stay the same.
 */
const reaction = { commentPostId: '1', status: true, emojiType: 3 }
const reacted = { likeStatus: true, likeCount: 1, emojiType: 3 }

// A case has a name, a starting state, one step or a list of them, and the expected fields or
// 'same'. Thirteen rows alone would look like a full page; the total of 13 sent before them is
// what sets isLastPage.
testSlice(Newsfeeds, [
  [
    'pages follow the first one until one is short',
    { allFeeds: rows(3), isLastPage: true },
    [
      ['GET_FEED_LIST', rows(10)],
      ['LOAD_MORE_FEEDS', { feeds: rows(4, 10), listType: 0 }],
    ],
    { allFeeds: rows(14), isLastPage: true },
  ],
  [
    'a full page may have others behind it',
    { isLastPage: true },
    ['GET_FEED_LIST', rows(10)],
    { isLastPage: false },
  ],
  [
    'a reload that brings all posts at once leaves none to ask for',
    {},
    [
      ['GET_FEED_LIST_TOTAL_RECORD', 13],
      ['GET_FEED_LIST', rows(13)],
    ],
    { isLastPage: true },
  ],
  [
    'a reaction shows in the list and on the open post',
    { allFeeds: rows(2), selectedFeedDetail: { _id: '1' } },
    ['LIKE_POST', reaction],
    { allFeeds: [{ _id: '0' }, reacted], selectedFeedDetail: reacted },
  ],
  [
    'a reaction shows on an open post that no list holds',
    { selectedFeedDetail: { _id: '1' } },
    ['LIKE_POST', reaction],
    { selectedFeedDetail: reacted },
  ],
  ['a reaction to a post that is not here', { allFeeds: rows(1) }, ['LIKE_POST', reaction], 'same'],
  [
    'a comment counts, wherever it was written',
    { allFeeds: rows(2) },
    ['COMMENT_SAVE', { response: { commentPostId: '1' }, pageName: 'Popular' }],
    { allFeeds: [{ _id: '0' }, { _id: '1', commentCount: 1 }] },
  ],
  [
    'an edited post takes its own place, whatever its position in another list',
    { allFeeds: rows(3) },
    ['EDIT_POST', { position: 0, postData: { _id: '1', description: 'new' } }],
    { allFeeds: [{ _id: '0' }, { _id: '1', description: 'new' }, { _id: '2' }] },
  ],
  [
    'what should be a list stays one',
    {},
    ['GET_TOP_PARISHES', { parishes: {}, people: {} }],
    { topUsers: [] },
  ],
  [
    'people without parishes stay hidden',
    {},
    ['GET_TOP_PARISHES', { parishes: [], people: rows(2) }],
    { topUsers: rows(2), showTopParishes: false },
  ],
  [
    'an open post without a caption',
    { previousCaption: 'of another post' },
    ['GET_POST_DETAIL', { data: { _id: '1' }, index: 0 }],
    { selectedFeedDetail: { _id: '1' }, selectedFeed: 0, previousCaption: '' },
  ],
])

it('leaves the other posts as they are, so that their cards are not drawn again', () => {
  const allFeeds = rows(3)
  // The reaction changes the middle post only. The outer two are compared by `===`, since equal
  // copies would pass a comparison of content; `i * 2` maps 0 and 1 to rows 0 and 2.
  const next = after(Newsfeeds, { allFeeds }, ['LIKE_POST', reaction]).allFeeds
  expect([next[0], next[2]].map((post, i) => post === allFeeds[i * 2])).toEqual([true, true])
})
