import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Answer, type Handler, quietly, request, silent, toastMessage } from '../../network/request'
import type { GroupRecord } from '../../records/GroupRecord'
import { endsSession } from '../../session/endSession'
import { type AppThunk, creators, put } from '../../store/actions'
import type { Reaction } from '../../store/reactions'
import { sendReaction } from '../../store/sendReaction'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { coordinates } from '../../utils/device/position'
import { toast } from '../../utils/notices'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** The open group has changed; with a value when its settings form has saved it. */
    reloadgroupDetail: { type: 'settings'; value: number } | undefined
    reloadMygroup: undefined
    reloadGroupMoreList: undefined
    reloadGroupVideoList: undefined
    reloadBusinessVideoList: undefined
    reloadParishVideoList: undefined
    reloadLinkGroup: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    GROUP_SELECTED: { group_id: string; group_name?: string }
    GROUP_LEAVED: { id: string }
    GROUP_LEAVED_IN_SEARCH_REDUCER: { id: string }
    SELECTED_GROUP_JOIN_OR_LEAVE: { id: string; action: boolean }
    GROUP_SETTINGS_VALUE_UPDATE: { key: string; value: unknown }
  }
}

/** What goes into the store, by name. */
export const groupDispatches = creators({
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

  groupSelection: 'GROUP_SELECTED',
  groupDetailDispatch: 'GROUP_DETAIL',
  getGroupFeedListTotalRecordDispatch: 'GET_GROUP_FEED_LIST_TOTAL_RECORD',
  groupFeeds: 'GROUP_FEEDS',
  likePostDispatch: 'GROUP_POST_LIKE',
  discoveryJoinGroupDispatch: 'DISCOVERY_JOIN_GROUP',
  selectedGroupJoinOrLeaveDispatch: 'SELECTED_GROUP_JOIN_OR_LEAVE',
  groupLeaveDispatch: 'GROUP_LEAVED',
  groupLeaveInSearchReducerDispatch: 'GROUP_LEAVED_IN_SEARCH_REDUCER',
  groupCategorySelectDispatch: 'GROUP_CATEGORY_SELECTE',
  groupMemberDispatch: 'GROUP_MEMBER_LIST',
  groupConnectedGroups: 'GROUP_MEMBER_GROUP_LIST',
  groupConnectedBusinesses: 'GROUP_MEMBER_BUSINESS_LIST',
  groupConnectedCompanies: 'GROUP_MEMBER_COMPANY_LIST',

  createGroupDispatch: 'CREATE_GROUP',
  groupEditDispatch: 'GROUP_SETTING_EDIT',
  groupDataUpdateEditDispatch: 'GROUP_DATA_UPDATE_IN_EDIT',
  groupSettingStatusDispatch: 'GROUP_SETTING_STATUS_UPDATE',
  groupSettingDispatch: 'GROUP_SETTING_UPDATE',
  groupSettingUpdateDispatch: 'GROUP_SETTINGS_VALUE_UPDATE',
  groupSettingWePayDispatch: 'GROUP_SETTING_WEPAY_UPDATE',
  groupMemberVerifyDispatch: 'GROUP_MEMBER_VERIFY',
  verifyUnverifyMemberDispatch: 'VERIFY_UNVERIFY_MEMBER',
  groupMemberInviteDispatch: 'GROUP_MEMBER_INVITE',
  groupMemberAddDispatch: 'GROUP_MEMBER_ADD',
  groupListLinkDispatch: 'GROUP_LIST_LINK',
  groupRecommdedDispatch: 'GROUP_RECOMMDED_GROUP',
  groupSubGroupDispatch: 'GROUP_SUB_GROUP',
  entityMemberListDispatch: 'GROUP_ENTITY_MEMBERLIST',

  videoCategoryList: 'VIDEO_CATEGORY_LIST',
  videoListDispatch: 'VIDEO_LIST',
  groupMoreCategoryListDispatch: 'GROUP_MORE_CATEGORY_LIST',
})
const to = groupDispatches
export const { groupSelection } = groupDispatches

