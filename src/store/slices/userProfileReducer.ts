import { AppSingleToken } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'
import { getObjectById, setObjectById } from '../perUser'
import { isPost, react } from '../reactions'
import { take } from '../records'
import { type Case, lastPageBy, noRecord, noRows, slice } from '../slice'

/** What belongs to the person on screen. */
const person = {
  profile: noRecord,
  endorsedList: noRows,
  groupMember: noRows,
}

/** Beside these fields stands an entry for each user id: the first posts of that user. */
const initial = {
  ...person,
  selectedUserId: null as string | null,
  feeds: noRows,
  isLastPage: false,
}

type State = typeof initial

const selectUser: Case<State> = (state, id) => ({
  ...state,
  ...(id === state.selectedUserId ? {} : person),
  selectedUserId: id,
  feeds: noRows,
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

const share: Case<State> = (state, id) => {
  const post = state.feeds.find(held => isPost(held, id))
  if (!post) return state
  const me: ServerRecord = take(AppSingleToken, ['profilePic', 'name', 'prefix', 'suffix'])
  const repostUserDetails = { userId: AppSingleToken._id, ...me, badge: 0 }
  return { ...state, feeds: [{ ...post, isRepost: true, repostUserDetails }, ...state.feeds] }
}

export const userProfileReducer = slice(initial, ({ dropRows, fix, page, patchRows, set }) => {
  const feedPage = page('feeds', { rows: 'data', last: { isLastPage: lastPageBy.limit } })
  return {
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
    LIKE_POST: patchRows('feeds', 'commentPostId', react),
    SHARE_POST: share,
    DELETE_POST: dropRows('feeds', isPost),
  }
})
