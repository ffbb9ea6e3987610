import { coordinates } from '../../device/position'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Answer, quietly, request, silent } from '../../network/request'
import type { GroupRecord } from '../../records/GroupRecord'
import type { PageCategory } from '../../records/PageRecord'
import { endsSession } from '../../session/endSession'
import { type AppThunk, creators, put } from '../../store/actions'
import type { ReplyPage } from '../../store/Payloads'

declare module '../../store/Payloads' {
  interface Payloads {
    GET_GROUP_NEAR_BY_LIST: ReplyPage<GroupRecord>
    GET_GROUP_NEAR_BY_FILTERED_LIST: ReplyPage<GroupRecord>
    GET_GROUP_RECOMMENDED_LIST: ReplyPage<GroupRecord>
    GET_GROUP_RECOMMENDED_FILTERED_LIST: ReplyPage<GroupRecord>
    GET_GROUP_INVITED_LIST: ReplyPage<GroupRecord>
    /** Whether the list ended with its first page. */
    IS_GROUP_NEAR_BY_LIST_LAST: boolean
    IS_GROUP_RECOMMENDED_LIST_LAST: boolean
    GET_GROUP_INVITED_LIST_EMPTY: boolean
    GET_GROUP_CATEGORIES_LIST: PageCategory[]
    GROUP_CATEGORY_SELECTE: PageCategory
    GET_MY_GROUPS: { groupIManage?: GroupRecord[]; myGroup?: GroupRecord[] }
    GET_MY_GROUPS_FULL_LIST: ReplyPage<GroupRecord> & Pick<GroupListQuery, 'action'>
    /** These carry nothing. */
    IS_GROUP_RECOMMENDED_FILTERED_LIST_LAST_PAGE: undefined
    RESET_GROUP_RECOMMENDED_FILTERED_LIST_LAST_PAGE: undefined
    IS_GROUP_RECOMMENDED_CALLING_FROM_DISCOVER_PAGE: undefined
    HIDE_GROUP_RECOMMENDED_CALLING_FROM_DISCOVER_PAGE: undefined
    IS_GROUP_NEAR_BY_CALLING_FROM_DISCOVER_PAGE: undefined
    HIDE_GROUP_NEAR_BY_CALLING_FROM_DISCOVER_PAGE: undefined
    IS_MY_GROUPS_API_CALLING_FROM_MY_GROUP_PAGE: undefined
    HIDE_MY_GROUPS_API_CALLING_FROM_MY_GROUP_PAGE: undefined
    MY_GROUP_IS_LAST_PAGE: undefined
    MY_GROUP_IS_LAST_PAGE_RESET: undefined
  }
}

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadMygroup: undefined
  }
}

/** What goes into the store, by name. */
const to = creators({
  groupNearByListDispatch: 'GET_GROUP_NEAR_BY_LIST',
  groupNearByFilteredListDispatch: 'GET_GROUP_NEAR_BY_FILTERED_LIST',
  groupRecommendedListDispatch: 'GET_GROUP_RECOMMENDED_LIST',
  groupRecommendedFilteredListDispatch: 'GET_GROUP_RECOMMENDED_FILTERED_LIST',
  groupInvitedListDispatch: 'GET_GROUP_INVITED_LIST',
  groupListCategories: 'GET_GROUP_CATEGORIES_LIST',
  myGroupsDispatch: 'GET_MY_GROUPS',
  myGroupsFullDispatch: 'GET_MY_GROUPS_FULL_LIST',
  isGroupRecommendedListCallingFromDiscoverpage: 'IS_GROUP_RECOMMENDED_CALLING_FROM_DISCOVER_PAGE',
  hideGroupRecommendedListCallingFromDiscoverpage: 'HIDE_GROUP_RECOMMENDED_CALLING_FROM_DISCOVER_PAGE',
  isGroupNearByListCallingFromDiscoverpage: 'IS_GROUP_NEAR_BY_CALLING_FROM_DISCOVER_PAGE',
  hideGroupNearByListCallingFromDiscoverpage: 'HIDE_GROUP_NEAR_BY_CALLING_FROM_DISCOVER_PAGE',
  isMyGroupApiCallingFromMyGroupPage: 'IS_MY_GROUPS_API_CALLING_FROM_MY_GROUP_PAGE',
  hideMyGroupApiCallingFromMyGroupPage: 'HIDE_MY_GROUPS_API_CALLING_FROM_MY_GROUP_PAGE',
  myGroupIsLastPageReset: 'MY_GROUP_IS_LAST_PAGE_RESET',
  resetGroupCategroyGroupListFilter: 'RESET_GROUP_RECOMMENDED_FILTERED_LIST_LAST_PAGE',
  groupCategorySelectDispatch: 'GROUP_CATEGORY_SELECTE',
})

