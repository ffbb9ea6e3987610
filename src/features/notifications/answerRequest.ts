import { type Answer, request } from '../../network/request'
import type { NotificationRecord } from '../../records/NotificationRecord'
import type { AppThunk } from '../../store/actions'
import { AppEventBus } from '../../utils/AppEventBus'
import { answerCoAdminInvite, answerInvitation, coAdminQuestion } from '../pages/invitations'
import { sendFriendRequest } from '../people/friendActions'
import { type Asked, NotificationTypeCodes } from './NotificationTypeCodes'
import { subjectOf } from './openNotification'

/** Whether somebody belongs to a page from now on: for its administrators to say. */
const letIn = (page: 'group' | 'business', { _id: id }: NotificationRecord, accepts: boolean) =>
  request(page === 'group' ? 'acceptGroupJoinRequest' : 'acceptBusinessJoinRequest', {
    body: { id, action: accepts ? 1 : 2 },
    ok: () => AppEventBus.emit('reloadFriendRequests'),
  })

/** Answers what a notice asks. Every list that holds it asks anew. */
export const answerRequest = (
  notice: NotificationRecord,
  accepts: boolean,
): AppThunk<Promise<Answer>> | undefined => {
  const type = NotificationTypeCodes[notice.type ?? 0] as Asked | undefined
  const page = { _id: subjectOf(notice) ?? '', name: notice.notificationTitle }
  switch (type?.asks) {
    case 'friendship':
      return sendFriendRequest({ id: notice.sender ?? '', status: accepts ? 'accept' : 'reject' })
    case 'toLetIn':
      return letIn(type.page, notice, accepts)
    case 'toJoin':
      return answerInvitation(type.page, page._id, accepts)
    case 'toRun':
      return answerCoAdminInvite(type.page, page, accepts)
  }
}

/** What the user is asked before the answer goes out. */
export const questionBefore = ({ type = 0, notificationTitle = '' }: NotificationRecord, accepts: boolean) =>
  NotificationTypeCodes[type]?.asks === 'toRun' ? coAdminQuestion(notificationTitle, accepts) : undefined
