import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import type { ServerRecord } from '../../types'

/** Lists that a slice keeps for each user it has shown: posts of a profile, friends of a person. */
type Kind = 'user' | 'friend' | (string & {})
type UserId = string | number | null | undefined

const isGiven = (id: UserId) => id !== undefined && id !== null && id !== ''
/** The slice has an entry for each of them beside its own fields. */
const entryOf = (state: ServerRecord, id: UserId): ServerRecord | undefined =>
  isGiven(id) ? state[String(id)] : undefined

/** What a page of a user's list changes of the slice. */
export const setObjectById = (
  state: ServerRecord,
  kind: Kind,
  id: UserId,
  payload: ServerRecord,
): ServerRecord | undefined => {
  const entry = entryOf(state, id)
  const isFirst = !Number(payload.skip)
  if (kind === 'user') {
    if (!isGiven(id)) return { ...state }
    // Only the first page is kept: it fills the screen until the server answers.
    const userFeeds = isFirst ? [...(payload.data ?? [])] : (entry?.userFeeds ?? [])
    return { [String(id)]: { userOBj: {}, userFeeds, isLastPage: state.isLastPage } }
  }
  if (kind === 'friend') {
    const arrived = payload.response?.data ?? []
    const kept = {
      friendAllList_: isFirst || !entry ? arrived : [...entry.friendAllList_, ...arrived],
      isFriendListApiCallingFromFriendListPageAllList_: false,
    }
    return isGiven(id) ? { [String(id)]: kept } : kept
  }
}

/** The fields of the kind alone. */
interface Shown {
  feeds?: PostRecord[]
  isLastPage?: boolean
  friendAllList?: UserRecord[]
  isFriendListApiCallingFromFriendListPageAllList?: boolean
}

/** The list kept for a user, as fields of the slice. */
export const getObjectById = (state: ServerRecord, kind: Kind, id: UserId): Shown | undefined => {
  const entry = entryOf(state, id)
  if (kind === 'user') return entry ? { feeds: entry.userFeeds, isLastPage: entry.isLastPage } : {}
  if (kind === 'friend')
    return entry
      ? {
          friendAllList: entry.friendAllList_,
          isFriendListApiCallingFromFriendListPageAllList:
            entry.isFriendListApiCallingFromFriendListPageAllList_,
        }
      : { friendAllList: state.friendAllList_ }
}
