import type { DirectoryParish } from '../../../records/ParishRecord'
import { type AnyPage, joinStatusOf, type PageKind, pageKinds } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { RootState } from '../../../store/reducers'

/** The kinds of pages that one follows. Events are attended. */
export type FollowKind = Exclude<PageKind, 'event'>

/** A page to follow. A church of the directory has an `id`, and no `_id`. */
export type Followed = Partial<AnyPage & Pick<DirectoryParish, 'id'>>

/** Ids of the pages whose request is on its way. */
export const running: Record<FollowKind, (state: RootState) => readonly (string | number)[]> = {
  group: state => state.GroupReducer.selectedGroupJoinOrLeave,
  business: state => state.businessReducer.selectedBusinessId,
  parish: state => state.searchReducer.selectedJoiningParishIds,
}

/** How the user stands to a page. */
type FollowState = 'none' | 'pending' | 'following'

const states: Record<number, FollowState | undefined> = { 0: 'none', 1: 'pending', 2: 'following' }

/** The user's `JoinStatus`. Nobody waits any longer for a page that has been opened to all. */
export const joinStatus = (kind: FollowKind, page: Followed) => {
  const status = joinStatusOf(page[pageKinds[kind].fields.joined])
  return status === 1 && kind !== 'parish' && Number(page.privacyType) === 1 ? 0 : status
}

/** What a record says of that: in lists, and on a group's own page. */
export const joinedFields = (kind: PageKind, status: unknown) => ({
  [pageKinds[kind].fields.joined]: status,
  ...(kind === 'group' && { groupMemberStatus: joinStatusOf(status) === 2, groupStatus: undefined }),
})

/** None at all for pages that offer no way in: groups and businesses by invitation, and the user's own. */
export const followState = (kind: FollowKind, page: Followed): FollowState | undefined => {
  const { creator } = pageKinds[kind].fields
  const isShut = Number(page.privacyType) === 2 || page[creator] === AppSingleToken._id
  if (kind !== 'parish' && isShut) return
  return states[joinStatus(kind, page)]
}
