import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Answer, type Handler, quietly, type Request, request, silent } from '../../network/request'
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { type AppThunk, creators, put } from '../../store/actions'
import type { AppAction, ReplyPage } from '../../store/Payloads'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadFriendRequests: undefined
    reloadSavedBusiness: undefined
    reloadBusinessDetails: undefined
    /** A business of the user was changed or deleted. */
    reloadMyBusinessEdit: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    BUSINESS_FEEDS: ReplyPage<PostRecord>
    GET_BUSINESS_FEED_LIST_TOTAL_RECORD: number
    BUSINESS_ENDORSE_FEEDS: { action: boolean }
    BUSINESS_ENTITY_MEMBERLIST: UserRecord[]
    GET_BUSINESS_INVITED_LIST: ReplyPage<BusinessRecord>
    RECOMMENDED_BUSINESS: DiscoverPage
    NEARBY_BUSINESS: DiscoverPage
    CATEGORY_BUSINESS: DiscoverPage
    RECOMMENDED_BUSINESS_LIST_FILTERED: ReplyPage<BusinessRecord>
    NEAR_BY_BUSINESS_LIST_FILTERED: ReplyPage<BusinessRecord>
    BUSINESS_LIST_PAGE_FULL: ReplyPage<BusinessRecord>
    IS_BUSINESS_LIST_LAST_PAGE: { skip?: number }
    /** These carry nothing. */
    SAVED_BUSINESS_EMPTY: undefined
    RECOMMENDED_BUSINESS_LIST_FILTERED_ERROR: undefined
    NEAR_BY_BUSINESS_LIST_FILTERED_ERROR: undefined
    BUSINESS_LIST_PAGE_FULL_CLEAR: undefined
    IS_BUSINESS_RECOMMENDED_LIST_CALLING_FROM_DISCOVER: undefined
    HIDE_BUSINESS_RECOMMENDED_LIST_CALLING_FROM_DISCOVER: undefined
    IS_BUSINESS_NEAR_BY_LIST_CALLING_FROM_DISCOVER: undefined
    HIDE_BUSINESS_NEAR_BY_LIST_CALLING_FROM_DISCOVER: undefined
    GET_BUSINESS_DETAILS: string
    SELECTED_BUSINESS_DETAILS: BusinessRecord
    SAVE_BUSINESS: string
    LEAVE_BUSINESS: string
    SELECTED_BUSINESS_ID: { id: string; action: boolean }
    GET_SAVED_BUSINESS: { data: BusinessRecord[]; skip: number }
    GET_MY_BUSINESS: { data: BusinessRecord[]; skip: number }
  }
}

interface DiscoverPage {
  data: BusinessRecord[]
  totalRecord?: number
  isFirstPage: boolean
}

/** What goes into the store, by name. */
const to = creators({
  getBusinessFeedListTotalRecordDispatch: 'GET_BUSINESS_FEED_LIST_TOTAL_RECORD',
  businessEntityMemberListDispatch: 'BUSINESS_ENTITY_MEMBERLIST',
  businessInvitedListDispatch: 'GET_BUSINESS_INVITED_LIST',
  getSavedBusinessDispatch: 'GET_SAVED_BUSINESS',
  savedBusinessEmptyDispatch: 'SAVED_BUSINESS_EMPTY',
  getMyBusinessDispatch: 'GET_MY_BUSINESS',
  getBusinessDetailsDispatch: 'GET_BUSINESS_DETAILS',
  saveBusinessDispatch: 'SAVE_BUSINESS',
  getSelectedBusinessDetailDispatch: 'SELECTED_BUSINESS_DETAILS',
  getBusinessFeedsDispatch: 'BUSINESS_FEEDS',
  businessEndorseDispatch: 'BUSINESS_ENDORSE_FEEDS',
  categoryBusinessListDispatch: 'CATEGORY_BUSINESS',
  recommendedBusinessListDispatch: 'RECOMMENDED_BUSINESS',
  recommendedBusinessFilteredListDispatch: 'RECOMMENDED_BUSINESS_LIST_FILTERED',
  recommendedBusinessFilteredListErrorDispatch: 'RECOMMENDED_BUSINESS_LIST_FILTERED_ERROR',
  nearByBusinessFilteredListDispatch: 'NEAR_BY_BUSINESS_LIST_FILTERED',
  nearByBusinessFilteredListErrorDispatch: 'NEAR_BY_BUSINESS_LIST_FILTERED_ERROR',
  nearbyBusinessListDispatch: 'NEARBY_BUSINESS',
  businessListFullPageDispatch: 'BUSINESS_LIST_PAGE_FULL',
  isBusinessRecommendedListCallingFromDiscover: 'IS_BUSINESS_RECOMMENDED_LIST_CALLING_FROM_DISCOVER',
  isBusinessNearByListCallingFromDiscover: 'IS_BUSINESS_NEAR_BY_LIST_CALLING_FROM_DISCOVER',
  hideBusinessRecommendedListCallingFromDiscover: 'HIDE_BUSINESS_RECOMMENDED_LIST_CALLING_FROM_DISCOVER',
  hideBusinessNearByListCallingFromDiscover: 'HIDE_BUSINESS_NEAR_BY_LIST_CALLING_FROM_DISCOVER',
  leaveBusinessDispatch: 'LEAVE_BUSINESS',
  selectedBusinessIdDispatch: 'SELECTED_BUSINESS_ID',
})

