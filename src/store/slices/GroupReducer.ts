/*
 * Holds the state of everything about groups: the open group's page, the settings and lists around
 * it, and the lists in which groups are found or managed. The state is put together from these
 * three parts because selecting a group resets the first, resets the second only for another id,
 * and leaves the third alone. Cases are mostly built from the helpers that `slice` hands over,
 * which take rows and values out of the payload by path. A join or leave is marked at its start
 * and at its end, and the answer that follows sets the final status.
 */
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { PageCategory } from '../../records/PageRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { plus } from '../moves/fields'
import { postCases } from '../moves/postCases'
import { withKind } from '../moves/reactions'
import { joinedStatus } from '../moves/statuses'
import type { PayloadOf } from '../Payloads'
import { type Case, firstPage, lastPageBy, noRecord, noRows, slice } from '../slice'

/**
 * Merges these action types into the shared Payloads interface, so that PayloadOf and the cases
 * below can be typed by action name. It adds types only and leaves nothing at run time.
 */
declare module '../Payloads' {
  interface Payloads {
    /**
     * All three fields are needed: the rows go to initData, while skip and limit tell a first page
     * from a later one and show whether the list has ended.
     */
    USER_LIST: { userResponse: UserRecord[]; skip: number; limit: number }
    /**
     * Replaces businessList as a whole, without paging. COMPANY_LIST uses the same payload key but
     * fills companyList, so the action type alone tells the two apart.
     */
    BUSINESS_LIST: { businessResponse: BusinessRecord[] }
    COMPANY_LIST: { businessResponse: BusinessRecord[] }
    GROUP_MORE_CATEGORY: object
    /**
     * The id may be a number or a text, so the case compares both sides as text. The payload does
     * not say which status is wanted: each action turns likeStatus over and moves the count by
     * one. Without emojiType the emojiArray stays as it is.
     */
    GROUP_FEED_LIKE: { feedId: string | number; emojiType?: number }
    /** A post's id. */
    GROUP_POST_DISLIKE: string
    /**
     * `action` chooses the list that takes the rows. Both end flags are cleared first, so
     * afterwards at most the flag of the chosen list is true.
     */
    GET_GROUP_SINGLE_LIST: ReplyPage<GroupRecord> & { action: 'recommend' | 'nearby' }
    /**
     * Empties the rows of the named list only; its totals and end flags keep their values.
     */
    GROUP_LIST_DATA_CLEAR: { action: 'recommend' | 'nearby' }
  }
}

/** Kept for the names alone: nothing reads them. */
const unread = {
  page: {
    linkedGroups: false,
    badge: 0,
    groupMember: noRows as UserRecord[],
    groupDetailsFetched: false,
    getGroupFeedLisTotalRecord: 0,
    isLastPageGroupList: false,
    /** For businesses and companies alike. */
    isLastPageBusinessList: false,
  },
  around: {
    portalType: 0,
    privacyType: 1,
    displayType: undefined as number | undefined,
    feedType: undefined as number | undefined,
    isLinkedGroup: undefined as boolean | undefined,
    eventSetting: undefined as number | undefined,
    editGroup: noRecord as GroupRecord | null,
    isLastPageUserList: false,
    businessList: noRows as BusinessRecord[],
    companyList: noRows as BusinessRecord[],
    isVerifyMemberListLast: false,
    islastListRecommded: false,
    islastListSubGroup: false,
    groupEntityMemberList: noRows as UserRecord[],
    videoCategoryList: noRows as object[],
    videoList: noRows as object[],
    isVideoCategoryLast: false,
    moreCategory: noRecord as object | null,
    groupMoreCategoryList: noRows as object[],
    isLastPageForMoreCategory: false,
  },
  lists: {
    categoryImage: undefined as string | undefined,
    totalRecord: 0,
    isRecommendedDataLast: false,
    isGroupRecommendedLast: false,
    totalNearByRecord: 0,
    isNearByListLast: false,
    isGroupNearByLast: false,
    isInvitedDataLast: false,
    isGroupRecommendedFilterListLast: false,
    isGroupNearByFilterListLast: false,
    isLastMyGroupsPage: false,
    isGroupRecommendedApiCallingFromDiscoverPage: false,
    isGroupNearByApiCallingFromDiscoverPage: false,
    isMyGroupCallingFromMyGrouppage: false,
  },
}

