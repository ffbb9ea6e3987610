/*
 * Checks single behaviours of three slices: the sign-in result, the object picked on the map and
 * the scroll position of media.
 */
import { testSlice } from '../../testing/sliceCases'
import { AuthReducer } from './AuthReducer'
import { mapReducer } from './mapReducer'
import { mediaReducer } from './mediaReducer'

const parish = { _id: '1', type: 'parish' }

// A failure is stored in signInSuccess as well, so the message takes the place of the old token
// instead of standing beside it.
testSlice(AuthReducer, [
  [
    'a failed sign-in replaces the result of an earlier one',
    { signInSuccess: { accessToken: 'old' } },
    ['SIGN_IN_FAILURE', 'Wrong password'],
    { signInSuccess: 'Wrong password' },
  ],
])

// The object must be picked before the join, since the join patches the picked object by its id. A
// join of parish 2 while parish 1 is picked has to leave the state alone.
testSlice(mapReducer, [
  [
    'a picked parish shows that the user follows it',
    {},
    [
      ['MAP_VIEW_OBJECT_SELECTION', parish],
      ['PARISH_JOIN', { id: '1', joinOrLeave: true }],
    ],
    { mapViewObjectType: 'parish', mapViewSelectedOb: { ...parish, parishjoinstatus: 2 } },
  ],
  [
    'or that the user has left it',
    { mapViewSelectedOb: { ...parish, parishjoinstatus: 2 } },
    ['PARISH_LEAVE', { id: '1' }],
    { mapViewSelectedOb: { parishjoinstatus: 0 } },
  ],
  [
    'not so another parish',
    { mapViewSelectedOb: parish },
    ['PARISH_JOIN', { id: '2', joinOrLeave: true }],
    'same',
  ],
])

// Selecting a group resets scrollValue from 40 to 0 but keeps offsetValue at 90.
testSlice(mediaReducer, [
  [
    'another page starts at its top',
    { scrollValue: 40, offsetValue: 90 },
    ['GROUP_SELECTED', { group_id: '1' }],
    { scrollValue: 0, offsetValue: 90 },
  ],
])