export interface GroupListQuery {
  skip: number
  limit: number
  coordinates: string
  isSort?: boolean
  searchKey?: string
  category?: string
  action?: 'groupimanage' | 'mygroups'
}

const noRows = { data: [], totalRecord: 0 }

/** Lists of groups. Two of them tell the discovery screen that they have ended, however they did. */
const groupList =
  (
    endpoint: ApiKey,
    store: (page: ReplyPage<GroupRecord>) => ReturnType<typeof put>,
    end: (isFirst: boolean) => ReturnType<typeof put>,
    hide?: () => ReturnType<typeof put>,
  ) =>
  (body: GroupListQuery): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(
      request(endpoint, {
        body,
        // All categories share a place in the store.
        latest: `${endpoint} ${body.category ? 'of a category' : ''}`,
        ok: ({ response }) => store({ response, skip: body.skip }),
        // A first page without rows must not leave those of another category.
        end: () => [...(body.skip ? [] : [store({ response: noRows, skip: 0 })]), end(!body.skip)],
        expired: endpoint === 'inviteGroupList' ? endsSession : undefined,
        lost: quietly,
      }),
    )
    if (hide) dispatch(hide())
    return answer
  }

const filteredEnd = () => put('IS_GROUP_RECOMMENDED_FILTERED_LIST_LAST_PAGE')
export const getGroupNearByList = groupList(
  'nearByGroupList',
  to.groupNearByListDispatch,
  isFirst => put('IS_GROUP_NEAR_BY_LIST_LAST', isFirst),
  to.hideGroupNearByListCallingFromDiscoverpage,
)
export const getGroupNearByFilteredList = groupList(
  'nearByGroupList',
  to.groupNearByFilteredListDispatch,
  filteredEnd,
)
export const getGroupRecommendedList = groupList(
  'recommendGroupList',
  to.groupRecommendedListDispatch,
  isFirst => put('IS_GROUP_RECOMMENDED_LIST_LAST', isFirst),
  to.hideGroupRecommendedListCallingFromDiscoverpage,
)
export const getGroupRecommendedCategoryFilteredList = groupList(
  'recommendGroupList',
  to.groupRecommendedFilteredListDispatch,
  filteredEnd,
)
export const getGroupInvitedList = groupList('inviteGroupList', to.groupInvitedListDispatch, isFirst =>
  put('GET_GROUP_INVITED_LIST_EMPTY', isFirst),
)

export const getGroupCategoryList = () =>
  request('groupCategoryList', {
    ...silent,
    via: 'get',
    ok: ({ response }) => to.groupListCategories(response),
  })

/** The groups that the user manages, and those that he belongs to. */
export const getMyGroups = (): AppThunk<Promise<Answer>> => async dispatch => {
  const answer = await dispatch(
    request('myGroups', {
      ...silent,
      body: { coordinates: coordinates() },
      latest: 'my groups',
      ok: ({ response }) => to.myGroupsDispatch(response),
      end: () => [to.myGroupsDispatch({ groupIManage: [], myGroup: [] }), put('MY_GROUP_IS_LAST_PAGE')],
    }),
  )
  dispatch(to.hideMyGroupApiCallingFromMyGroupPage())
  return answer
}

export const getMyGroupsFullList = (body: GroupListQuery) =>
  request('myGroups', {
    body,
    latest: `my groups ${body.action}`,
    ok: ({ response }) => to.myGroupsFullDispatch({ response, action: body.action, skip: body.skip }),
    end: () => [
      ...(body.skip ? [] : [to.myGroupsFullDispatch({ response: noRows, action: body.action, skip: 0 })]),
      put('MY_GROUP_IS_LAST_PAGE'),
    ],
    lost: quietly,
  })

/** Chooses the category whose groups are listed; nothing clears it. */
export const groupCategorySelect = (category?: PageCategory | null) => {
  const { category_name, category_slug, categoryImage } = category ?? {}
  return to.groupCategorySelectDispatch({ category_name, category_slug, categoryImage })
}
