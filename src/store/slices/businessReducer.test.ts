/*
 * Checks how `businessReducer` pages its lists, saves and leaves a business, and treats the
 * business that is open. A case for `testSlice` holds a title, the fields to start from, one
 * action or a list of actions run in order, and the fields expected afterwards, or 'same' where
 * nothing may change. Expected rows name just the fields that matter to the case, so a field left
 * out is not claimed to be gone.
 */
import { rows, testSlice } from '../../testing/sliceCases'
import { put } from '../actions'
import { businessReducer } from './businessReducer'

describe('lists of businesses', () => {
  // The two numbers of the discover case differ on purpose: 2 is the length of the list after the
  // old row was replaced, 30 is the `totalRecord` of the reply. In the last two cases `skip`
  // decides: an end at 10 only raises the flag, an end at 0 also empties the list.
  testSlice(businessReducer, [
    [
      'a later page is added, and fewer than 10 rows end the list',
      { businessIManage: [{ _id: 'a' }] },
      ['GET_MY_BUSINESS', { data: [{ _id: 'b' }], skip: 10 }],
      { businessIManage: [{ _id: 'a' }, { _id: 'b' }], isLastMyBusinessPage: true },
    ],
    [
      'a first page of a discover list replaces it',
      { nearestBusiness: [{ _id: 'old' }], nearestBusinessCount: 1 },
      ['NEARBY_BUSINESS', { data: rows(2), totalRecord: 30, isFirstPage: true }],
      { nearestBusiness: rows(2), nearestBusinessCount: 2, totalNearByRecord: 30 },
    ],
    [
      'a list that was refreshed after its end goes on',
      {},
      [
        ['IS_BUSINESS_LIST_LAST_PAGE', { skip: 10 }],
        ['BUSINESS_LIST_PAGE_FULL', { response: { data: rows(10) }, skip: 0, limit: 10 }],
      ],
      { isBusinessFullListLast: false },
    ],
    [
      'a list without a match shows none of the one before',
      { businessFullList: rows(2) },
      ['IS_BUSINESS_LIST_LAST_PAGE', { skip: 0 }],
      { businessFullList: [], isBusinessFullListLast: true },
    ],
  ])
})

describe('saving a business', () => {
  // Builds both the start and the expected state, so a copy that misses a change fails the case.
  // The row `b` gets no fields and must come out as it went in.
  const copies = (fields: object) => ({
    businessObj: { _id: 'a', ...fields },
    recommendedBusiness: [{ _id: 'a', ...fields }, { _id: 'b' }],
    nearestBusiness: [{ _id: 'a', ...fields }],
    filteredBusinessNearByList: [{ _id: 'a', ...fields }],
    filteredBusinessRecommendedList: [{ _id: 'a', ...fields }],
    businessFullList: [{ _id: 'a', ...fields }],
  })

  // With `privacyType` 3 the status runs 1, 0, 1 while the count stays 5: a request adds nobody,
  // so taking it back removes nobody. In the last case status 2 asks for one less than 0, and the
  // count stops at 0.
  testSlice(businessReducer, [
    [
      'shows and counts in every copy',
      copies({ privacyType: 1 }),
      ['SAVE_BUSINESS', 'a'],
      copies({ savedBusinessStatus: 2, noOfuser: 1 }),
    ],
    [
      'is a request where somebody has to approve it, also when it is taken back',
      copies({ privacyType: 3, noOfuser: 5 }),
      [
        ['SAVE_BUSINESS', 'a'],
        ['LEAVE_BUSINESS', 'a'],
        ['SAVE_BUSINESS', 'a'],
      ],
      copies({ savedBusinessStatus: 1, noOfuser: 5 }),
    ],
    [
      'never counts below 0',
      copies({ savedBusinessStatus: 2, noOfuser: 0 }),
      ['LEAVE_BUSINESS', 'a'],
      copies({ savedBusinessStatus: 0, noOfuser: 0 }),
    ],
  ])

  it('leaves the rows of other businesses alone', () => {
    const before = { ...businessReducer(undefined, { type: '' }), ...copies({}) }
    const after = businessReducer(before, put('SAVE_BUSINESS', 'a'))
    // `toBe` compares identity: a row that was copied with equal contents would fail here.
    expect(after.recommendedBusiness[1]).toBe(before.recommendedBusiness[1])
    expect(after.savedBusiness).toBe(before.savedBusiness)
  })
})

describe('the open business', () => {
  // Starts endorsed with a count of 3, so that a withdrawal has something to take back: it leaves
  // false and 2.
  const open = {
    selectedBusiness: 'a',
    businessObj: { _id: 'a', endorsedStatus: true, endorsedCount: 3, feedType: 1 },
    businessFeeds: [{ _id: 'p', postGroupId: 'g' }],
    businessEntityMemberList: [{ _id: 'u' }],
  }

  // The post is deleted by its `postGroupId` `g`, not by its `_id` `p`. Three rows against a
  // `limit` of 10 end the feed, and `skip` 10 puts them behind the post already there.
  testSlice(businessReducer, [
    [
      'makes way for the next one',
      open,
      ['GET_BUSINESS_DETAILS', 'b'],
      { selectedBusiness: 'b', businessObj: null, businessFeeds: [], businessEntityMemberList: [] },
    ],
    [
      'ends its feed with a page that is not full',
      open,
      ['BUSINESS_FEEDS', { response: { data: rows(3) }, skip: 10, limit: 10 }],
      { businessFeeds: [{ _id: 'p' }, ...rows(3)], isLastBusinessFeedPage: true },
    ],
    ['loses a deleted post', open, ['DELETE_POST', 'g'], { businessFeeds: [] }],
    [
      'ignores reactions to posts of other feeds',
      open,
      ['LIKE_POST', { commentPostId: 'z', status: true, emojiType: 1 }],
      'same',
    ],
    [
      'counts a withdrawn endorsement',
      open,
      ['BUSINESS_ENDORSE_FEEDS', { response: {}, action: true }],
      { businessObj: { endorsedStatus: false, endorsedCount: 2 } },
    ],
    [
      'follows its settings',
      open,
      ['BUSINESS_SETTINGS_VALUE_UPDATE', { key: 'postPermissionType', value: 3 }],
      { businessObj: { feedType: 3 } },
    ],
    [
      'has no use for other settings',
      open,
      ['BUSINESS_SETTINGS_VALUE_UPDATE', { key: 'linkedBusiness', value: 3 }],
      'same',
    ],
  ])
})
