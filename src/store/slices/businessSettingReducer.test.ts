/*
 * Checks the lists, invitations and settings that `businessSettingReducer` keeps for the admin of
 * a business. Each case gives starting fields, one or more actions in order, and the part of the
 * state expected afterwards.
 */
import { rows, testSlice } from '../../testing/sliceCases'
import { businessSettingReducer } from './businessSettingReducer'

// The two `isLast` cases differ by `skip`: at 0 the ten old rows go, at 10 they stay and the one
// row sent along is not added. For co-admins `skip` 10 stands inside `body`, and 3 rows join 10 to
// make 13. A verification sends the value that was shown, so true ends as false. An invitation
// flips the row itself: two in a row go from unset to true and back to false. The setting
// `linkedBusiness` has no field behind it, so 9 appears nowhere.
testSlice(businessSettingReducer, [
  [
    'a search without a hit shows nobody',
    { verifyUsers: rows(10) },
    ['VERIFY_USERS_BUSINESS', { skip: 0, isLast: true }],
    { verifyUsers: [], verifyUsersIsLastPage: true },
  ],
  [
    'the end of a list keeps its rows',
    { verifyUsers: rows(10) },
    ['VERIFY_USERS_BUSINESS', { data: rows(1, 10), skip: 10, isLast: true }],
    { verifyUsers: rows(10), verifyUsersIsLastPage: true },
  ],
  [
    'companies and other businesses have a list each',
    { verifyCompanies: rows(2) },
    ['VERIFY_BUSINESS_BUSINESS', { data: rows(1), skip: 0, type: 2, isLast: false }],
    { verifyCompanies: rows(2), verifyBusiness: rows(1) },
  ],
  [
    'so have members and co-admins to invite, whose pages the request names',
    { inviteUsers: rows(2), inviteCoAdminUsers: rows(10) },
    [
      'INVITE_USERS_LIST_BUSINESS',
      { data: rows(3, 10), body: { isVerified: true, skip: 10 }, isLast: false },
    ],
    { inviteUsers: rows(2), inviteCoAdminUsers: rows(13), inviteUsersIsLastPage: false },
  ],
  [
    'a verification turns what the screen showed',
    { verifyBusiness: [{ _id: 'b', verified: true }], verifyUsers: [{ _id: 'u', verifiedUser: false }] },
    [
      ['VERIFY_BUSINESS_FOR_BUSINESS', { _id: 'b', verified: true }],
      ['VERIFY_USER_FOR_BUSINESS', { _id: 'u', verifiedUser: false }],
    ],
    { verifyBusiness: [{ verified: false }], verifyUsers: [{ verifiedUser: true }] },
  ],
  [
    'a second invitation takes the first back',
    { inviteUsers: [{ _id: 'u' }], inviteCoAdminUsers: [{ _id: 'u' }] },
    [
      ['BUSINESS_MEMBER_ADD', { userId: 'u' }],
      ['BUSINESS_COADMIN_INVITE', { userId: 'u' }],
      ['BUSINESS_COADMIN_INVITE', { userId: 'u' }],
    ],
    { inviteUsers: [{ inviteStatus: true }], inviteCoAdminUsers: [{ coAdminStatus: false }] },
  ],
  [
    'settings come from the server and from the admin',
    {},
    [
      [
        'BUSINESS_SETTING_STATUS_UPDATE',
        { settingData: { privacyType: 3, feedType: 2, defaultPayamentGateway: 1, isLinkedGroup: false } },
      ],
      ['BUSINESS_SETTINGS_VALUE_UPDATE', { key: 'postPermissionType', value: 5 }],
      ['BUSINESS_SETTINGS_VALUE_UPDATE', { key: 'linkedBusiness', value: 9 }],
    ],
    { businessJoinType: 3, feedType: 5, portalType: 1, isLinkedGroup: false },
  ],
  [
    'another business starts anew',
    { feedType: 5, verifyUsers: rows(1), mediaVideoList: rows(1) },
    ['GET_BUSINESS_DETAILS', 'b'],
    { selectedBusinessId: 'b', feedType: 1, verifyUsers: [], mediaVideoList: [] },
  ],
])
