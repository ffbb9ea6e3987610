/*
 * Checks the parish slice in three parts: filling and picking from the lists, following and
 * leaving, and the page of the open parish. Expected states name just the fields that matter,
 * since a row may hold more than the case lists. Several cases run a chain of actions, because the
 * outcome depends on what an earlier action left in the state.
 */
import { testSlice } from '../../testing/sliceCases'
import { parishReducer } from './parishReducer'

/**
 * Page 1 of the directory, with numeric ids where the app's own parishes have text ones.
 */
const directoryPage = { pageNumber: 1, parishList: [{ id: 7 }, { id: 8 }] }
/**
 * Parish a stands in three places so that a case can tell whether they change together; b is the
 * row that must stay as it is. The status is spelt `parishjoinstatus` in list rows but
 * `parishJoinStatus` in the detail, and the two are not interchangeable.
 */
const held = {
  allParishList: [{ _id: 'a', parishjoinstatus: 0 }, { _id: 'b' }],
  filteredParishList: [{ _id: 'a', parishjoinstatus: 0 }],
  parishDetail: { _id: 'a', parishJoinStatus: 0 },
}

describe('lists of parishes', () => {
  // In the first case skip 5 lies below limit 10, so the old row is replaced, and one row where
  // ten were asked for marks the last page. The directory case loads the followed ids first, since
  // rows are marked as they arrive: 8 is followed, 7 is not. Picking 7, 8 and 7 again leaves 8
  // alone. Parish z can't be picked while no list holds it, but it can be put back once it is
  // among the picks.
  testSlice(parishReducer, [
    [
      'a page within the first limit replaces the list; a search also fills its own',
      { allParishList: [{ _id: 'old' }], filteredParishList: [{ _id: 'old' }] },
      ['GET_PARISH_API', { response: [{ _id: 'a' }], skip: 5, limit: 10, searchTerm: 'st' }],
      {
        allParishList: [{ _id: 'a' }],
        filteredParishList: [{ _id: 'a' }],
        searchParishList: [{ _id: 'a' }],
        isPewfoldParishListLast: true,
      },
    ],
    [
      'directory parishes know whether the user follows them, whichever form the ids came in',
      {},
      [
        ['GET_FOLLOW_PARISH_IDS', { massTimeParish: [{ id: 8 }] }],
        ['GET_PARISH_LIST_FROM_MASS_TIMES_API', directoryPage],
      ],
      { parishListFromMassTimes: [{ parishFollowed: false }, { parishFollowed: true }] },
    ],
    [
      'only a directory page without rows is the last',
      {},
      [
        ['GET_PARISH_LIST_FROM_MASS_TIMES_API', directoryPage],
        ['GET_PARISH_LIST_FROM_MASS_TIMES_API', { pageNumber: 2, parishList: [] }],
      ],
      { parishListFromMassTimes: [{ id: 7 }, { id: 8 }], isMassTimeParishListLast: true },
    ],
    [
      'a second pick takes a parish out again',
      {},
      [
        ['GET_SELECT_PARISH_MASS_TIMES', { item: { id: 7 }, index: 0 }],
        ['GET_SELECT_PARISH_MASS_TIMES', { item: { id: 8 }, index: 1 }],
        ['GET_SELECT_PARISH_MASS_TIMES', { item: { id: 7 }, index: 0 }],
      ],
      { selectedParishList: [{ item: { id: 8 } }] },
    ],
    [
      'a parish that the list does not hold cannot be picked',
      { allParishList: [{ _id: 'a' }] },
      ['GET_SELECT_PARISH_PF', { item: { _id: 'z' }, index: 0 }],
      'same',
    ],
    [
      'but taken out again',
      { allParishList: [{ _id: 'a' }], selectedParishList: [{ item: { _id: 'z' } }] },
      ['GET_SELECT_PARISH_PF', { item: { _id: 'z' } }],
      { selectedParishList: [] },
    ],
  ])
})

