import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { openEdition, openEntity } from '../../navigation/openEntity'
import type { ApiKey } from '../../network/ApiEndpoints'
import { pageArrived } from '../../network/openPage'
import { type Answer, type Request, request, silent } from '../../network/request'
import { logEvent } from '../../platform/analytics'
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { DirectoryParish, ParishRecord } from '../../records/ParishRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { endsSession } from '../../session/endSession'
import { type AppThunk, creators } from '../../store/actions'
import type { AppAction } from '../../store/Payloads'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { showDialog, toast } from '../../utils/notices'
import { hasGone, reactWith } from '../posts/NewsFeedActions'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** What the user follows has changed. */
    reloadMyParish: undefined
    /** A parish was added. */
    reLoadParishApi: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    PARISH_MEMBERLIST: UserRecord[]
    GET_FOLLOW_PARISH_IDS: { massTimeParish?: unknown[]; pewfoldParish?: string[] }
    PARISH_MEMBER_GROUP_LIST: GroupRecord[]
    PARISH_MEMBER_BUSINESS_LIST: BusinessRecord[]
    PARISH_MEMBER_COMPANY_LIST: BusinessRecord[]
    PARISH_NEWS_FEEDS_LIST: { list: PostRecord[]; skip: number; limit: number }
    GET_PARISH_FEED_LIST_TOTAL_RECORD: number
    /** A post's id. */
    DELETE_PARISH_FEEDS_POST: string
    PARISH_PREVIOUS_DATA_CLEAR: undefined
    SELECT_PARISH_FROM_DETAIL: string
    IS_PARISH_LOGIN: boolean
    GET_PARISH_API: { response: ParishRecord[]; skip: number; limit: number; searchTerm?: string }
    GET_PARISH_LIST_FROM_MASS_TIMES_API: { pageNumber: number; parishList: DirectoryParish[] }
    GET_MY_PARISHES: { data: ParishRecord[]; skip: number }
    PARISH_SET_CORDS: Location
    SELECTED_JOINING_PARISH: { id: string | number; action: boolean }
    PARISH_JOIN: ParishFollowRequest & ServerRecord
    PARISH_LEAVE: ParishFollowRequest & ServerRecord
    /** Picks of a parish picker: each is a row of its list. */
    GET_SELECT_PARISH_PF: { item: ParishRecord; index?: number }
    GET_SELECT_PARISH_MASS_TIMES: { item: DirectoryParish; index?: number }
  }
}

/** What goes into the store, by name. */
const to = creators({
  getParishFeedListTotalRecordDispatch: 'GET_PARISH_FEED_LIST_TOTAL_RECORD',
  parishEntityMemberListDispatch: 'PARISH_MEMBERLIST',
  getParishListDispatch: 'GET_PARISH_API',
  parishParishSelectParishFromPF: 'GET_SELECT_PARISH_PF',
  parishParishSelectParishFromMassTimes: 'GET_SELECT_PARISH_MASS_TIMES',
  selectParishDispatch: 'SELECT_PARISH_FROM_DETAIL',
  selectParishLoginDispatch: 'IS_PARISH_LOGIN',
  clearPreviousData: 'PARISH_PREVIOUS_DATA_CLEAR',
  getParishListFromMassTimesDispatch: 'GET_PARISH_LIST_FROM_MASS_TIMES_API',
  getMyParishDispatch: 'GET_MY_PARISHES',
  parishDetailDispatch: 'PARISH_DETAIL_VIEW',
  deleteParishPostDispatch: 'DELETE_PARISH_FEEDS_POST',
  parishNewsFeedsList: 'PARISH_NEWS_FEEDS_LIST',
  parishNewsFeedsLike: 'PARISH_NEWS_FEED_LIKE',
  parishConnectedGroups: 'PARISH_MEMBER_GROUP_LIST',
  parishConnectedBusinesses: 'PARISH_MEMBER_BUSINESS_LIST',
  parishConnectedCompanies: 'PARISH_MEMBER_COMPANY_LIST',
  getMyParishIdsDispatch: 'GET_FOLLOW_PARISH_IDS',
  parishJoinDispatch: 'PARISH_JOIN',
  parishLeaveDispatch: 'PARISH_LEAVE',
  setLocationDispatch: 'PARISH_SET_CORDS',
  selectedJoiningParishDispatch: 'SELECTED_JOINING_PARISH',
})

export const {
  /** Names the parish that the parish page shows. */
  selectParishDispatch: selectedParishAction,
  /** Whether the signed-in account is a parish's own. */
  selectParishLoginDispatch: selectedParishLoginAction,
  /** Picks a parish in the picker of the parish editor, or takes it out again. */
  parishParishSelectParishFromPF: selectedParishFromPewfold,
  parishParishSelectParishFromMassTimes: selectedParishFromMassTimes,
  clearPreviousData: clearPreviousDataAction,
} = to

