import { askAbout } from '../../../network/openPage'
import { type Answer, request, silent } from '../../../network/request'
import { type PageKind, pageKinds, pageName } from '../../../records/pageKinds'
import { idOf } from '../../../records/recordChange'
import type { AppThunk } from '../../../store/actions'
import { joinedStatus } from '../../../store/moves/statuses'
import { AppEventBus } from '../../../utils/AppEventBus'
import { followBusiness, leaveBusiness } from '../BusinessActions'
import { joinGroup, leaveGroup } from '../GroupMemberActions'
import { type AnyParish, parishRequest, sendParishChange } from '../ParishActions'
import { type Followed, type FollowKind, joinedFields } from './followState'

type Send = (page: Followed, follows: boolean) => AppThunk<Promise<Answer>>

const send: Record<FollowKind, Send> = {
  group: ({ _id: id = '', privacyType: joinType }, follows) =>
    (follows ? joinGroup : leaveGroup)({ id, joinType }),
  business: ({ _id: id = '', ...business }, follows) =>
    (follows ? followBusiness : leaveBusiness)({ id }, pageName('business', business)),
  parish: (parish, follows) =>
    sendParishChange(
      'joinParish',
      parishRequest(parish as AnyParish, follows ? 'follow' : 'leave'),
      follows ? 'joinParish' : 'leaveParish',
    ),
}

/** Every list that holds the page hears where the user stands to it: somebody may have let him in meanwhile. */
export const tellJoined = (kind: PageKind, id: string, { response }: Answer['reply']) => {
  const { joined } = pageKinds[kind].fields
  const status = kind === 'parish' ? response?.parishJoinStatus : response?.[joined]
  if (status !== undefined) AppEventBus.emit('recordChanged', { id, changes: joinedFields(kind, status) })
}
export const askJoined = (kind: PageKind, id: string) =>
  askAbout(
    id,
    request(pageKinds[kind].endpoints.detail, {
      ...silent,
      loader: 'none',
      body: { id },
      ok: reply => tellJoined(kind, id, reply),
    }),
  )

/**
 * Follows a page or leaves it, and tells every list that shows it. A refusal says why: the page may have changed, or
 * gone. What got lost may have been done.
 */
export const followPage =
  (kind: FollowKind, page: Followed, follows: boolean): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(send[kind](page, follows))
    if (['refused', 'lost'].includes(answer.outcome) && page._id) dispatch(askJoined(kind, page._id))
    if (answer.outcome !== 'ok') return answer
    const changes = joinedFields(kind, follows ? joinedStatus(page) : 0)
    // A church of the directory has a page in the app as well, with another id.
    const { _id: pageId, id: directoryId } = answer.reply.response?.parishData ?? {}
    for (const id of new Set([idOf(page), pageId, directoryId]))
      if (id !== undefined) AppEventBus.emit('recordChanged', { id, changes })
    return answer
  }
