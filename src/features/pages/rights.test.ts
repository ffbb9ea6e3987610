import { AppSingleToken } from '../../session/AppSingleToken'
import { isPrivateBusinessShow, isPrivateGroupShow } from './rights'

AppSingleToken._id = 'me'
const group = { privacyType: 2, groupCreatedById: 'her' }
const business = { privacyType: 2, businessCreatedById: 'her' }

test.each([
  ['a stranger', isPrivateGroupShow(group), true],
  ['a member', isPrivateGroupShow({ ...group, groupStatus: 1 }), false],
  ['its creator', isPrivateGroupShow({ ...group, groupCreatedById: 'me' }), false],
  ['anybody, when it is open', isPrivateGroupShow({ ...group, privacyType: 1 }), false],
  ['anybody, before it has come', isPrivateGroupShow(undefined), false],
  ['a stranger to a business', isPrivateBusinessShow(business), true],
  ['who runs the business', isPrivateBusinessShow({ ...business, isBusinessAdmin: true }), false],
])('whether a private page is closed to %s', (_who, isClosed, expected) => expect(isClosed).toBe(expected))
