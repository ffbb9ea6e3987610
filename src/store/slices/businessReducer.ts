/*
 * Keeps the lists of businesses a user meets, and the page of the one business that is open.
 * Selecting a business empties that page; its detail, feed and members then arrive as actions of
 * their own and fill it. The same business can stand in several lists and on the open page at
 * once, so saving or leaving it patches all the places named in `copies`. Setting changes and
 * endorsements touch the open business alone.
 */
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { plus } from '../moves/fields'
import { postCases } from '../moves/postCases'
import { joinedStatus } from '../moves/statuses'
import type { PayloadOf } from '../Payloads'
import { type Case, firstPage, lastPageBy, noRecord, noRows, slice } from '../slice'

/** Kept for the names alone: nothing reads them. */
const unread = {
  page: {
    getBusinessFeedLisTotalRecord: 0,
    businessEntityMemberList: noRows as UserRecord[],
    verifyMemberList: noRows as UserRecord[],
    isVerifyMemberListLast: false,
  },
  lists: {
    isLastSavedBusinessPage: false,
    isLastMyBusinessPage: false,
    recommendedBusinessCount: 0,
    totalRecord: 0,
    isRecommendedListCallFromDiscovery: false,
    nearestBusinessCount: 0,
    totalNearByRecord: 0,
    isNearByListCallFromDiscover: false,
    isBusinessFullListLast: false,
  },
}

/** The page of the open business: selecting a business empties it. */
const openPage = {
  /** None until the detail of the selected business arrives. */
  businessObj: noRecord as BusinessRecord | null,
  businessFeeds: noRows as PostRecord[],
  isLastBusinessFeedPage: false,
  ...unread.page,
}

/**
 * Where a field stands decides how long it lives: one inside `openPage` is emptied whenever a
 * business is selected, one written here or in `unread.lists` survives that.
 */
const initial = {
  ...openPage,
  selectedBusiness: null as string | null,

  savedBusiness: noRows as BusinessRecord[],
  businessIManage: noRows as BusinessRecord[],
  businessInvites: noRows as BusinessRecord[],

  recommendedBusiness: noRows as BusinessRecord[],
  nearestBusiness: noRows as BusinessRecord[],
  filteredBusinessRecommendedList: noRows as BusinessRecord[],
  filteredBusinessNearByList: noRows as BusinessRecord[],
  businessFullList: noRows as BusinessRecord[],

  /** Ids of businesses with a save or leave request on its way. */
  selectedBusinessId: [] as string[],
  ...unread.lists,
}
/**
 * Taken from the value, so the field names passed to `discoverPage` are checked against the fields
 * that really exist.
 */
type State = typeof initial

/** Wherever a business shows whether the user saved it. */
const copies = [
  'businessObj',
  'recommendedBusiness',
  'nearestBusiness',
  'filteredBusinessRecommendedList',
  'filteredBusinessNearByList',
  'businessFullList',
] as const

/** The fields of the open business behind each setting that an admin changes. */
const settingFields: Record<string, string> = {
  businessJoinType: 'privacyType',
  portalType: 'defaultPayamentGateway',
  postPermissionType: 'feedType',
  businessEventAddType: 'eventSetting',
  displayType: 'displayType',
}