/** The page of the open group: selecting a group empties it. */
const pageOfGroup = {
  groupData: noRecord as GroupRecord | null,
  feeds: noRows as PostRecord[],
  isLastGroupFeedsPage: false,
  groupsConnected: noRows as GroupRecord[],
  businessConnected: noRows as BusinessRecord[],
  companiesConnected: noRows as BusinessRecord[],
  ...unread.page,
}

/** Settings and lists around the open group: another group must not show or change those of the last one. */
const aroundGroup = {
  initData: noRows as UserRecord[],
  verifyMemberList: noRows as UserRecord[],
  inviteMemberList: noRows as UserRecord[],
  groupLinkList: noRows as GroupRecord[],
  recommdedList: noRows as GroupRecord[],
  subGroupList: noRows as GroupRecord[],
  ...unread.around,
}

/**
 * Selecting a group does not touch these fields, so the lists are still filled when the user
 * returns from a group. A field moved from here into one of the two constants above would be
 * emptied by a selection.
 */
const lists = {
  categoryData: noRows as PageCategory[],
  category_name: undefined as string | undefined,
  category_slug: undefined as string | undefined,
  recommendedData: noRows as GroupRecord[],
  nearData: noRows as GroupRecord[],
  invites: noRows as GroupRecord[],
  groupRecommendedFilteredList: noRows as GroupRecord[],
  groupNearByFilteredList: noRows as GroupRecord[],
  groupIManage: noRows as GroupRecord[],
  myGroups: noRows as GroupRecord[],
  /** The groups that the user manages, then those that the user belongs to. */
  groupList: noRows as GroupRecord[],
  /** Ids of groups with a join or leave request on its way. */
  selectedGroupJoinOrLeave: [] as string[],
  ...unread.lists,
}

/**
 * Later spreads win over earlier ones, so a field name may occur in only one of the parts.
 * group_id starts undefined, which makes the first selection count as a change of group.
 */
const initial = {
  group_id: undefined as string | undefined,
  group_name: undefined as string | undefined,
  ...pageOfGroup,
  ...aroundGroup,
  ...lists,
}

/**
 * Derived from the values, so the casts in the constants above decide the field types. Without
 * them an empty list or a null would not tell what it may hold later.
 */
type State = typeof initial

/**
 * Translates the key of a changed setting into the field that stores it: groupJoinType with value
 * 3 sets privacyType to 3. The type checks the field names on the right, but not the keys on the
 * left.
 */
const settingFields: Record<string, keyof State> = {
  groupJoinType: 'privacyType',
  displayType: 'displayType',
  postPermissionType: 'feedType',
  portalType: 'portalType',
  groupEventAddType: 'eventSetting',
}

/**
 * The order of the spreads matters: the old state comes first, then the resets, then the new id
 * and name. The id is compared with the one still in the state. With '1' open, selecting '1' keeps
 * verifyMemberList and privacyType, while '2' empties the list and sets privacyType back to 1.
 */
const select: Case<State, PayloadOf<'GROUP_SELECTED'>> = (state, { group_id, group_name }) => ({
  ...state,
  ...pageOfGroup,
  ...(group_id === state.group_id ? {} : aroundGroup),
  group_id,
  group_name,
})

/**
 * One group can have a row in several of these lists, so join and leave patch all four to keep its
 * status alike. With privacyType 1 and status 0, the starting mark shows 2, the closing mark
 * returns to 0, and DISCOVERY_JOIN_GROUP then sets the result. If no answer follows, the old
 * status is therefore back without having been stored. `as const` keeps the names as literals
 * instead of plain strings.
 */
