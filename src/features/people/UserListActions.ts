import type { ApiKey } from '../../network/ApiEndpoints'
import { type Answer, type Handler, request } from '../../network/request'
import type { UserRecord } from '../../records/UserRecord'
import { type AppThunk, creator, creators, put } from '../../store/actions'
import type { AppAction, ReplyPage } from '../../store/Payloads'

/** What a list of people is asked with. A first page, with `skip` 0, takes the place of the rows held. */
export interface PeopleQuery {
  skip?: number
  limit?: number
  /** Whose people: a user's, or a page's. */
  id?: string
  action?: 'recommend' | 'nearby' | 'all'
  coordinates?: string
  searchKey?: string
  verifyStatus?: boolean
}

/** What the store does with the replies for a list. */
interface Listing {
  page: (page: ReplyPage<UserRecord> & { id?: string }) => AppAction
  /** Follows when there are no more rows. */
  last?: (skip: number) => AppAction
  /** Follows every reply, and a lost one. */
  done?: () => AppAction
}

/** Asks for a page of people whom the store keeps. The list itself tells of a failure. */
const listing =
  (endpoint: ApiKey, { page, last, done }: Listing) =>
  (body: PeopleQuery) => {
    const { skip = 0, id } = body
    const finish: Handler = () => done?.()
    const steps = (...actions: (AppAction | undefined)[]) => actions.filter(action => !!action)
    return request(endpoint, {
      body,
      latest: true,
      ok: ({ response }) => steps(page({ response, skip, id }), done?.()),
      // An empty first page leaves nothing of what was held.
      end: () => steps(skip ? undefined : page({ response: { data: [] }, skip, id }), last?.(skip), done?.()),
      refused: finish,
      lost: finish,
    })
  }

export const getFriendRequests = listing('friendRequestList', {
  page: creator('FRIEND_INVITES'),
  last: creator('IS_FRIEND_INVITES_LIST_LAST'),
  done: creator('FRIEND_INVITE_LIST_HIDE'),
})
export const getRecommendedPeople = listing('recommendUserList', {
  page: creator('RECOMMENDED_USERS'),
  last: () => put('RECOMMENDED_USER_FULL_LIST_LAST_PAGE'),
  done: creator('RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER_HIDE'),
})
export const getPeopleNearby = listing('nearByUserList', {
  page: creator('DISCOVERY_NEAR_BY_USER'),
  last: () => put('NEAR_BY_USER_FULL_LIST_LAST_PAGE'),
  done: creator('NEAR_BY_LIST_CALLING_FROM_DISCOVER_HIDE'),
})

// Kept for the names alone: nothing uses what follows.

export { getFriendRequestDispatch, selectedFriendIdDispatch, sendFriendRequest } from './friendActions'
export {
  getFriendRequests as friendInvites,
  getPeopleNearby as discoverNearByUsers,
  getRecommendedPeople as recommendedUser,
}

export const {
  getDiscoverGlobalUser,
  getDiscoveryNearByUser,
  getRecommendedUsers,
  getFriendInvites,
  hideFriendInvites,
  userListRecommendedUserDispatch,
  userListNearByUserDispatch,
  userFriendListDispatch,
  userAllFriendListDispatch,
  groupMemberListDispatch,
  parishJoinedMemberListDispatch,
  businessFollowersMemberListDispatch,
  eventGoMemberListDispatch,
  guestMemberListDispatch,
  clearUserListPageData,
  friendListCallingFromDiscover,
  recommededUserCallingFromDiscover,
  hideRecommededUserCallingFromDiscover,
  nearByCallingFromDiscover,
  hideNearByCallingFromDiscover,
  friendListCallingAllList,
  hideFriendListCallingAllList,
  friendListCallingNearByList,
  hideFriendListCallingNearByList,
  selectUserForFriendRequest,
  setMoreFriendsList,
  setLoadMoreFriendsList,
  setLessFriendsList,
} = creators({
  getDiscoverGlobalUser: 'DISCOVERY_GLOBAL_USER',
  getDiscoveryNearByUser: 'DISCOVERY_NEAR_BY_USER',
  getRecommendedUsers: 'RECOMMENDED_USERS',
  getFriendInvites: 'FRIEND_INVITES',
  hideFriendInvites: 'FRIEND_INVITE_LIST_HIDE',
  userListRecommendedUserDispatch: 'RECOMMENDED_USER_FULL_LIST',
  userListNearByUserDispatch: 'NEAR_BY_USER_FULL_LIST',
  userFriendListDispatch: 'USER_FRIEND_LIST_NEAR_BY_FULL_LIST',
  userAllFriendListDispatch: 'USER_FRIEND_LIST_ALL_FULL_LIST',
  groupMemberListDispatch: 'GROUP_FOLLOWERS_MEMBER_LIST',
  parishJoinedMemberListDispatch: 'PARISH_JOINED_MEMBER_LIST',
  businessFollowersMemberListDispatch: 'BUSINESS_FOLLOWERS_MEMBER_LIST',
  eventGoMemberListDispatch: 'EVENT_MEMBER_GOING_LIST',
  guestMemberListDispatch: 'GUEST_MEMBER_LIST',
  clearUserListPageData: 'USER_PAGE_LIST_PAGE_DATA_CLEAR',
  friendListCallingFromDiscover: 'FRIEND_LIST_CALLING_FROM_DISCOVER',
  recommededUserCallingFromDiscover: 'RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER',
  hideRecommededUserCallingFromDiscover: 'RECOMMENDED_USER_LIST_CALLING_FROM_DISCOVER_HIDE',
  nearByCallingFromDiscover: 'NEAR_BY_LIST_CALLING_FROM_DISCOVER',
  hideNearByCallingFromDiscover: 'NEAR_BY_LIST_CALLING_FROM_DISCOVER_HIDE',
  friendListCallingAllList: 'FRIEND_LIST_CALLING_ALL_LIST',
  hideFriendListCallingAllList: 'FRIEND_LIST_CALLING_ALL_LIST_HIDE',
  friendListCallingNearByList: 'FRIEND_LIST_CALLING_NEAR_BY_LIST',
  hideFriendListCallingNearByList: 'FRIEND_LIST_CALLING_NEAR_BY_LIST_HIDE',
  selectUserForFriendRequest: 'SELECTED_USER_FOR_FRIEND_REQUEST',
  setMoreFriendsList: 'GET_MORE_FRIENDS_LIST',
  setLoadMoreFriendsList: 'GET_LOAD_MORE_FRIENDS_LIST',
  setLessFriendsList: 'SEE_LESS_FRIENDS_LIST',
})