type ListBody = { skip: number; limit: number } & ServerRecord

export const getSavedBusiness = (body: { skip: number; limit: number }) =>
  request('savedBusinessList', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) => to.getSavedBusinessDispatch({ data: response.data, skip: body.skip }),
    end: ({ response }) =>
      body.skip
        ? to.getSavedBusinessDispatch({ data: response?.data ?? [], skip: body.skip })
        : to.savedBusinessEmptyDispatch(),
  })
export const getMyBusiness = (body: { skip: number; limit: number }) =>
  request('myBusinessList', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) => to.getMyBusinessDispatch({ data: response.data, skip: body.skip }),
    end: ({ response }) =>
      to.getMyBusinessDispatch({ data: (body.skip && response?.data) || [], skip: body.skip }),
  })

const busyWith = (id: string) => (action: boolean) => to.selectedBusinessIdDispatch({ id, action })

/** Follows a business. */
export const followBusiness = (body: { id: string }, name = '') =>
  request('joinBusiness', {
    body,
    busy: busyWith(body.id),
    ok: () => {
      toast(`${Strings.YouHaveSaved} "${name}" ${Strings.business.toLowerCase()}.`)
      AppEventBus.emit('reloadFriendRequests')
      AppEventBus.emit('reloadSavedBusiness')
      return to.saveBusinessDispatch(body.id)
    },
    lost: () => toast(Strings.NetworkRequestFailed),
  })
export const leaveBusiness = (body: { id: string }, name = '') =>
  request('leaveBusiness', {
    method: 'DELETE',
    body,
    busy: busyWith(body.id),
    ok: () => {
      toast(`${Strings.YouHaveLeft} "${name}" ${Strings.business}.`)
      // The list of saved businesses must not go on showing it.
      AppEventBus.emit('reloadSavedBusiness')
      return to.leaveBusinessDispatch(body.id)
    },
    refused: () => toast(Strings.NetworkRequestFailed),
    lost: () => toast(Strings.NetworkRequestFailed),
  })

/** A page of the open business's feed. One that comes when another business is open is dropped. */
export const businessFeeds = (body: { id: string; skip: number; limit: number }) => {
  const store: Handler = ({ response }, _dispatch, getState) =>
    getState().businessReducer.selectedBusiness === body.id
      ? [
          to.getBusinessFeedListTotalRecordDispatch(response?.totalRecord),
          to.getBusinessFeedsDispatch({ response, skip: body.skip, limit: body.limit }),
        ]
      : undefined
  return request('businessFeeds', { body, latest: true, ok: store, end: store, lost: quietly })
}

export const businessEndorse = (body: { id: string; type: 'business'; action?: 'delete' }) =>
  request('addEndorsed', {
    body,
    // The store marks the business that is open: by now it may be another one.
    ok: (_reply, _dispatch, getState) =>
      getState().businessReducer.businessObj?._id === body.id
        ? to.businessEndorseDispatch({ action: !!body.action })
        : undefined,
  })

