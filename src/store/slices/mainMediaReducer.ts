import type { MediaCategory, MediaVideo } from '../../records/MediaRecord'
import { videoBrowserFields, videoBrowserMoves } from '../moves/videoBrowser'
import { slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_MAIN_MEDIA_CATEGORIES: MediaCategory[]
    /** Its place in the list. */
    SELECT_MAIN_MEDIA_CATEGORY: number
    GET_MAIN_MEDIA_VIDEOS: RowPage<MediaVideo>
    MAIN_MEDIA_VIDEOS_LAST: { skip: number }
    SELECT_MAIN_MEDIA_VIDEO: string
    UPDATE_MAIN_MEDIA_SEARCH_TERM: string
    VIDEO_FEED_LIKE_POST: MediaVideo
    MAIN_MEDIA_CURRENTLY_PLAYING_ID: string
    UPDATE_MAIN_MEDIA_VISIBLE_INDEX: number
    MAIN_MEDIA_MUTED_PREFERENCE: boolean
  }
}

const initial = {
  ...videoBrowserFields,
  currentlyPlayingId: '',

  // Kept for the names alone: nothing reads what follows.
  /** The most visible row, whose video plays. */
  currentlyVisibleIndex: 0,
  mutedPreference: false,
}

const browser = videoBrowserMoves()

export const mainMediaReducer = slice(initial, ({ set }) => ({
  GET_MAIN_MEDIA_CATEGORIES: browser.setCategories,
  SELECT_MAIN_MEDIA_CATEGORY: browser.select,
  GET_MAIN_MEDIA_VIDEOS: browser.videos,
  MAIN_MEDIA_VIDEOS_LAST: browser.videosEnd,
  SELECT_MAIN_MEDIA_VIDEO: browser.selectVideo,
  UPDATE_MAIN_MEDIA_SEARCH_TERM: browser.search,
  VIDEO_FEED_LIKE_POST: browser.liked,
  MAIN_MEDIA_CURRENTLY_PLAYING_ID: set('currentlyPlayingId'),
  UPDATE_MAIN_MEDIA_VISIBLE_INDEX: set('currentlyVisibleIndex'),
  MAIN_MEDIA_MUTED_PREFERENCE: set('mutedPreference'),
}))