/** A place to search around. Its parts are empty while it is not known. */
export interface Location {
  latitude: number | string
  longitude: number | string
}
const around = (location?: Location) =>
  location?.latitude && location.longitude ? { lat: location.latitude, long: location.longitude } : {}

interface ListQuery {
  skip: number
  limit: number
  search?: string
  location?: Location
}
/** How the app's own parishes are asked for. */
export const appParishes = ({ skip, limit, search = '', location }: ListQuery) => ({
  via: 'get' as const,
  query: { ...around(location), skip, limit, search },
})
export const directoryPageSize = 30
/** How the directory of mass times is asked. It counts pages, from 1. */
export const directoryParishes = ({ skip, search = '', location }: ListQuery) => ({
  via: 'outside' as const,
  query: { ...around(location), pg: Math.ceil(skip / directoryPageSize) + 1, SearchQueryTerm: search },
})

/** A page of the app's own parishes. */
export const getAppParishes = (page: ListQuery) => {
  const { skip, limit, search: searchTerm } = page
  const store = (response: ParishRecord[]) => to.getParishListDispatch({ response, skip, limit, searchTerm })
  return request('pewfoldParish', {
    ...appParishes(page),
    latest: true,
    ok: ({ response }) => store(response),
    end: () => store([]),
  })
}
/** A page of the directory's parishes. */
export const getDirectoryParishes = (page: ListQuery) => {
  const asked = directoryParishes(page)
  const store = (parishList: DirectoryParish[]) =>
    to.getParishListFromMassTimesDispatch({ pageNumber: asked.query.pg, parishList })
  return request('massTimes', {
    ...asked,
    latest: true,
    ok: ({ response }) => store(response),
    end: () => store([]),
  })
}

/** The parishes that the user follows. */
export const getMyParishes = ({ skip, limit }: { skip: number; limit: number }) =>
  request('myParish', {
    via: 'get',
    query: { skip, limit },
    latest: true,
    ok: ({ response }) =>
      to.getMyParishDispatch({
        data: response.map((parish: ParishRecord) => ({ parishjoinstatus: 2, ...parish })),
        skip,
      }),
    end: () => to.getMyParishDispatch({ data: [], skip }),
  })
export const getMyParishIds = () =>
  request('followParishIds', {
    ...silent,
    loader: 'none',
    body: {},
    latest: true,
    ok: ({ response }) => to.getMyParishIdsDispatch(response),
  })

/** What is connected to a parish. A reply that comes when another one is open is dropped. */
const connected =
  (endpoint: ApiKey, store: (body: ServerRecord) => ((rows: any[]) => AppAction) | undefined) =>
  (body: ServerRecord): AppThunk<Promise<Answer>> =>
  (dispatch, getState) => {
    const open = getState().parishReducer.parishId
    const take = (rows: ServerRecord[]) =>
      getState().parishReducer.parishId === open ? store(body)?.(rows) : undefined
    return dispatch(
      request(endpoint, {
        ...silent,
        body,
        latest: `${endpoint} ${body.businessType ?? ''}`,
        ok: ({ response }) => take(response.data),
        end: () => take([]),
        // Code 417 tells that nobody belongs to it.
        refused: ({ code }) => (code === 417 ? take([]) : undefined),
      }),
    )
  }
export const getParishConnectedGroups = connected('connectedGroupsByParish', () => to.parishConnectedGroups)
/** `businessType` 1 are companies, 2 services. */
export const getParishConnectedBusiness = connected('connectedBusinessByParish', ({ businessType }) => {
  if (businessType) return businessType === 1 ? to.parishConnectedCompanies : to.parishConnectedBusinesses
})
export const parishEntityMemberList = connected('entityMemberList', () => to.parishEntityMemberListDispatch)

/** A page of the open parish's feed. One that comes when another parish is open is dropped. */
export const getParishFeeds = (body: { id: string; skip: number; limit: number }) =>
  request('parishFeeds', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }, _dispatch, getState) =>
      getState().parishReducer.parishId === body.id
        ? [
            to.getParishFeedListTotalRecordDispatch(response.totalRecord),
            to.parishNewsFeedsList({ list: response.data, skip: body.skip, limit: body.limit }),
          ]
        : undefined,
  })
export const parishLike = reactWith('PARISH_NEWS_FEED_LIKE')
export const deleteParishFeed = (id: string) =>
  request('deletePostData', {
    method: 'DELETE',
    body: { id },
    find: hasGone(id),
    ok: () => to.deleteParishPostDispatch(id),
  })