/** Lists of the discovery screen, which hears when they have ended. Any refusal counts as an empty page. */
const discoverList =
  (
    endpoint: ApiKey,
    store: (page: DiscoverPage) => AppAction,
    hide: () => AppAction,
    lost?: Request['lost'],
  ) =>
  (body: ListBody): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const isFirstPage = !body.skip
    const none = () => store({ data: [], isFirstPage })
    const answer = await dispatch(
      request(endpoint, {
        body,
        latest: `${endpoint} discover`,
        ok: ({ response }) => store({ ...response, isFirstPage }),
        end: none,
        refused: none,
        lost,
      }),
    )
    dispatch(hide())
    return answer
  }
export const nearbyBusinessList = discoverList(
  'nearByBusinessList',
  to.nearbyBusinessListDispatch,
  to.hideBusinessNearByListCallingFromDiscover,
)
export const recommendedBusinessList = discoverList(
  'recommendBusinesList',
  to.recommendedBusinessListDispatch,
  to.hideBusinessRecommendedListCallingFromDiscover,
  quietly,
)

/** The businesses of a category. */
const filteredList =
  (endpoint: ApiKey, store: (page: ReplyPage<BusinessRecord>) => AppAction, empty: () => AppAction) =>
  (body: ListBody) => {
    const none = () => (body.skip ? undefined : empty())
    return request(endpoint, {
      body,
      latest: `${endpoint} filtered`,
      ok: ({ response }) => store({ response, skip: body.skip }),
      end: none,
      refused: ({ msg }) => {
        toast(msg)
        return none()
      },
      lost: none,
    })
  }
export const recommendedBusinessListFilteredList = filteredList(
  'recommendBusinesList',
  to.recommendedBusinessFilteredListDispatch,
  to.recommendedBusinessFilteredListErrorDispatch,
)
export const nearByBusinessListFilteredList = filteredList(
  'nearByBusinessList',
  to.nearByBusinessFilteredListDispatch,
  to.nearByBusinessFilteredListErrorDispatch,
)

/** The full list behind a section of the directory. */
export const businessListInFullPage = (body: ListBody, endpoint: ApiKey) =>
  request(endpoint, {
    body,
    latest: 'businesses in full',
    ok: ({ response }) => to.businessListFullPageDispatch({ response, skip: body.skip, limit: body.limit }),
    end: () => put('IS_BUSINESS_LIST_LAST_PAGE', { skip: body.skip }),
  })

export const getBusinessInvitedList = (body: { skip: number; limit: number }) =>
  request('myBusinessInvitations', {
    body,
    latest: true,
    ok: ({ response }) => to.businessInvitedListDispatch({ response, skip: body.skip }),
    end: () => (body.skip ? undefined : to.businessInvitedListDispatch({ response: { data: [] }, skip: 0 })),
    lost: quietly,
  })

export const businessEntityMemberList = (body: { id: string; entity: 'business' }) =>
  request('entityMemberList', {
    ...silent,
    body,
    latest: 'members of a business',
    ok: ({ response }) => to.businessEntityMemberListDispatch(response.data),
  })

// Kept for the names alone: nothing uses what follows.
/** Names the business whose page opens. */
export const getBusinessDetails = ({ businessId, _id }: BusinessRecord) =>
  to.getBusinessDetailsDispatch(businessId ?? _id)
export const businessListInFullPageClear = () => put('BUSINESS_LIST_PAGE_FULL_CLEAR')
export const businessDetails = (body: { id: string }) =>
  request('businessDetail', {
    body,
    latest: true,
    ok: ({ response }) => to.getSelectedBusinessDetailDispatch(response),
    lost: quietly,
  })
export const categoryBusinessList = (body: ListBody) =>
  request('categoryBusinessList', {
    body,
    latest: true,
    ok: ({ response }) => to.categoryBusinessListDispatch({ ...response, isFirstPage: !body.skip }),
  })
export { followBusiness as saveBusiness }