/** The moves that cut a list back to its first rows. */
export const sliceRecommentedUser = creator('SLICE_RECOMMENTED_USERS')
export const sliceNearByUser = creator('SLICE_NEAR_BY_USERS')
export const resetDiscoverGlobalUser = creator('DISCOVERY_GLOBAL_USER_RESET')
export const sliceFriendList = (kind: 'all' | 'nearby') =>
  put(kind === 'all' ? 'FRIEND_LIST_SLICE_ALL' : 'FRIEND_LIST_SLICE_NEAR_BY')
export const clearFeedSharedUsersList = () => put('FEED_SHARED_USER_LIST', { response: [], skip: 0 })

export const groupMemberUsersList = listing('groupMemberList', { page: groupMemberListDispatch })
export const businessFollowersMemberList = listing('businessFollowers', {
  page: businessFollowersMemberListDispatch,
})
export const eventMemberListMemberList = listing('eventGoingUserList', { page: eventGoMemberListDispatch })
export const getGuestList = listing('guestList', { page: guestMemberListDispatch })
export const parishJoinedMemberList = listing('parishJoinee', {
  page: parishJoinedMemberListDispatch,
  last: skip => put(skip ? 'IS_PARISH_JOINED_MEMBER_LIST_LAST' : 'SET_PARISH_JOINED_MEMBER_LIST_LAST_EMPTY'),
})
export const getFeedSharedUsersList = listing('getPostShareUsersList', {
  page: ({ response, skip }) => put('FEED_SHARED_USER_LIST', { response: response.data, skip }),
  last: () => put('IS_FEED_SHARED_USER_LIST_LAST'),
})

/** Strangers, by `action`: those who are recommended, or who live near by. */
export const connectUsersList = (endpoint: ApiKey, body: PeopleQuery) =>
  listing(
    endpoint,
    body.action === 'nearby'
      ? { page: userListNearByUserDispatch, last: () => put('NEAR_BY_USER_FULL_LIST_LAST_PAGE') }
      : { page: userListRecommendedUserDispatch, last: () => put('RECOMMENDED_USER_FULL_LIST_LAST_PAGE') },
  )(body)

/** A user's friends, by `action`: all of them, or those near by. */
export const getFriendList = (endpoint: ApiKey, body: PeopleQuery) =>
  listing(
    endpoint,
    body.action === 'nearby'
      ? {
          page: userFriendListDispatch,
          last: skip => put('USER_FRIEND_LIST_NEAR_BY_FULL_LIST_IS_LAST_PAGE', !skip),
          done: hideFriendListCallingNearByList,
        }
      : {
          page: userAllFriendListDispatch,
          last: skip => put('USER_FRIEND_LIST_ALL_FULL_LIST_IS_LAST_PAGE', !skip),
          done: hideFriendListCallingAllList,
        },
  )(body)

/** People found by name. Nothing is left of an earlier search. */
export const discoverGlobalUsers =
  (body: { search: string; skip?: number; limit?: number }): AppThunk<Promise<Answer>> =>
  dispatch => {
    dispatch(resetDiscoverGlobalUser())
    return dispatch(
      request('globalUserList', {
        body: { type: 'people', ...body },
        latest: true,
        ok: ({ response }) => getDiscoverGlobalUser({ response }),
      }),
    )
  }

type Told = (answer: { code: number; totalRecord?: number }) => void

/** The people of one long list; `done` hears how it went, and how many there are. */
export const getMoreFriendsList = (endpoint: ApiKey, body: PeopleQuery, isLoadMore: boolean, done: Told) =>
  request(endpoint, {
    body,
    loader: 'none',
    latest: 'moreFriendList',
    ok: ({ response }, dispatch) => {
      const { data, totalRecord } = response
      dispatch((isLoadMore ? setLoadMoreFriendsList : setMoreFriendsList)(data))
      done({ code: 200, totalRecord })
    },
    end: ({ code }) => done({ code }),
    refused: ({ code }) => done({ code }),
    lost: () => done({ code: 0 }),
  })
export const getLessFriendsList =
  (done: (answer: { result: '' }) => void): AppThunk =>
  dispatch => {
    dispatch(setLessFriendsList())
    done({ result: '' })
  }