export const businessReducer = slice(initial, ({ all, fix, lastPage, page, patchRows, set, toggleId }) => {
  // Builds the case for a discover list in two steps whose order matters: `page` first puts the
  // rows in and stores the server's total, then the count is read from the list as it has become.
  // With 1 old row, a first page of 2 rows and `totalRecord` 30, the count is 2 and the total 30.
  // Counting first would store the old 1.
  const discoverPage = (
    list: 'recommendedBusiness' | 'nearestBusiness',
    count: keyof State,
    total: keyof State,
  ): Case<State, PayloadOf<'RECOMMENDED_BUSINESS'>> =>
    all(
      page(list, { rows: 'data', first: firstPage.isFirstPage, also: { [total]: 'totalRecord' } }),
      state => ({ ...state, [count]: state[list].length }),
    )

  // The post cases are spread first, so a case below with the same action type would replace the
  // shared one. `rows: 'data'` is for payloads that are the reply itself; without it the rows come
  // from `response.data`. Saving and leaving are worked out for each copy from its own fields:
  // `privacyType` 3 adds 0 to `noOfuser`, others add 1, and leaving looks at the status the row
  // had before it is set to 0. For an endorsement, `action` true means it is withdrawn, so a count
  // of 3 becomes 2.
  return {
    ...postCases('businessFeeds'),
    GET_SAVED_BUSINESS: page('savedBusiness', {
      rows: 'data',
      last: { isLastSavedBusinessPage: lastPageBy.ten },
    }),
    SAVED_BUSINESS_EMPTY: fix({ savedBusiness: [], isLastSavedBusinessPage: true }),
    GET_MY_BUSINESS: page('businessIManage', {
      rows: 'data',
      last: { isLastMyBusinessPage: lastPageBy.ten },
    }),
    GET_BUSINESS_INVITED_LIST: page('businessInvites'),

    RECOMMENDED_BUSINESS: discoverPage('recommendedBusiness', 'recommendedBusinessCount', 'totalRecord'),
    NEARBY_BUSINESS: discoverPage('nearestBusiness', 'nearestBusinessCount', 'totalNearByRecord'),
    IS_BUSINESS_RECOMMENDED_LIST_CALLING_FROM_DISCOVER: fix({ isRecommendedListCallFromDiscovery: true }),
    HIDE_BUSINESS_RECOMMENDED_LIST_CALLING_FROM_DISCOVER: fix({
      isRecommendedListCallFromDiscovery: false,
    }),
    IS_BUSINESS_NEAR_BY_LIST_CALLING_FROM_DISCOVER: fix({ isNearByListCallFromDiscover: true }),
    HIDE_BUSINESS_NEAR_BY_LIST_CALLING_FROM_DISCOVER: fix({ isNearByListCallFromDiscover: false }),

    RECOMMENDED_BUSINESS_LIST_FILTERED: page('filteredBusinessRecommendedList'),
    RECOMMENDED_BUSINESS_LIST_FILTERED_ERROR: fix({ filteredBusinessRecommendedList: [] }),
    NEAR_BY_BUSINESS_LIST_FILTERED: page('filteredBusinessNearByList'),
    NEAR_BY_BUSINESS_LIST_FILTERED_ERROR: fix({ filteredBusinessNearByList: [] }),
    BUSINESS_LIST_PAGE_FULL: page('businessFullList', {
      last: { isBusinessFullListLast: lastPageBy.told },
    }),
    IS_BUSINESS_LIST_LAST_PAGE: lastPage('isBusinessFullListLast', 'businessFullList'),
    BUSINESS_LIST_PAGE_FULL_CLEAR: fix({ businessFullList: [], isBusinessFullListLast: false }),

    // `openPage` has to come after `state`, or the previous business would stay on screen until
    // the new detail arrives. Selecting the business that is already open empties its page as
    // well.
    GET_BUSINESS_DETAILS: (state, selectedBusiness) => ({ ...state, ...openPage, selectedBusiness }),
    SELECTED_BUSINESS_DETAILS: set('businessObj'),
    BUSINESS_FEEDS: page('businessFeeds', { last: { isLastBusinessFeedPage: lastPageBy.limit } }),
    GET_BUSINESS_FEED_LIST_TOTAL_RECORD: set('getBusinessFeedLisTotalRecord'),
    BUSINESS_ENTITY_MEMBERLIST: set('businessEntityMemberList'),

    BUSINESS_ENDORSE_FEEDS: patchRows(
      'businessObj',
      () => true,
      ({ endorsedCount }, { action: withdrawn }) => ({
        endorsedStatus: !withdrawn,
        endorsedCount: plus(endorsedCount, withdrawn ? -1 : 1),
      }),
    ),
    BUSINESS_SETTINGS_VALUE_UPDATE: patchRows(
      'businessObj',
      (_business, { key }) => key in settingFields,
      (_business, { key, value }) => ({ [settingFields[key]]: value }),
    ),

    SAVE_BUSINESS: patchRows(copies, '', business => ({
      savedBusinessStatus: joinedStatus(business),
      noOfuser: plus(business.noOfuser, business.privacyType === 3 ? 0 : 1),
    })),
    // A request that nobody has approved yet was not counted.
    LEAVE_BUSINESS: patchRows(copies, '', ({ noOfuser, savedBusinessStatus }) => ({
      savedBusinessStatus: 0,
      noOfuser: plus(noOfuser, savedBusinessStatus === 1 ? 0 : -1),
    })),
    SELECTED_BUSINESS_ID: toggleId('selectedBusinessId'),
  }
})
