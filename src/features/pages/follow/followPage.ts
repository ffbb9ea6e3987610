import { idOf } from '../../../lists/paging/useLiveRows'
import type { Answer } from '../../../network/request'
import { pageKinds, pageName } from '../../../records/pageKinds'
import type { AppThunk } from '../../../store/actions'
import { joinedStatus } from '../../../store/moves/statuses'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { leaveBusiness, saveBusiness } from '../BusinessActions'
import { discoveryJoinGroup, groupLeaveApi } from '../GroupMemberActions'
import { type AnyParish, commonApiForPostData, parishRequest } from '../ParishActions'
import type { FollowKind } from './followState'

type Send = (page: ServerRecord, follows: boolean) => AppThunk<Promise<Answer>>

const send: Record<FollowKind, Send> = {
  group: ({ _id: id, privacyType: joinType }, follows) =>
    (follows ? discoveryJoinGroup : groupLeaveApi)({ id, joinType }),
  business: (business, follows) =>
    (follows ? saveBusiness : leaveBusiness)({ id: business._id }, pageName('business', business)),
  parish: (parish, follows) =>
    commonApiForPostData(
      'joinParish',
      parishRequest(parish as AnyParish, follows ? 'follow' : 'leave'),
      follows ? 'joinParish' : 'leaveParish',
    ),
}

/** Follows a page or leaves it, and tells every list that shows it. A refusal changes nothing, and says why. */
export const followPage =
  (kind: FollowKind, page: ServerRecord, follows: boolean): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(send[kind](page, follows))
    if (answer.outcome !== 'ok') return answer
    const changes = { [pageKinds[kind].fields.joined]: follows ? joinedStatus(page) : 0 }
    const id = idOf(page)
    // A church of the directory has a page in the app as well, with another id.
    const pageId = answer.reply.response?.parishData?._id ?? id
    for (const held of new Set([id, pageId])) AppEventBus.emit('recordChanged', { id: held, changes })
    return answer
  }