export interface GroupListQuery {
  skip: number
  limit: number
  coordinates: string
  isSort?: boolean
  searchKey?: string
  category?: string
  action?: 'groupimanage' | 'mygroups'
}

const { emit } = AppEventBus
const noRows = { data: [], totalRecord: 0 }

/** Lists of groups. Two of them tell the discovery screen that they have ended, however they did. */
const groupList =
  (
    endpoint: ApiKey,
    store: (page: { response: any; skip: number }) => ReturnType<typeof put>,
    end: (isFirst: boolean) => ReturnType<typeof put>,
    hide?: () => ReturnType<typeof put>,
  ) =>
  (body: GroupListQuery): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(
      request(endpoint, {
        body,
        latest: `${endpoint} ${body.category ?? ''}`,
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

export const groupDetail = (body: { id: string }) =>
  request('groupDetail', { ...silent, body, latest: true, ok: reply => to.groupDetailDispatch(reply) })

interface Page {
  skip: number
  limit: number
}
/** A page of the open group's feed. One that comes when another group is open is dropped. */
export const getGroupFeeds = (body: Page & { id: string }) =>
  request('groupFeeds', {
    body,
    latest: true,
    ok: (feedData, _dispatch, getState) =>
      getState().GroupReducer.group_id === body.id
        ? [
            to.getGroupFeedListTotalRecordDispatch(feedData.response.totalRecord),
            to.groupFeeds({ feedData, skip: body.skip, limit: body.limit }),
          ]
        : undefined,
  })

export const GroupPostlikePost = (body: Reaction, shown: ServerRecord) =>
  sendReaction('GROUP_POST_LIKE', body, shown, request('saveLike', { body, loader: 'none' }))

const busyWith = (id: string) => (action: boolean) => to.selectedGroupJoinOrLeaveDispatch({ id, action })

/** Joins a group, or asks to where somebody must approve it (`joinType` 3). */
export const discoveryJoinGroup = (body: { id: string; joinType?: number }) =>
  request('joinGroup', {
    body,
    busy: busyWith(body.id),
    expired: endsSession,
    ok: ({ response }) => {
      toast(body.joinType === 3 ? Strings.YourReqToApprovel : Strings.YouHaveSuccessfullyJoinGroup)
      emit('reloadgroupDetail')
      emit('reloadMygroup')
      return to.discoveryJoinGroupDispatch(response)
    },
  })

export const groupLeaveApi = (body: { id: string; joinType?: number }) =>
  request('leaveGroup', {
    method: 'DELETE',
    body,
    busy: busyWith(body.id),
    ok: () => {
      toast(Strings.YouSuccessfullyLeft)
      emit('reloadMygroup')
      emit('reloadgroupDetail')
      return [to.groupLeaveDispatch({ id: body.id }), to.groupLeaveInSearchReducerDispatch({ id: body.id })]
    },
  })

/** Chooses the category whose groups are listed; nothing clears it. */
export const groupCategorySelect = (category?: ServerRecord | null) => {
  const { category_name, category_slug, categoryImage } = category ?? {}
  return to.groupCategorySelectDispatch({ category_name, category_slug, categoryImage })
}

type ListBody = Page & ServerRecord
export const getGroupMember = (body: ListBody) => {
  const rows = (groupResponse: ServerRecord[]) =>
    to.groupMemberDispatch({ groupResponse, skip: body.skip, limit: body.limit })
  return request('groupMemberList', {
    body,
    latest: true,
    ok: ({ response }) => rows(response.data),
    end: () => rows([]),
    refused: () => rows([]),
    lost: quietly,
  })
}
export const getConnectedGroups = (body: ListBody) =>
  request('connectedGroupsByGroup', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) =>
      to.groupConnectedGroups({ groupResponse: response.data, skip: body.skip, limit: body.limit }),
  })
export const getConnectedBusiness = (body: ListBody) => {
  const store = body.businessType === 1 ? to.groupConnectedCompanies : to.groupConnectedBusinesses
  return request('connectedBusinessByGroup', {
    ...silent,
    body,
    latest: `connectedBusinessByGroup ${body.businessType}`,
    ok: ({ response }) =>
      body.businessType
        ? store({ businessResponse: response.data, skip: body.skip, limit: body.limit })
        : undefined,
  })
}

const told: Handler = ({ msg }) => toast(msg)
const goBack = () => NavigationService.back()
/** What follows a success, by the kind of change. */
const afterwards = {
  addEndorsed: () => emit('reloadgroupDetail'),
  addCategory: () => {
    emit('reloadGroupMoreList')
    emit('reloadGroupVideoList')
    goBack()
  },
  editCategory: (...reply) => {
    told(...reply)
    emit('reloadGroupVideoList')
    emit('reloadBusinessVideoList')
    emit('reloadParishVideoList')
  },
  editCategoryInBackground: (...reply) => {
    told(...reply)
    emit('reloadGroupVideoList')
  },
  addMedia: (...reply) => {
    told(...reply)
    emit('reloadGroupVideoList')
    goBack()
  },
  deleteVideo: (...reply) => {
    told(...reply)
    emit('reloadGroupVideoList')
  },
  deleteMoreCategory: (...reply) => {
    told(...reply)
    emit('reloadGroupMoreList')
  },
} satisfies Record<string, Handler>
export type GroupPostKind = keyof typeof afterwards

/** Sends a change of a group or of its media; `kind` names what follows. */
export const groupPostCommonApi = (endpoint: ApiKey, body: ServerRecord, kind: GroupPostKind) =>
  request(endpoint, { body, ok: afterwards[kind] })

/** Saves the form of a new or an edited group. The caller learns of a failure by the promise. */
const savedGroup = (
  endpoint: 'createGroup' | 'editGroup',
  store: (group: GroupRecord) => ReturnType<typeof put>,
) => {
  return (body: ServerRecord) =>
    request(endpoint, {
      method: endpoint === 'editGroup' ? 'PUT' : 'POST',
      body,
      ok: ({ response }) => {
        emit('reloadMygroup')
        emit('reloadgroupDetail', { type: 'settings', value: 2 })
        return store(response)
      },
    })
}
export const createGroup = savedGroup('createGroup', to.createGroupDispatch)
export const editGroupSetting = savedGroup('editGroup', to.groupEditDispatch)
export const setGroupDataInEdit = (group: GroupRecord) => to.groupDataUpdateEditDispatch(group)

export const groupSettingStatusUpdate = (body: { id: string }) =>
  request('getGroupSetting', {
    body,
    latest: true,
    ok: ({ response }) => to.groupSettingStatusDispatch(response),
    lost: quietly,
  })

export interface GroupSettingChange {
  id: string
  type: string
  action:
    | 'groupPrivacyType'
    | 'groupDisplayType'
    | 'newsFeedType'
    | 'defaultPayamentGateway'
    | 'linkedGroups'
    | 'eventSetting'
}
/** Saves one setting. The caller puts its old value back when the promise tells a failure. */
export const groupSettingUpdate = (body: GroupSettingChange) =>
  request('updateGroupSetting', {
    body,
    ok: ({ response }) => {
      emit('reloadgroupDetail')
      toast(Strings.SettingsSvedSuccessfully)
      return to.groupSettingDispatch(response)
    },
  })
export const updateGroupSettings = (key: string, value: unknown) =>
  to.groupSettingUpdateDispatch({ key, value })

const notSaved = 'Giving preferences could not be saved. Please try again after later.'
export const saveWePayTerms = (body: ServerRecord) =>
  request('acceptWePayTerms', {
    body,
    ok: ({ response }) => {
      toast('Giving preferences saved successfully.')
      return to.groupSettingWePayDispatch(response)
    },
    lost: () => toast(notSaved),
  })

/** A list that a refused request empties. */
const adminList =
  (
    endpoint: ApiKey,
    store: (page: Page & { response: ServerRecord[] }) => ReturnType<typeof put>,
    rowsOf: 'data' | 'nearby',
    tell: Handler = toastMessage,
  ) =>
  (body: ListBody) => {
    const rows = (response: ServerRecord[]) => store({ response, skip: body.skip, limit: body.limit })
    return request(endpoint, {
      body,
      latest: endpoint,
      ok: ({ response }) => rows(response[rowsOf]),
      end: () => rows([]),
      refused: (...reply) => {
        tell(...reply)
        return rows([])
      },
      lost: quietly,
    })
  }
const tellVerified: Handler = ({ msg }) => toast(msg === 'No Data Found.' ? Strings.No_members_Verified : msg)

/** The members, groups or businesses of a group, with the mark that the group has verified them. */
export const verifyGroupMember = (endpoint: ApiKey, body: ListBody) =>
  adminList(endpoint, to.groupMemberVerifyDispatch, 'data', tellVerified)(body)
export const groupInviteMember = adminList('userListForInviteGroup', to.groupMemberInviteDispatch, 'nearby')
export const groupListForLinkGroups = adminList('groupListForLinkGroup', to.groupListLinkDispatch, 'nearby')

const names: Record<string, string> = { User: 'name', Group: 'groupName', Business: 'businessName' }
export const verifyUnverifyMember = (
  body: { id: string; action: boolean; model: string; groupId?: string; businessId?: string },
  item: ServerRecord,
) =>
  request('verifyUnverifyGroupBusinessForGroup', {
    body,
    ok: () => {
      const done = body.action ? Strings.verified : Strings.unverified
      toast(`${Strings.uHave} ${done} ${item[names[body.model] ?? 'businessName']}.`)
      return to.verifyUnverifyMemberDispatch(item)
    },
  })

export const groupMemberAdd = (body: { id: string; userArray: string[]; inviteStatus: boolean }) =>
  request('addGroupMember', {
    body,
    ok: ({ response }) => {
      toast(body.inviteStatus ? Strings.Invitedsuccessfully : Strings.UninvitedSuccessfully)
      return to.groupMemberAddDispatch({ response, userId: body.userArray[0] })
    },
  })

export const grouplink = (
  body: { groupId: string; id: string; linkedType: 1 | 2 },
  { groupName }: GroupRecord,
  linkedType: 1 | 2,
) =>
  request('linkGroup', {
    body,
    ok: () => {
      const as = linkedType === 1 ? `${Strings.recommended} ` : Strings.sub
      toast(`${Strings.YouhavesuccessfullyLinked} "${groupName}" ${Strings.AsA} ${as}group.`)
      emit('reloadLinkGroup')
    },
  })

/** The groups linked to a group: those that it recommends, or those below it. */
export const groupCommonApiForList = (
  endpoint: ApiKey,
  body: ListBody,
  kind: 'RecommdedGroup' | 'SubGroup',
) => {
  const { skip, limit } = body
  const rows = (response: ServerRecord = {}) =>
    kind === 'RecommdedGroup'
      ? to.groupRecommdedDispatch({ recommdedList: response.recommend ?? [], skip, limit })
      : to.groupSubGroupDispatch({ subGroupList: response.subGroups ?? [], skip, limit })
  return request(endpoint, {
    body,
    latest: `${endpoint} ${kind}`,
    ok: ({ response }) => rows(response),
    end: () => rows(),
  })
}

/** The members of a group. The server refuses with 417 when there are none. */
export const groupEntityMemberList = (body: { id: string; entity: 'group' }) =>
  request('entityMemberList', {
    ...silent,
    body,
    latest: 'members of a group',
    ok: ({ response }) => to.entityMemberListDispatch(response.data),
    refused: ({ code }) => (code === 417 ? to.entityMemberListDispatch([]) : undefined),
  })
