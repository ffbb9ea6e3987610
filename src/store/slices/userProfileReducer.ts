import type { PostRecord } from '../../records/PostRecord'
import type { ProfileRecord } from '../../records/ProfileRecord'
import type { UserRecord } from '../../records/UserRecord'
import type { ServerRecord } from '../../types'
import { getObjectById, setObjectById } from '../moves/perUser'
import { postCases } from '../moves/postCases'
import type { AppAction, PayloadOf } from '../Payloads'
import { type Case, lastPageBy, noRecord, noRows, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_USER_PROFILE: ProfileRecord
    USER_PROFILE_RESET: undefined
    GET_GROUP_MEMBER: { data: UserRecord[] }
    GROUP_MEMBER_LIST_RESET: undefined
    GET_ENDORSED_LIST: UserRecord[]
    /** The posts of the user with this id, or of the one on screen. */
    GET_USER_FEEDS: RowPage<PostRecord> & { id?: string }
  }
}

/** What belongs to the person on screen. */
const person = {
  profile: noRecord as ProfileRecord | null,
  endorsedList: noRows as UserRecord[],
  groupMember: noRows as UserRecord[],
}

/** Beside these fields stands an entry for each user id: the first posts of that user. */
const initial = {
  selectedUserId: null as string | null,

  // Kept for the names alone: nothing reads what follows.
  ...person,
  feeds: noRows as PostRecord[],
  isLastPage: false,
}

type State = typeof initial

const selectUser: Case<State, string> = (state, id) => ({
  ...state,
  ...(id === state.selectedUserId ? {} : person),
  selectedUserId: id,
  feeds: noRows as PostRecord[],
  isLastPage: false,
  ...getObjectById(state, 'user', id),
})

/** The device would fill up with the posts of everybody whom the user ever looked at. */
const keptUsers = 20

const keepFirstPosts: Case<State, PayloadOf<'GET_USER_FEEDS'>> = (state, payload) => {
  const next = { ...state, ...setObjectById(state, 'user', payload.id, payload) }
  for (const id of idsIn(next).slice(0, -keptUsers)) delete (next as ServerRecord)[id]
  return next
}

const idsIn = (state: State) => Object.keys(state).filter(key => !(key in initial))

/** The posts of a user's last visit, if there was one. */
export const firstPostsOf = (state: State, id: string): PostRecord[] | undefined =>
  getObjectById(state, 'user', id)?.feeds

const kept = slice({ userFeeds: noRows }, () => postCases('userFeeds'))
/** What happens to a post reaches the kept ones as well: they show again. */
const everywhere = Object.fromEntries(
  (Object.entries(postCases('feeds')) as [string, Case<State, unknown>][]).map(([type, change]) => [
    type,
    (state: State, payload: unknown, action: AppAction) => {
      const before: ServerRecord = state
      const after = Object.fromEntries(idsIn(state).map(id => [id, kept(before[id], action)]))
      const isSame = Object.keys(after).every(id => after[id] === before[id])
      const next = change(state, payload, action)
      return isSame ? next : { ...next, ...after }
    },
  ]),
)

export const userProfileReducer = slice(initial, ({ fix, page, set }) => {
  const feedPage = page('feeds', { rows: 'data', last: { isLastPage: lastPageBy.limit } })
  return {
    ...everywhere,
    SELECT_USER: selectUser,
    GET_USER_PROFILE: set('profile'),
    USER_PROFILE_RESET: fix({ profile: null }),
    GET_GROUP_MEMBER: set({ groupMember: 'data' }),
    GROUP_MEMBER_LIST_RESET: fix({ groupMember: [] }),
    GET_ENDORSED_LIST: set('endorsedList'),
    // A late page of somebody else is kept for them, not shown.
    GET_USER_FEEDS: (state, payload, action) => {
      const { id = state.selectedUserId } = payload
      const next = keepFirstPosts(state, { ...payload, id: id ?? undefined }, action)
      return id === state.selectedUserId ? feedPage(next, payload, action) : next
    },
  }
})
