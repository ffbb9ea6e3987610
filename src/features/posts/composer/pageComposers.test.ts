import type { ParamsOf } from '../../../navigation/RouteParams'
import type { AnyPage } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { put } from '../../../store/actions'
import type { AppAction } from '../../../store/Payloads'
import { currentNotices } from '../../../utils/notices'
import { type ComposerPage, writeOnPage } from './pageComposers'

let mockAnswer: object = { result: 0, resultResponse: null }
jest.mock('../../../network/networkManager', () => ({ networkWithHeader: async () => mockAnswer }))

const { store } = AppStore()
AppSingleToken._id = 'me'

const hold: Record<ComposerPage, (page: AnyPage) => AppAction> = {
  group: page => put('GROUP_DETAIL', { response: page }),
  business: page => put('SELECTED_BUSINESS_DETAILS', page),
  parish: page => put('PARISH_DETAIL_VIEW', { parish: page }),
}

/** What the composer of the open page gets; nothing when the user may not write there. */
const press = (
  kind: ComposerPage,
  page: Partial<AnyPage>,
  edition: ParamsOf<'LandingPage'> = {},
  elsewhere?: 'NewsPost',
) => {
  const navigate = jest.fn()
  store.dispatch(hold[kind]({ _id: 'p', ...page }))
  store.dispatch(writeOnPage(kind, edition, navigate, elsewhere))
  return navigate.mock.calls[0]
}

const closed = { privacyType: 2 }
test.each<[string, ComposerPage, Partial<AnyPage>, boolean, ParamsOf<'LandingPage'>?]>([
  ['everyone', 'group', { feedType: 1 }, true],
  ['verified users, verified', 'group', { feedType: 2, verifyStatus: 1 }, true],
  ['verified users, not verified', 'group', { feedType: 2 }, false],
  ['administrators, another', 'group', { feedType: 3 }, false],
  ['administrators, one of them', 'group', { feedType: 3, isGroupAdmin: true }, true],
  ['administrators, a co-administrator', 'business', { ...closed, feedType: 3, coAdminStatus: 2 }, true],
  ['administrators, the maker', 'group', { ...closed, feedType: 3, groupCreatedById: 'me' }, true],
  ['a closed group, a stranger', 'group', { ...closed, feedType: 1 }, false],
  ['a closed group, a member', 'group', { ...closed, feedType: 1, groupMemberStatus: true }, true],
  ['everyone', 'business', { feedType: 1 }, true],
  ['a closed business, a stranger', 'business', { ...closed, feedType: 1 }, false],
  ['everyone', 'parish', { newsFeedSetting: 3 }, true],
  ['verified users, verified', 'parish', { newsFeedSetting: 4, verifyStatus: 1 }, true],
  ['verified users, not verified', 'parish', { newsFeedSetting: 4 }, false],
  ['verified users, an administrator', 'parish', { newsFeedSetting: 4, admins: ['me'] }, true],
  ['verified users, the parish itself', 'parish', { newsFeedSetting: 4 }, true, { isParishLogin: true }],
  ['administrators, one of them', 'parish', { newsFeedSetting: 5, admins: ['me'] }, true],
  ['administrators, another', 'parish', { newsFeedSetting: 5 }, false],
])('who may write: %s (%s)', (_who, kind, page, may, ...[edition]) => {
  expect(!!press(kind, page, edition)).toBe(may)
  if (!may) expect(currentNotices().toast).toBe("You don't have access rights to post.")
})

test('the composer of the page opens with it', () => {
  const group = { feedType: 1, groupName: 'Choir', groupImage: 'http://x/y.png', adminStatus: 2 }
  const image = { uri: 'http://x/y.png' }
  expect(press('group', group)).toEqual([
    'NewsPostGroup',
    expect.objectContaining({ id: 'p', isPagePost: true, entityName: 'Choir', entityProfilePic: image }),
  ])
  const another = { id: 'q' }
  expect(press('group', group, another)).toBeUndefined()
  // Inside the composer the right was checked already.
  expect(press('group', { feedType: 3 }, {}, 'NewsPost')[0]).toBe('NewsPost')
})

test('who comes back from another page may write as before', async () => {
  const navigate = jest.fn()
  store.dispatch(hold.group({ _id: 'another', feedType: 3 }))
  mockAnswer = { result: 1, resultResponse: { code: 200, response: { _id: 'p', feedType: 1 } } }
  await store.dispatch(writeOnPage('group', { id: 'p' }, navigate))
  expect(navigate).toHaveBeenCalledWith('NewsPostGroup', expect.objectContaining({ id: 'p' }))
})
