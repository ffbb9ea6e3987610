import type { MediaCategory, MediaVideo } from '../../records/MediaRecord'
import { onOpenPage } from '../moves/openPage'
import { videoBrowserFields, videoBrowserMoves } from '../moves/videoBrowser'
import { slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_PAGE_MEDIA_CATEGORIES: MediaCategory[]
    /** Its place in the list. */
    SELECT_PAGE_MEDIA_CATEGORY: number
    GET_PAGE_MEDIA_VIDEOS: RowPage<MediaVideo>
    PAGE_MEDIA_VIDEOS_LAST: { skip: number }
    SELECT_PAGE_MEDIA_VIDEO: string
    UPDATE_PAGE_MEDIA_SEARCH_TERM: string
  }
}

const initial = {
  ...videoBrowserFields,
  objectType: null as string | null,
  objectId: null as string | null,
}

const browser = videoBrowserMoves()

export const pageMediaReducer = slice(initial, () => ({
  GET_PAGE_MEDIA_CATEGORIES: browser.setCategories,
  SELECT_PAGE_MEDIA_CATEGORY: browser.select,
  GET_PAGE_MEDIA_VIDEOS: browser.videos,
  PAGE_MEDIA_VIDEOS_LAST: browser.videosEnd,
  SELECT_PAGE_MEDIA_VIDEO: browser.selectVideo,
  UPDATE_PAGE_MEDIA_SEARCH_TERM: browser.search,
  VIDEO_FEED_LIKE_POST: browser.liked,
  ...onOpenPage<typeof initial>(page => ({ ...initial, ...page })),
}))
