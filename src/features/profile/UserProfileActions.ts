import { request, silent } from '../../network/request'
import { type ProfileRecord, profileFrom } from '../../records/ProfileRecord'
import { creator, creators, put } from '../../store/actions'

declare module '../../store/Payloads' {
  interface Payloads {
    SELECT_USER: string
    GET_MY_PROFILE: ProfileRecord
    EDIT_MY_PROFILE: ProfileRecord
  }
}

/** Names the user whose profile the profile screens show. */
export const selectUser = creator('SELECT_USER')

interface PageOf {
  /** The user whose posts, endorsers or friends these are. */
  id: string
  skip: number
  limit: number
}

export const getUserFeeds = (body: PageOf) =>
  request('userFeeds', {
    ...silent,
    body,
    ok: ({ response }) => put('GET_USER_FEEDS', { ...response, ...body }),
  })

// Kept for the names alone: nothing uses what follows.
export const {
  resetGroupMember,
  resetUserProfile,
  selectUserDispatch,
  getUserProfileDispatch,
  getUserFeedsDispatch,
  getEndorsedListDispatch,
  getGroupMemberDispatch,
  getMyProfileDispatch,
  editMyProfileDispatch,
} = creators({
  resetGroupMember: 'GROUP_MEMBER_LIST_RESET',
  resetUserProfile: 'USER_PROFILE_RESET',
  selectUserDispatch: 'SELECT_USER',
  getUserProfileDispatch: 'GET_USER_PROFILE',
  getUserFeedsDispatch: 'GET_USER_FEEDS',
  getEndorsedListDispatch: 'GET_ENDORSED_LIST',
  getGroupMemberDispatch: 'GET_GROUP_MEMBER',
  getMyProfileDispatch: 'GET_MY_PROFILE',
  editMyProfileDispatch: 'EDIT_MY_PROFILE',
})

/** Asks for somebody's profile. Whoever shows it tells of a failure. */
export const getUserProfile = (body: { id: string }) =>
  request('userDetails', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) => put('GET_USER_PROFILE', profileFrom(response)),
  })

export const getEndorsedList = (body: PageOf) =>
  request('endorsedList', {
    ...silent,
    body,
    ok: ({ response }) => put('GET_ENDORSED_LIST', response.data),
    end: () => put('GET_ENDORSED_LIST', []),
  })

/** Somebody's friends, for the members of a conversation. */
export const getGroupMember = (body: PageOf & { searchKey: string; action: 'all' }) =>
  request('friendList', { ...silent, body, ok: ({ response }) => put('GET_GROUP_MEMBER', response) })
