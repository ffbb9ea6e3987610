/*
 * Checks that search results are paged by kind, that actions on a person, group, business or
 * parish show in the results already held, and that a running search can be cancelled. The table
 * cases compare states, while the last test also watches a call made by the reducer.
 */
import { testSlice } from '../../testing/sliceCases'
import { put } from '../actions'
import { searchReducer } from './searchReducer'

/**
 * The group and the business with privacyType 3 need approval, so acting on them must give a
 * request and not a membership; group g is the open counterpart.
 */
const found = {
  userData: [{ _id: 'u' }],
  groupData: [{ _id: 'g' }, { _id: 'closed', privacyType: 3 }],
  eventData: [{ _id: 'e' }],
  businessData: [{ _id: 'b', privacyType: 3 }],
  parishData: [{ _id: 'p', parishjoinstatus: 2 }],
}
/**
 * A pg other than 0 marks a later page. The empty groups and events make sure that a kind without
 * new rows keeps those it had.
 */
const more = {
  pg: 10,
  userData: [{ _id: 'u2' }],
  groupData: [],
  eventData: [],
  businessData: [{ _id: 'b2' }],
  parishData: [{ _id: 'p2' }],
}

// Status 1 stands for a pending request and 2 for a joined group. The first join names the group
// by groupId, since its `_id` belongs to the membership; the second has the group's own `_id`. In
// the spinner case p is held twice, and a single end has to remove both, leaving q.
testSlice(searchReducer, [
  [
    'a later page of everything is added to each kind',
    { ...found, isLast: true, selectedJoiningParishIds: ['p'] },
    ['SEARCH_ALL', more],
    {
      userData: [{ _id: 'u' }, { _id: 'u2' }],
      eventData: [{ _id: 'e' }],
      parishData: [{ _id: 'p' }, { _id: 'p2' }],
      isLast: false,
      selectedJoiningParishIds: [],
    },
  ],
  [
    'a search of one kind leaves the others',
    found,
    ['SEARCH_PARISH', { pg: 0, parishData: [{ _id: 'p2' }] }],
    { parishData: [{ _id: 'p2' }], businessData: [{ _id: 'b' }] },
  ],
  [
    'an accepted friend is one',
    found,
    ['SEARCH_ADD_FRIEND', { id: 'u', action: 'accept' }],
    { userData: [{ friendRequestStatus: 3 }] },
  ],
  [
    'a rejected one is none',
    { userData: [{ _id: 'u', friendRequestStatus: 1 }] },
    ['SEARCH_ADD_FRIEND', { id: 'u', action: 'reject' }],
    { userData: [{ friendRequestStatus: 0 }] },
  ],
  [
    'joining a group is a request where somebody has to approve it',
    found,
    [
      ['DISCOVERY_JOIN_GROUP', { data: { groupId: 'closed', _id: 'membership' } }],
      ['DISCOVERY_JOIN_GROUP', { data: { _id: 'g' } }],
    ],
    { groupData: [{ groupJoinStatus: 2 }, { groupJoinStatus: 1 }] },
  ],
  ['so is saving a business', found, ['SAVE_BUSINESS', 'b'], { businessData: [{ savedBusinessStatus: 1 }] }],
  [
    'a parish that was left shows it',
    found,
    ['PARISH_LEAVE', { id: 'p' }],
    { parishData: [{ parishjoinstatus: 0 }] },
  ],
  [
    'the end of one request ends every spinner of its parish',
    { selectedJoiningParishIds: ['p', 'q', 'p'] },
    ['SELECTED_JOINING_PARISH', { id: 'p', action: false }],
    { selectedJoiningParishIds: ['q'] },
  ],
])

it('cancels the running search before it forgets it', () => {
  // A mock stands in for the token's cancel function, so that clearing it to null without a call
  // would fail the test.
  const cancel = jest.fn()
  const searching = searchReducer(undefined, put('SEARCH_TOKEN_SET', { cancel }))
  expect(searchReducer(searching, put('SEARCH_TOKEN_CLEAR')).cancelToken).toBeNull()
  expect(cancel).toHaveBeenCalledTimes(1)
})
