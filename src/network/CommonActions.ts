import { ActionTypes } from '../store/ActionTypes'
import { type AppAction, type AppThunk, creator, put } from '../store/actions'
import type { ServerRecord } from '../types'
import { quietly, request, silent } from './request'

declare module '../store/Payloads' {
  interface Payloads {
    LEFT_DRAWER_OPEN: boolean
    IS_VIDEO_START_FROM_HERE: string
    START_VIDEO_PLAY: PlayingVideoEntry
    CURRENT_VIDEO_PLAY_LIST: PlayingVideoEntry
    STOP_VIDEO_PLAY: ''
    GET_NOTIFICATION: NotificationPage
    SET_NOTIFICATION: string
    GET_TOTAL_NOTIFICATION_COUNT: number
    GET_NOTIFICATION_COUNT: number
    GET_FRIEND_REQUEST_COUNT: number
  }
}

/** For code that sends by itself; `request` keeps the loader of its own. */
export const showLoader = (isShow: boolean, url: string): AppAction => ({
  type: ActionTypes.SHOW_LOADER,
  isShow,
  payload: url,
})
export const showLoadeMore = (
  isShow: boolean,
  isLoading: boolean,
  isLoadMore: boolean,
  url: string,
): AppAction => ({ type: ActionTypes.SHOW_LOAD_MORE, isShow, isLoading, isLoadMore, payload: url })

export const openOrCloseDrawer = creator('LEFT_DRAWER_OPEN')

/** A player and how to stop it. An empty id with no player stops all. */
export interface PlayingVideoEntry {
  id: string
  videoInstance: (() => void) | null
}
/** Names the list whose videos may play. */
export const videoStartPage = creator('IS_VIDEO_START_FROM_HERE')
export const startYoutubePlayer = creator('START_VIDEO_PLAY')
/** Registers a player that starts, which stops the others; embedded ones only with `stopsEmbedded`. */
export const currentlyVideoPlayingInstance =
  (entry: PlayingVideoEntry, stopsEmbedded = true): AppThunk =>
  dispatch => {
    dispatch(put('CURRENT_VIDEO_PLAY_LIST', entry))
    if (stopsEmbedded) dispatch(put('STOP_VIDEO_PLAY', ''))
  }

interface NotificationPage {
  /** The `skip` of the page. */
  pg: number
  data: ServerRecord[]
  isNotificationListLast: boolean
}
export const getNotifications = creator('GET_NOTIFICATION')
export const setNotifications = creator('SET_NOTIFICATION')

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
    loader: { isLoading: body.isLoading, isLoadMore: body.isLoadMore },
    ok: ({ response }) =>
      getNotifications({ pg: body.skip, data: response.notif, isNotificationListLast: false }),
    end: () => getNotifications({ pg: body.skip, data: [], isNotificationListLast: true }),
  })

export const setNotificationList = (body: { notificationId: string; status: 'Read' }) =>
  request('readNotification', { body, ok: () => setNotifications(body.notificationId), lost: quietly })

export const clearNotificationList = (body: { action: 'Clear' }) =>
  request('clearNotification', { body, ok: () => put('CLEAR_NOTIFICATION', body), lost: quietly })

/** What uploads to the cloud storage need. It is kept in memory alone. */
export const getS3Config = () =>
  request('getConfig', {
    via: 'get',
    ok: ({ response }) => response?.S3_BUCKET && put('GET_S3_CONFIGURATION', response.S3_BUCKET),
    lost: quietly,
  })
