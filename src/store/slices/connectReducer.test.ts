/*
 * Checks how `connectReducer` fills, shortens and patches its lists of people, and how it keeps
 * the friends of one user apart from those of another. The second group runs chains of actions,
 * since its results depend on which user was selected when a page arrived.
 */
import { rows, testSlice } from '../../testing/sliceCases'
import { connectReducer } from './connectReducer'

const people = (...ids: string[]) => ids.map(_id => ({ _id }))
/**
 * The reply with one page of friends, where `id` is the user they belong to, not one of the
 * friends.
 */
const page = (id: string, skip: number, ...ids: string[]) => ({
  id,
  skip,
  response: { data: people(...ids) },
})
/**
 * Longer than both cuts, 10 and 20, so that each of them has rows to remove.
 */
const many = rows(35)

describe('lists of people', () => {
  // A request is found by its sender in `userId`, everybody else by `_id`: that is why `r1` goes
  // and `a` turns to status 3 in the other lists. The two cases about the end of the requests
  // differ only in the number sent, 0 or 10. In the last case a list of 2 rows is shorter than its
  // cut and stays whole.
  testSlice(connectReducer, [
    [
      'an answered request is gone, and the person shows the new status everywhere',
      {
        friendDataList: [
          { _id: 'r1', userId: 'a' },
          { _id: 'r2', userId: 'b' },
        ],
        recommendedDataList: people('a', 'b'),
        nearDataList: people('a'),
        friendAllList: people('a'),
        guestList: people('a'),
      },
      ['USER_FRIEND_REQUEST', { id: 'a', action: 'accept' }],
      {
        friendDataList: [{ userId: 'b' }],
        recommendedDataList: [{ friendRequestStatus: 3 }, { _id: 'b' }],
        nearDataList: [{ friendRequestStatus: 3 }],
        friendAllList: [{ friendRequestStatus: 3 }],
        guestList: [{ friendRequestStatus: 3 }],
      },
    ],
    [
      'no requests at all empty the list',
      { friendDataList: people('r') },
      ['IS_FRIEND_INVITES_LIST_LAST', 0],
      { friendDataList: [], friendDataListLast: true },
    ],
    [
      'no further requests keep it',
      { friendDataList: people('r') },
      ['IS_FRIEND_INVITES_LIST_LAST', 10],
      { friendDataList: people('r'), friendDataListLast: true },
    ],
    [
      'people near by have arrived: nobody waits for them, and more may follow',
      { isNearByListCallingFromDiscoverPage: true, isNearByDataLast: true },
      ['DISCOVERY_NEAR_BY_USER', { response: { data: people('a'), totalRecord: 40 }, skip: 0 }],
      {
        nearDataList: people('a'),
        totalNearByRecord: 40,
        isNearByListCallingFromDiscoverPage: false,
        isNearByDataLast: false,
      },
    ],
    [
      'a long list shows its short form again',
      { nearDataList: many, moreFriendList: many, friendListNearBy: people('a', 'b') },
      [['SLICE_NEAR_BY_USERS'], ['SEE_LESS_FRIENDS_LIST'], ['FRIEND_LIST_SLICE_NEAR_BY']],
      {
        nearDataList: many.slice(0, 10),
        moreFriendList: many.slice(0, 20),
        friendListNearBy: people('a', 'b'),
      },
    ],
  ])
})

describe('the friends of a user', () => {
  // In the second case 35 friends are loaded and cut to 10, `0` to `9`. The request then gives `0`
  // the status 2, and the page at `skip` 10 adds `10`. The expected 11 rows prove that the page
  // joined the shortened, changed list and not the 35 kept before. In the last case the end of the
  // list empties the kept friends too; otherwise `a` would be back when `ann` is opened again.
  testSlice(connectReducer, [
    [
      'are shown at once when the user is opened again',
      {},
      [
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ann'],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', page('ann', 0, 'a')],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', page('ann', 10, 'b')],
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ben'],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', page('ben', 0, 'c')],
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ann'],
      ],
      { friendAllList: people('a', 'b') },
    ],
    [
      'go on from what is on screen',
      {},
      [
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ann'],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', { id: 'ann', skip: 0, response: { data: many } }],
        ['FRIEND_LIST_SLICE_ALL'],
        ['USER_FRIEND_REQUEST', { id: '0', action: 'send' }],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', page('ann', 10, '10')],
      ],
      { friendAllList: [{ _id: '0', friendRequestStatus: 2 }, ...rows(10, 1)] },
    ],
    [
      'never stand under another user, however late they come',
      {},
      [
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ben'],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', page('ann', 0, 'a')],
      ],
      { friendAllList: [] },
    ],
    [
      'are forgotten when there are none left',
      {},
      [
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ann'],
        ['USER_FRIEND_LIST_ALL_FULL_LIST', page('ann', 0, 'a')],
        ['USER_FRIEND_LIST_ALL_FULL_LIST_IS_LAST_PAGE', true],
        ['SELECTED_USER_FOR_FRIEND_REQUEST', 'ann'],
      ],
      { friendAllList: [] },
    ],
  ])
})
