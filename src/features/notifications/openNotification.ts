import { NavigationService } from '../../navigation/NavigationService'
import { openEdition, openEntity } from '../../navigation/openEntity'
import type { NotificationRecord } from '../../records/NotificationRecord'
import { isParishAccount } from '../../session/isParishAccount'
import type { ServerRecord } from '../../types'
import { openNotice } from '../chat/openRoom'
import { NotificationTypeCodes, type Target } from './NotificationTypeCodes'

/** The page, post or person that a notice is about. */
export const subjectOf = ({
  ObjectId,
  groupCoAdminInviteId,
  businessCoAdminInviteId,
  parishCoAdminInviteId,
}: Partial<NotificationRecord>) =>
  groupCoAdminInviteId ?? businessCoAdminInviteId ?? parishCoAdminInviteId ?? ObjectId

const open = (target: Target | undefined, notice: Partial<NotificationRecord>) => {
  const id = subjectOf(notice)
  if (target === 'notices' || target === 'requests')
    return NavigationService.navigate('PushNotification', { index: target === 'requests' ? 1 : 0 })
  if (target === 'sender') {
    const sender = notice.sender ?? id
    return sender ? openEntity('user', sender) : undefined
  }
  if (!target || !id) return
  if (target === 'comments')
    return NavigationService.navigateToStackAction('VideoFeedCommentList', {
      postId: id,
      pageName: 'videoFeeds',
    })
  if (target !== 'edition') return openEntity(target, id, target === 'event' ? 'Event' : undefined)
  const { page } = NotificationTypeCodes[Number(notice.type)]
  if (page) openEdition(page, id)
}

/** Opens what a row of the notices is about. */
export const openNotification = (notice: NotificationRecord) =>
  open(NotificationTypeCodes[notice.type ?? 0]?.opens, notice)

/** The same from a row of the requests. */
export const openRequest = (notice: NotificationRecord) =>
  open(NotificationTypeCodes[notice.type ?? 0]?.fromRequests ?? 'sender', notice)

/** A notice of the phone that the user has tapped: one of the app's own carries `userInfo`, one of the server `_data`. */
interface TappedNotification {
  userInfo?: ServerRecord
  _data?: ServerRecord
}

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    notificationReceive: TappedNotification
  }
}

/** Opens what a tapped notice of the phone is about. The chat numbers its messages from 1 to 4, and names the room. */
export const notificationOpenInProperPage = ({ userInfo, _data }: TappedNotification) => {
  const data = userInfo ?? _data ?? {}
  const type = Number(data.type)
  const isKnown = type > 4 && type in NotificationTypeCodes
  if (!isKnown && ('chatRoomId' in data || 'user_id' in data)) return openNotice(data)
  const { opens, fromPhone = opens, asks } = NotificationTypeCodes[type] ?? {}
  // A parish has no list of notices: what it is asked stands among the requests alone.
  if (asks && isParishAccount()) return NavigationService.navigate('FriendRequests')
  open(fromPhone, { type, ObjectId: data.objectId })
}