const discoveryLists = [
  'nearData',
  'recommendedData',
  'groupRecommendedFilteredList',
  'groupNearByFilteredList',
] as const

/** Groups that one enters by invitation only keep their status. */
const canJoin = ({ _id, privacyType }: GroupRecord, id: unknown) => _id === id && privacyType !== 2

/**
 * In the maps given to the helpers, a text is a path into the payload and a function computes the
 * value from it. The order inside `all` counts: in GET_GROUP_SINGLE_LIST the flags are cleared
 * before the page sets its own, and the reverse order would wipe the new flag.
 */
export const GroupReducer = slice(
  initial,
  ({ all, dropRows, fix, lastPage, page, patchRows, prepend, set, toggleId }) => {
    /** How the lists of the open group come: where their rows are, and which field tells that they end. */
    const paged = <Path extends string>(rows: Path, last?: keyof State) => ({
      rows,
      first: firstPage.skipBelowLimit,
      last: last && { [last]: lastPageBy.limit },
    })
    // The end of the list is read from the payload instead of being worked out from the number of
    // rows. Categories and videos share the one flag, so it tells about whichever answer came
    // last.
    const mediaPage = (list: keyof State) =>
      page(list, {
        rows: 'response',
        first: firstPage.skipBelowLimit,
        also: { isVideoCategoryLast: 'isVideoCategoryLast' },
      })
    /** A list that the payload's `action` names; another word changes nothing. */
    const byAction =
      <Payload extends { action?: string }>(
        moves: Record<string, Case<State, Payload>>,
      ): Case<State, Payload> =>
      (state, payload, action) =>
        moves[payload.action ?? '']?.(state, payload, action) ?? state

    // The shared post cases, among them DELETE_POST, are spread first, so an entry below with the
    // same action type would replace the shared one.
    return {
      ...postCases('feeds'),
      GROUP_SELECTED: select,
      GROUP_DETAIL: set({
        groupData: 'response',
        linkedGroups: 'response.isLinkedGroup',
        badge: 'response.badge',
        groupMember: 'response.groupMember',
        // '2' becomes 2. A missing response or gateway turns into the text 'undefined', which
        // parses to NaN, and `|| 0` makes that 0, so the field holds a number in every case.
        portalType: ({ response }) => Number.parseInt(String(response?.defaultPayamentGateway), 10) || 0,
        groupDetailsFetched: () => true,
      }),
      GROUP_DATA_UPDATE_IN_EDIT: set('groupData'),
      GROUP_SETTING_EDIT: set('editGroup'),
      GROUP_SETTING_STATUS_UPDATE: set({
        privacyType: 'settingData.privacyType',
        displayType: 'settingData.displayType',
        feedType: 'settingData.feedType',
        isLinkedGroup: 'settingData.isLinkedGroup',
        eventSetting: 'settingData.eventSetting',
      }),
      // The value is stored as it comes, without conversion. For a key that is not in the table
      // the same state object is returned, so nothing counts as changed.
      GROUP_SETTINGS_VALUE_UPDATE: (state, { key, value }) =>
        key in settingFields ? { ...state, [settingFields[key]]: value } : state,
      GROUP_SETTING_WEPAY_UPDATE: patchRows(
        'groupData',
        () => true,
        () => ({ acceptWepay: true }),
      ),

      GROUP_FEEDS: page('feeds', paged('feedData.response.data', 'isLastGroupFeedsPage')),
      USER_LIST: page('initData', paged('userResponse', 'isLastPageUserList')),
      GROUP_MEMBER_LIST: page('initData', paged('groupResponse', 'isLastPageUserList')),
      GROUP_MEMBER_GROUP_LIST: page('groupsConnected', paged('groupResponse', 'isLastPageGroupList')),
      GROUP_MEMBER_BUSINESS_LIST: page(
        'businessConnected',
        paged('businessResponse', 'isLastPageBusinessList'),
      ),
      GROUP_MEMBER_COMPANY_LIST: page(
        'companiesConnected',
        paged('businessResponse', 'isLastPageBusinessList'),
      ),
      GROUP_MEMBER_VERIFY: page('verifyMemberList', paged('response', 'isVerifyMemberListLast')),
      GROUP_MEMBER_INVITE: page('inviteMemberList', { rows: 'response' }),
      GROUP_LIST_LINK: page('groupLinkList', paged('response')),
      GROUP_RECOMMDED_GROUP: page('recommdedList', paged('recommdedList', 'islastListRecommded')),
      GROUP_SUB_GROUP: page('subGroupList', paged('subGroupList', 'islastListSubGroup')),
      GROUP_MORE_CATEGORY_LIST: page('groupMoreCategoryList', {
        rows: 'response',
        last: { isLastPageForMoreCategory: lastPageBy.limit },
      }),
      VIDEO_CATEGORY_LIST: mediaPage('videoCategoryList'),
      VIDEO_LIST: mediaPage('videoList'),

      GET_GROUP_FEED_LIST_TOTAL_RECORD: set('getGroupFeedLisTotalRecord'),
      BUSINESS_LIST: set({ businessList: 'businessResponse' }),
      COMPANY_LIST: set({ companyList: 'businessResponse' }),
      GROUP_MORE_CATEGORY: set('moreCategory'),
      GROUP_MORE_CATEGORY_LIST_RESET: set('groupMoreCategoryList'),
      GROUP_ENTITY_MEMBERLIST: set('groupEntityMemberList'),

      VERIFY_UNVERIFY_MEMBER: patchRows('verifyMemberList', '_id', ({ verified }) => ({
        verified: !verified,
      })),
      GROUP_MEMBER_ADD: patchRows('inviteMemberList', 'userId', ({ inviteStatus }) => ({
        inviteStatus: !inviteStatus,
      })),
      GROUP_FEED_LIKE: patchRows(
        'feeds',
        (post, { feedId }) => String(post._id) === String(feedId),
        ({ likeStatus, likeCount, emojiArray }, { emojiType }) => ({
          likeStatus: !likeStatus,
          likeCount: plus(likeCount, likeStatus ? -1 : 1),
          emojiArray: emojiType === undefined ? emojiArray : withKind(emojiArray, emojiType),
        }),
      ),
      GROUP_POST_DISLIKE: patchRows(
        'feeds',
        (post, id) => post._id === id && post.likeStatus,
        ({ likeCount }) => ({ likeStatus: false, likeCount: plus(likeCount, -1) }),
      ),

      GET_GROUP_CATEGORIES_LIST: set('categoryData'),
      GROUP_CATEGORY_SELECTE: set({
        category_name: 'category_name',
        category_slug: 'category_slug',
        categoryImage: 'categoryImage',
      }),
      GET_GROUP_RECOMMENDED_LIST: page('recommendedData', {
        last: { isRecommendedDataLast: lastPageBy.empty },
        also: { totalRecord: 'response.totalRecord' },
      }),
      IS_GROUP_RECOMMENDED_LIST_LAST: lastPage('isRecommendedDataLast', 'recommendedData', Boolean),
      GET_GROUP_NEAR_BY_LIST: page('nearData', {
        last: { isNearByListLast: lastPageBy.empty },
        also: { totalNearByRecord: 'response.totalRecord' },
      }),
      IS_GROUP_NEAR_BY_LIST_LAST: lastPage('isNearByListLast', 'nearData', Boolean),
      GET_GROUP_INVITED_LIST: page('invites', { last: { isInvitedDataLast: lastPageBy.ten } }),
      // A true payload empties the list; a false one keeps the rows loaded so far and returns the
      // same state object. isInvitedDataLast is not changed here.
      GET_GROUP_INVITED_LIST_EMPTY: (state, isFirst) => (isFirst ? { ...state, invites: [] } : state),
      GET_GROUP_RECOMMENDED_FILTERED_LIST: page('groupRecommendedFilteredList'),
      GET_GROUP_NEAR_BY_FILTERED_LIST: page('groupNearByFilteredList', {
        last: { isGroupNearByFilterListLast: lastPageBy.ten },
      }),
      GET_GROUP_SINGLE_LIST: all(
        fix({ isGroupRecommendedLast: false, isGroupNearByLast: false }),
        byAction({
          recommend: page('recommendedData', { last: { isGroupRecommendedLast: lastPageBy.ten } }),
          nearby: page('nearData', { last: { isGroupNearByLast: lastPageBy.ten } }),
        }),
      ),
      GROUP_LIST_DATA_CLEAR: byAction({
        recommend: fix({ recommendedData: [] }),
        nearby: fix({ nearData: [] }),
      }),

      GET_MY_GROUPS: set({
        groupIManage: 'groupIManage',
        myGroups: 'myGroup',
        // The defaults stand in for a list missing from the payload, so two managed groups and no
        // myGroup give a list of two. A group found in both appears twice. Later pages and
        // CREATE_GROUP change the separate lists but not this one.
        groupList: ({ groupIManage = [], myGroup = [] }) => [...groupIManage, ...myGroup],
      }),
      GET_MY_GROUPS_FULL_LIST: all(
        set({ isLastMyGroupsPage: ({ response }) => lastPageBy.ten(response.data) }),
        byAction({ groupimanage: page('groupIManage'), mygroups: page('myGroups') }),
      ),
      MY_GROUP_IS_LAST_PAGE: fix({ isLastMyGroupsPage: true }),
      MY_GROUP_IS_LAST_PAGE_RESET: fix({ isLastMyGroupsPage: false }),
      CREATE_GROUP: prepend('groupIManage'),

      IS_GROUP_RECOMMENDED_FILTERED_LIST_LAST_PAGE: fix({ isGroupRecommendedFilterListLast: true }),
      RESET_GROUP_RECOMMENDED_FILTERED_LIST_LAST_PAGE: fix({ isGroupRecommendedFilterListLast: false }),
      IS_GROUP_RECOMMENDED_CALLING_FROM_DISCOVER_PAGE: fix({
        isGroupRecommendedApiCallingFromDiscoverPage: true,
      }),
      HIDE_GROUP_RECOMMENDED_CALLING_FROM_DISCOVER_PAGE: fix({
        isGroupRecommendedApiCallingFromDiscoverPage: false,
      }),
      IS_GROUP_NEAR_BY_CALLING_FROM_DISCOVER_PAGE: fix({ isGroupNearByApiCallingFromDiscoverPage: true }),
      HIDE_GROUP_NEAR_BY_CALLING_FROM_DISCOVER_PAGE: fix({ isGroupNearByApiCallingFromDiscoverPage: false }),
      IS_MY_GROUPS_API_CALLING_FROM_MY_GROUP_PAGE: fix({ isMyGroupCallingFromMyGrouppage: true }),
      HIDE_MY_GROUPS_API_CALLING_FROM_MY_GROUP_PAGE: fix({ isMyGroupCallingFromMyGrouppage: false }),

      // While a request runs, its rows show the expected status; a pending one has none to expect.
      SELECTED_GROUP_JOIN_OR_LEAVE: all(
        toggleId('selectedGroupJoinOrLeave'),
        patchRows(
          discoveryLists,
          (group, { id }) => canJoin(group, id) && group.groupJoinStatus !== 1,
          ({ groupJoinStatus }) => ({ groupJoinStatus: groupJoinStatus ? 0 : 2 }),
        ),
      ),
      DISCOVERY_JOIN_GROUP: all(
        patchRows(
          discoveryLists,
          (group, { data }) => canJoin(group, data?.groupId),
          group => ({ groupJoinStatus: joinedStatus(group) }),
        ),
        dropRows('invites', 'data.groupId'),
      ),
      GROUP_LEAVED: patchRows(
        discoveryLists,
        (group, { id }) => canJoin(group, id),
        () => ({ groupJoinStatus: 0 }),
      ),
    }
  },
)
