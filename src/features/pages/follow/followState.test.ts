import { AppSingleToken } from '../../../session/AppSingleToken'
import { followState } from './followState'
import { leaveQuestion } from './leaveQuestion'

test.each([
  ['parish', { parishjoinstatus: 2 }, 'following'],
  ['parish', { parishjoinstatus: 1 }, 'pending'],
  ['parish', {}, 'none'],
  // Its founder may come and go as well.
  ['parish', { createdBy: 'me' }, 'none'],
  ['group', { groupJoinStatus: 0, privacyType: 3 }, 'none'],
  ['group', { groupJoinStatus: 0, privacyType: 2 }, undefined],
  ['group', { groupJoinStatus: 2, groupCreatedById: 'me' }, undefined],
  ['business', { savedBusinessStatus: 1 }, 'pending'],
  // It has been opened to all since the user asked.
  ['business', { savedBusinessStatus: 1, privacyType: 1 }, 'none'],
  ['business', { savedBusinessStatus: 3 }, undefined],
] as const)('a %s with %j offers %s', (kind, page, state) => {
  AppSingleToken._id = 'me'
  expect(followState(kind, page)).toBe(state)
})

test.each([
  [0, 'Leave?'],
  [2, expect.stringContaining('You help run "Choir"')],
])('who leaves with the role %s is asked about it', (coAdminStatus, question) =>
  expect(leaveQuestion('group', { groupName: 'Choir', coAdminStatus }, 'Leave?')).toEqual(question),
)