export interface ParishFollowRequest {
  /** The parish's `_id`, or the `id` of one in the directory. */
  id: string | number
  joinOrLeave: boolean
  /** The parish stands in the directory of mass times. */
  isMassTime: boolean
  /** The record, for a page that the app may not have yet. As text where it is only visited. */
  parish: AnyParish[] | string
  /** Only asks which page of the app belongs to a parish of the directory. */
  fakeFollow?: boolean
  privacyType?: number
  inviteStatus?: boolean
}
export type AnyParish = ParishRecord | DirectoryParish
export const isOfDirectory = (parish: AnyParish): parish is DirectoryParish => !('_id' in parish)

/** What a request to follow, leave or visit a parish carries, be it the app's own or one of the directory. */
export const parishRequest = (parish: AnyParish, aim: 'follow' | 'leave' | 'visit'): ParishFollowRequest => {
  const isMassTime = isOfDirectory(parish)
  const { privacyType, inviteStatus } = isMassTime ? { privacyType: 0, inviteStatus: false } : parish
  const about = {
    follow: { parish: [parish], fakeFollow: false, privacyType, inviteStatus },
    leave: { parish: [], privacyType: isMassTime ? 1 : privacyType },
    visit: { parish: JSON.stringify([parish]), fakeFollow: true },
  }
  return {
    id: isMassTime ? parish.id : parish._id,
    joinOrLeave: aim !== 'leave',
    isMassTime,
    ...about[aim],
  }
}

const { emit } = AppEventBus
/** Follows or leaves. */
const sendFollow = (body: ParishFollowRequest): Request => ({
  busy: action => to.selectedJoiningParishDispatch({ id: body.id, action }),
  ok: ({ response }) => {
    const followed = body.privacyType === 3 ? Strings.YourReqToApprovel : Strings.ParishFollowedSuccessfully
    toast(body.joinOrLeave ? followed : Strings.ParishUnfollowedSuccessfully)
    emit('reloadMyParish')
    return (body.joinOrLeave ? to.parishJoinDispatch : to.parishLeaveDispatch)({ ...response, ...body })
  },
})

/** Opens the page that a church of the directory has in the app. */
const opensPage = (open: (kind: 'parish', id: string) => void) => (): Request => {
  const isHere = NavigationService.watchPlace()
  return {
    ok: ({ response }) => {
      const id = response?.parishData?._id
      if (!isHere()) return
      if (id) open('parish', id)
      else showDialog({ text: Strings.CurrentlyNoDataParish })
    },
  }
}

/** What goes with each kind of change. */
const kinds = {
  addParish: () => ({
    once: true,
    ok: () => {
      logEvent('Parish_Created', { name: '  ' })
      emit('reLoadParishApi')
      toast(Strings.ParishaddedSuccessfully)
    },
  }),
  joinParish: sendFollow,
  leaveParish: sendFollow,
  unfollowParish: sendFollow,
  fakeJoinParish: opensPage(openEntity),
  /** The same with the page's composer and menu. */
  fakeJoinParishEdition: opensPage(openEdition),
  parishDetail: () => ({ ok: pageArrived.parish }),
  parishEndorsed: () => ({
    ok: ({ msg }) => {
      toast(msg)
      emit('reloadParishData')
    },
  }),
} satisfies Record<string, (body: any) => Request>

/** Sends a change of a parish, or of the user's tie to it; `kind` names what follows. */
export const sendParishChange = (endpoint: ApiKey, body: object, kind: keyof typeof kinds) =>
  request(endpoint, { body, expired: endsSession, ...kinds[kind](body as any) })

// Kept for the names alone: nothing uses what follows.
/** Lists of parishes around a place, which the next pages are asked for as well. */
export const pewfoldParishList =
  (location?: Location, skip = 0, limit = 10, search = ''): AppThunk<Promise<Answer>> =>
  dispatch => {
    if (location) dispatch(to.setLocationDispatch(location))
    return dispatch(getAppParishes({ location, skip, limit, search }))
  }
export const massTimeParishList =
  (location?: Location, page = 1): AppThunk<Promise<Answer>> =>
  dispatch => {
    if (location) dispatch(to.setLocationDispatch(location))
    const skip = (Math.max(page, 1) - 1) * directoryPageSize
    return dispatch(getDirectoryParishes({ location, skip, limit: directoryPageSize }))
  }
/** Follows or leaves a parish from its own page. */
export const followParish = (body: ParishFollowRequest) => sendParishChange('joinParish', body, 'joinParish')
export {
  getAppParishes as getParishListApi,
  getDirectoryParishes as commonApiForList,
  getMyParishes as getMyParishListApi,
  getParishFeeds as commonListApiForBody,
  sendParishChange as commonApiForPostData,
}
