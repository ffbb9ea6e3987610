/*
 * These tests send action steps through GroupReducer with `after` and compare parts of the
 * resulting state. The first fills an open group and then selects a group again, to separate what
 * each selection empties from what it keeps. The table in the middle covers paging, end flags and
 * a deleted post. The last one follows the status of a group through a join or leave, both while
 * the request runs and after its answer.
 */
import { after, rows, type Step, testSlice } from '../../testing/sliceCases'
import { GroupReducer } from './GroupReducer'

const select = (group_id: string): Step => ['GROUP_SELECTED', { group_id, group_name: '' }]

it('shows nothing of the last group after another has been selected', () => {
  // The selection has to come first, because it empties the page that the following steps fill.
  // The text '2' must end as the number 2, and three posts against a limit of 10 mark the last
  // page.
  const open = after(
    GroupReducer,
    {},
    select('1'),
    ['GROUP_DETAIL', { response: { _id: '1', defaultPayamentGateway: '2', groupMember: rows(2) } }],
    ['GROUP_FEEDS', { feedData: { response: { data: rows(3) } }, skip: 0, limit: 10 }],
    ['GROUP_MEMBER_VERIFY', { response: rows(4), skip: 0, limit: 10 }],
    ['GROUP_SETTINGS_VALUE_UPDATE', { key: 'groupJoinType', value: 3 }],
  )
  expect(open).toMatchObject({
    groupData: { _id: '1' },
    portalType: 2,
    groupMember: rows(2),
    feeds: rows(3),
    isLastGroupFeedsPage: true,
    verifyMemberList: rows(4),
    privacyType: 3,
  })
  const empty = { groupData: null, feeds: [], groupMember: [], groupDetailsFetched: false }
  // The same id again empties the page but keeps what lies around the group, here the four members
  // to verify.
  expect(after(GroupReducer, open, select('1'))).toMatchObject({ ...empty, verifyMemberList: rows(4) })
  // Another id resets both parts, so portalType and privacyType return to their starting values 0
  // and 1.
  expect(after(GroupReducer, open, select('2'))).toMatchObject({
    ...empty,
    group_id: '2',
    verifyMemberList: [],
    portalType: 0,
    privacyType: 1,
  })
})

testSlice(GroupReducer, [
  [
    'a later page of the feed is appended',
    { feeds: rows(10), isLastGroupFeedsPage: true },
    ['GROUP_FEEDS', { feedData: { response: { data: rows(10, 10) } }, skip: 10, limit: 10 }],
    { feeds: rows(20), isLastGroupFeedsPage: false },
  ],
  [
    'groups that the user manages come a page at a time',
    { groupIManage: rows(10), myGroups: rows(1) },
    ['GET_MY_GROUPS_FULL_LIST', { response: { data: rows(4, 10) }, action: 'groupimanage', skip: 10 }],
    { groupIManage: rows(14), myGroups: rows(1), isLastMyGroupsPage: true },
  ],
  [
    'a combined list clears the flag of the other one',
    { nearData: rows(2), isGroupNearByLast: true },
    ['GET_GROUP_SINGLE_LIST', { response: { data: rows(3) }, action: 'recommend', skip: 0 }],
    { recommendedData: rows(3), isGroupRecommendedLast: true, nearData: rows(2), isGroupNearByLast: false },
  ],
  [
    'rows after a refresh mean that there may be more',
    { isRecommendedDataLast: true },
    ['GET_GROUP_RECOMMENDED_LIST', { response: { data: rows(10), totalRecord: 30 }, skip: 0 }],
    { recommendedData: rows(10), totalRecord: 30, isRecommendedDataLast: false },
  ],
  [
    'the end of a list keeps its rows',
    { recommendedData: rows(10) },
    ['IS_GROUP_RECOMMENDED_LIST_LAST', false],
    { recommendedData: rows(10), isRecommendedDataLast: true },
  ],
  [
    'an empty first page empties it',
    { recommendedData: rows(10) },
    ['IS_GROUP_RECOMMENDED_LIST_LAST', true],
    { recommendedData: [], isRecommendedDataLast: true },
  ],
  [
    'a deleted post leaves the feed',
    { feeds: [{ _id: 'a', postGroupId: '1' }, { _id: '1' }, { _id: 'b' }] },
    ['DELETE_POST', '1'],
    { feeds: [{ _id: 'b' }] },
  ],
])

const joined: Step = ['DISCOVERY_JOIN_GROUP', { data: { groupId: '1' } }]
const left: Step = ['GROUP_LEAVED', { id: '1' }]
const mark = (action: boolean): Step => ['SELECTED_GROUP_JOIN_OR_LEAVE', { id: '1', action }]

// `during` is the status while the request runs, `end` the one after its answer; an empty list of
// steps stands for a request that failed. A join waiting for approval goes 0, 2, back to 0, then
// 1.
it.each<[string, { privacyType: number; groupJoinStatus: number }, Step[], during: number, end: number]>([
  ['a join', { privacyType: 1, groupJoinStatus: 0 }, [joined], 2, 2],
  ['a failed join', { privacyType: 1, groupJoinStatus: 0 }, [], 2, 0],
  ['a join that waits for approval', { privacyType: 3, groupJoinStatus: 0 }, [joined], 2, 1],
  ['a leave', { privacyType: 1, groupJoinStatus: 2 }, [left], 0, 0],
  ['a pending request that could not be withdrawn', { privacyType: 3, groupJoinStatus: 1 }, [], 1, 1],
  ['a group by invitation', { privacyType: 2, groupJoinStatus: 0 }, [joined], 0, 0],
])('shows the status of a group: %s', (_name, group, answer, during, end) => {
  const running = after(GroupReducer, { nearData: [{ _id: '1', ...group }, { _id: '2' }] }, mark(true))
  // The closing mark goes before the answer because it turns the status over once more. After a
  // successful join the other order would turn the final 2 back into 0.
  const answered = after(GroupReducer, running, mark(false), ...answer)
  expect(running).toMatchObject({
    selectedGroupJoinOrLeave: ['1'],
    nearData: [{ groupJoinStatus: during }, { _id: '2' }],
  })
  expect(answered).toMatchObject({
    selectedGroupJoinOrLeave: [],
    nearData: [{ groupJoinStatus: end }, { _id: '2' }],
  })
})
