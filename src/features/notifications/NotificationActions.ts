import { quietly, request, silent } from '../../network/request'
import type { NotificationRecord } from '../../records/NotificationRecord'
import { creator, put } from '../../store/actions'
import { AppEventBus } from '../../utils/AppEventBus'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** Something has happened, or was read on another device. */
    notificationCountChanged: undefined
    noticeRead: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    CLEAR_NOTIFICATION: unknown
    GET_NOTIFICATION: NotificationPage
    SET_NOTIFICATION: string
    GET_TOTAL_NOTIFICATION_COUNT: number
    GET_NOTIFICATION_COUNT: number
    GET_FRIEND_REQUEST_COUNT: number
  }
}

interface NotificationPage {
  /** The `skip` of the page. */
  pg: number
  data: NotificationRecord[]
  isNotificationListLast: boolean
}
export const storeNotices = creator('GET_NOTIFICATION')
export const storeNoticeRead = creator('SET_NOTIFICATION')

export const getNotificationCount = (body: { action: string }) =>
  request('getNotificationCount', {
    ...silent,
    loader: 'none',
    body,
    ok: ({ response }) => put('GET_TOTAL_NOTIFICATION_COUNT', response.totalNotification),
  })

export const getNotificationNRequestCount = (_body?: { action: string }) =>
  request('getNotificationNRequestCount', {
    ...silent,
    loader: 'none',
    method: 'GET',
    ok: ({ response }) => [
      put('GET_NOTIFICATION_COUNT', response.totalNotification),
      put('GET_FRIEND_REQUEST_COUNT', response.friendNotification),
    ],
  })

interface ListParams {
  skip: number
  limit: number
  /** The user's own. */
  id: string
  isLoading: boolean
  isLoadMore: boolean
}
export const getNotificationList = (body: ListParams) =>
  request('notificationList', {
    ...silent,
    body,
    latest: true,
    loader: { isLoading: body.isLoading, isLoadMore: body.isLoadMore },
    ok: ({ response }) =>
      storeNotices({ pg: body.skip, data: response.notif, isNotificationListLast: false }),
    end: () => storeNotices({ pg: body.skip, data: [], isNotificationListLast: true }),
  })

export const readNotice = (body: { notificationId: string; status: 'Read' }) =>
  request('readNotification', {
    body,
    ok: () => {
      AppEventBus.emit('noticeRead')
      return storeNoticeRead(body.notificationId)
    },
    lost: quietly,
  })

export const clearNotificationList = (body: { action: 'Clear' }) =>
  request('clearNotification', {
    body,
    ok: () => {
      // What waits for an answer stays.
      AppEventBus.emit('notificationCountChanged')
      return put('CLEAR_NOTIFICATION', body)
    },
  })

// Kept for the names alone: nothing uses what follows.
export {
  readNotice as setNotificationList,
  storeNoticeRead as setNotifications,
  storeNotices as getNotifications,
}
