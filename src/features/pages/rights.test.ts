import type { PageKind } from '../../records/pageKinds'
import { AppSingleToken } from '../../session/AppSingleToken'
import { access, accessTo, isClosedToMe } from '../../session/rights'

AppSingleToken._id = 'me'

test.each<[string, PageKind, object, boolean]>([
  ['a stranger', 'group', {}, true],
  ['a member', 'group', { groupStatus: 1 }, false],
  ['its creator', 'group', { groupCreatedById: 'me' }, false],
  ['somebody who is only invited', 'group', { inviteStatus: true }, true],
  ['anybody, when it is open', 'group', { privacyType: 1 }, false],
  ['a stranger', 'business', {}, true],
  ['somebody who waits for an answer', 'business', { savedBusinessStatus: 1 }, true],
  ['who runs it', 'business', { isBusinessAdmin: true }, false],
  ['who helps to run it', 'business', { coAdminStatus: 2 }, false],
  ['a stranger', 'event', { publicEvent: false }, true],
  ['a guest', 'event', { publicEvent: false, eventInviteStatus: true }, false],
])('whether a private page is closed to %s (%s, %j)', (_who, kind, page, isClosed) =>
  expect(isClosedToMe(kind, { privacyType: 2, groupCreatedById: 'her', ...page })).toBe(isClosed),
)

test.each([
  [{ groupCreatedById: 'me' }, access.admin],
  [{ coAdminStatus: 2 }, access.coAdmin],
  // Asked to help, and has not answered.
  [{ coAdminStatus: 1 }, access.none],
])('what somebody may do for the group %j', (group, expected) =>
  expect(accessTo('group', group)).toBe(expected),
)