describe('following a parish', () => {
  // Joining with privacyType 1 takes effect at once and gives status 2, while privacyType 3 leaves
  // the whole state alone. A PARISH_JOIN with joinOrLeave false has to act as a leave and also
  // take a out of myParish. Joining directory parish 7 twice must still give [7], and leaving it
  // with the text '7' must remove the number 7 from [6, 7] without touching the own-parish ids.
  testSlice(parishReducer, [
    [
      'shows wherever the parish stands',
      held,
      ['PARISH_JOIN', { id: 'a', joinOrLeave: true, privacyType: 1 }],
      {
        allParishList: [{ parishjoinstatus: 2 }, { _id: 'b' }],
        filteredParishList: [{ parishjoinstatus: 2 }],
        parishDetail: { parishJoinStatus: 2 },
      },
    ],
    [
      'changes nothing while somebody has to approve it',
      held,
      ['PARISH_JOIN', { id: 'a', joinOrLeave: true, privacyType: 3 }],
      'same',
    ],
    [
      'does not open a closed parish to the uninvited',
      held,
      ['PARISH_JOIN', { id: 'a', joinOrLeave: true, privacyType: 2, inviteStatus: false }],
      { allParishList: [{ parishjoinstatus: 0 }, { _id: 'b' }] },
    ],
    [
      'ends where the request was to leave',
      { ...held, allParishList: [{ _id: 'a', parishjoinstatus: 2 }], myParish: [{ _id: 'a' }, { _id: 'b' }] },
      ['PARISH_JOIN', { id: 'a', joinOrLeave: false, privacyType: 1 }],
      {
        allParishList: [{ parishjoinstatus: 0 }],
        parishDetail: { parishJoinStatus: 0 },
        myParish: [{ _id: 'b' }],
      },
    ],
    [
      'keeps the id of a directory parish once',
      { parishListFromMassTimes: [{ id: 7 }] },
      [
        ['PARISH_JOIN', { id: 7, isMassTime: true, joinOrLeave: true, parishData: { _id: 'x', id: 7 } }],
        ['PARISH_JOIN', { id: 7, isMassTime: true, joinOrLeave: true, parishData: { _id: 'x', id: 7 } }],
      ],
      { parishListFromMassTimes: [{ parishFollowed: true }], myParishIds: { massTimeParish: [7] } },
    ],
    [
      'forgets the id of a directory parish that was left',
      {
        parishListFromMassTimes: [{ id: 7, parishFollowed: true }],
        myParishIds: { massTimeParish: [6, 7], pewfoldParish: ['a'] },
      },
      ['PARISH_LEAVE', { id: '7', isMassTime: true }],
      {
        parishListFromMassTimes: [{ parishFollowed: false }],
        myParishIds: { massTimeParish: [6], pewfoldParish: ['a'] },
      },
    ],
  ])
})

describe('the open parish', () => {
  // The join status and the user list come beside the parish record, not inside it. The gateway is
  // the text '2', which the slice has to hold as the number 2 in portalType.
  const details = {
    parish: { _id: 'a', defaultPayamentGateway: '2' },
    parishJoinStatus: 1,
    parishUserList: [{ _id: 'u' }],
    adminStatus: 2,
    canEdit: true,
  }

  // The second case fills the page with parish a before selecting b, so that leftovers such as
  // adminStatus 2 would show. The list of parishes must survive, because it doesn't belong to the
  // open page.
  testSlice(parishReducer, [
    [
      'takes its details',
      {},
      ['PARISH_DETAIL_VIEW', details],
      {
        parishDetail: { _id: 'a', parishJoinStatus: 1 },
        parishMembers: [{ _id: 'u' }],
        adminStatus: 2,
        canEditParish: true,
        portalType: 2,
      },
    ],
    [
      'shows nothing of the parish before it',
      { parishFeeds: [{ _id: 'p' }], isParishFeedLast: true, allParishList: [{ _id: 'a' }] },
      [
        ['PARISH_DETAIL_VIEW', details],
        ['SELECT_PARISH_FROM_DETAIL', 'b'],
      ],
      {
        parishId: 'b',
        parishDetail: null,
        adminStatus: undefined,
        canEditParish: false,
        parishMembers: [],
        parishFeeds: [],
        isParishFeedLast: false,
        allParishList: [{ _id: 'a' }],
      },
    ],
  ])
})
