import { idOf } from '../../../lists/paging/useLiveRows'
import type { Answer } from '../../../network/request'
import { pageKinds, pageName } from '../../../records/pageKinds'
import type { AppThunk } from '../../../store/actions'
import { joinedStatus } from '../../../store/moves/statuses'
import { AppEventBus } from '../../../utils/AppEventBus'
import { followBusiness, leaveBusiness } from '../BusinessActions'
import { joinGroup, leaveGroup } from '../GroupMemberActions'
import { type AnyParish, parishRequest, sendParishChange } from '../ParishActions'
import type { Followed, FollowKind } from './followState'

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

/** Follows a page or leaves it, and tells every list that shows it. A refusal changes nothing, and says why. */
export const followPage =
  (kind: FollowKind, page: Followed, follows: boolean): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(send[kind](page, follows))
    if (answer.outcome !== 'ok') return answer
    const changes = { [pageKinds[kind].fields.joined]: follows ? joinedStatus(page) : 0 }
    // A church of the directory has a page in the app as well, with another id.
    const { _id: pageId, id: directoryId } = answer.reply.response?.parishData ?? {}
    for (const id of new Set([idOf(page), pageId, directoryId]))
      if (id !== undefined) AppEventBus.emit('recordChanged', { id, changes })
    return answer
  }
