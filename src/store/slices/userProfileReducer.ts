import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import type { ServerRecord } from '../../types'
import { getObjectById, setObjectById } from '../perUser'
import { postCases } from '../postCases'
import { type Case, lastPageBy, noRecord, noRows, slice } from '../slice'

/** What belongs to the person on screen. */
const person = {
  profile: noRecord,
  endorsedList: noRows as UserRecord[],
  groupMember: noRows as UserRecord[],
}

/** Beside these fields stands an entry for each user id: the first posts of that user. */
const initial = {
  ...person,
  selectedUserId: null as string | null,
  feeds: noRows as PostRecord[],
  isLastPage: false,
}

type State = typeof initial

const selectUser: Case<State> = (state, id) => ({
  ...state,
  ...(id === state.selectedUserId ? {} : person),
  selectedUserId: id,
  feeds: noRows as PostRecord[],
  isLastPage: false,
  ...getObjectById(state, 'user', id),
})

/** The device would fill up with the posts of everybody whom the user ever looked at. */
const keptUsers = 20

const keepFirstPosts: Case<State> = (state, payload) => {
  const next = { ...state, ...setObjectById(state, 'user', payload.id, payload) }
  const users = Object.keys(next).filter(key => !(key in initial))
  for (const id of users.slice(0, -keptUsers)) delete (next as ServerRecord)[id]
  return next
}

export const userProfileReducer = slice(initial, ({ fix, page, set }) => {
  const feedPage = page('feeds', { rows: 'data', last: { isLastPage: lastPageBy.limit } })
  return {
    ...postCases('feeds'),
    SELECT_USER: selectUser,
    GET_USER_PROFILE: set('profile'),
    USER_PROFILE_RESET: fix({ profile: null }),
    GET_GROUP_MEMBER: set({ groupMember: 'data' }),
    GROUP_MEMBER_LIST_RESET: fix({ groupMember: [] }),
    GET_ENDORSED_LIST: set('endorsedList'),
    // A late page of somebody else is kept for them, not shown.
    GET_USER_FEEDS: (state, payload, action) => {
      const { id = state.selectedUserId } = payload
      const next = keepFirstPosts(state, { ...payload, id }, action)
      return id === state.selectedUserId ? feedPage(next, payload, action) : next
    },
  }
})
