import { creators, put } from '../../store/actions'
import { followPage } from '../pages/follow/followPage'

// Kept for the names alone: nothing uses what follows.
export { sendFriendRequest as friendAction } from '../people/friendActions'

export const {
  searchAllDispatch,
  searchPeopleDispatch,
  searchGroupsDispatch,
  searchEventsDispatch,
  searchBusinessDispatch,
  searchParishDispatch,
  isLastDispatch,
  setToken,
  clearToken,
  friendAddDispatch,
  selectedJoiningParishIdsDispatch,
} = creators({
  searchAllDispatch: 'SEARCH_ALL',
  searchPeopleDispatch: 'SEARCH_PEOPLE',
  searchGroupsDispatch: 'SEARCH_GROUPS',
  searchEventsDispatch: 'SEARCH_EVENTS',
  searchBusinessDispatch: 'SEARCH_BUSINESS',
  searchParishDispatch: 'SEARCH_PARISH',
  isLastDispatch: 'IS_LAST',
  setToken: 'SEARCH_TOKEN_SET',
  clearToken: 'SEARCH_TOKEN_CLEAR',
  friendAddDispatch: 'SEARCH_ADD_FRIEND',
  selectedJoiningParishIdsDispatch: 'SELECTED_JOINING_PARISH',
})

export const parishFollowDispatch = (id: string, follow: boolean) =>
  put('SEARCH_FOLLOW_PARISH', { id, follow })
/** Gives up the search that runs. */
export const clearPreviousSearch = clearToken

/** Follows a parish that is known by its id and name, or leaves it. */
export const parishFollowAction = (body: { id: string; joinOrLeave: boolean }, name?: string) =>
  followPage('parish', { _id: body.id, name }, body.joinOrLeave)
