import type { NotificationRecord } from '../../records/NotificationRecord'
import type { PayloadOf } from '../Payloads'
import { type Case, firstPage, noRows, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_NOTIFICATION_LAST: undefined
  }
}

/** Stops a player; does nothing once its screen has closed. */
type Stop = () => void

/** What an upload to the cloud storage needs. Its keys stay in memory and out of the log. */
export interface UploadConfig {
  acl: string
  keyPrefix: string
  bucket: string
  region: string
  accessKey: string
  secretKey: string
  successActionStatus: number
}

const initial = {
  isShow: false,
  /** Addresses of the running requests, one entry for each. */
  apisLoading: [] as string[],
  isDrawerOpen: false,
  /** Name of the list whose videos may play. */
  videoPlayInPage: '',
  currentlyVideoPlayList: [] as { id: string; instance: Stop }[],
  youtubeInstance: null as Stop | null,
  // Empty texts until the server has answered once.
  notificationCount: '' as number | '',
  friendRequestCount: '' as number | '',
  notificationList: noRows as NotificationRecord[],
  s3ConfigObj: null as UploadConfig | null,

  // Kept for the names alone: nothing reads what follows.
  isLoading: false,
  isLoadMore: false,
  isYoutubePlayerStart: false,
  youtubePlayerStartId: '',
  totalNotificationCount: '' as number | '',
  isNotificationListLast: false,
}

type State = typeof initial

const keepRequests: Case<State, string> = (state, url, { isShow }) => ({
  ...state,
  isShow,
  apisLoading: isShow ? [...state.apisLoading, url] : state.apisLoading.filter(running => running !== url),
})

/** A player that starts stops those of all other posts, which are then forgotten. */
const switchVideo: Case<State, PayloadOf<'CURRENT_VIDEO_PLAY_LIST'>> = (state, { id, videoInstance }) => {
  for (const player of state.currentlyVideoPlayList) if (player.id !== id) player.instance()
  const left = state.currentlyVideoPlayList.filter(player => player.id === id)
  return {
    ...state,
    currentlyVideoPlayList: videoInstance ? [...left, { id, instance: videoInstance }] : left,
  }
}

const stopYoutube: Case<State, unknown> = state => {
  state.youtubeInstance?.()
  return { ...state, isYoutubePlayerStart: true, youtubeInstance: null }
}

/** The same in the server's words. */
export interface Bucket extends Pick<UploadConfig, 'acl' | 'keyPrefix' | 'region'> {
  BUCKET_NAME: string
  ACCESS_KEY_ID: string
  SECRET_ACCESS_KEY: string
}

const uploadConfig = (bucket: Bucket): UploadConfig => ({
  acl: bucket.acl,
  keyPrefix: bucket.keyPrefix,
  bucket: bucket.BUCKET_NAME,
  region: bucket.region,
  accessKey: bucket.ACCESS_KEY_ID,
  secretKey: bucket.SECRET_ACCESS_KEY,
  successActionStatus: 201,
})

export const loaderReducer = slice(initial, ({ fix, page, patchRows, set }) => ({
  SHOW_LOADER: keepRequests,
  SHOW_LOAD_MORE: (state, url, action) => ({
    ...keepRequests(state, url, action),
    isLoading: action.isLoading,
    isLoadMore: action.isLoadMore,
  }),
  LEFT_DRAWER_OPEN: set('isDrawerOpen'),
  IS_VIDEO_START_FROM_HERE: set('videoPlayInPage'),
  CURRENT_VIDEO_PLAY_LIST: switchVideo,
  STOP_VIDEO_PLAY: stopYoutube,
  START_VIDEO_PLAY: set({
    isYoutubePlayerStart: () => false,
    youtubePlayerStartId: 'id',
    youtubeInstance: 'videoInstance',
  }),
  GET_TOTAL_NOTIFICATION_COUNT: set('totalNotificationCount'),
  GET_NOTIFICATION_COUNT: set('notificationCount'),
  GET_FRIEND_REQUEST_COUNT: set('friendRequestCount'),
  GET_NOTIFICATION: page('notificationList', {
    rows: 'data',
    first: firstPage.pageIsZero,
    also: { isNotificationListLast: 'isNotificationListLast' },
  }),
  GET_NOTIFICATION_LAST: fix({ isNotificationListLast: true }),
  SET_NOTIFICATION: patchRows('notificationList', '', () => ({ readStatus: 1 })),
  CLEAR_NOTIFICATION: fix({ notificationList: [], totalNotificationCount: 0 }),
  GET_S3_CONFIGURATION: set({
    s3ConfigObj: (bucket, { s3ConfigObj }) => (bucket ? uploadConfig(bucket) : s3ConfigObj),
  }),
}))
