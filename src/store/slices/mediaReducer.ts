import { slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    UPDATE_MEDIA_SCROLLVALUE: number
    UPDATE_MEDIA_OFFSETVALUE: number
    MEDIA_VIDEO_SCROLL_BEGIN: undefined
    MEDIA_VIDEO_SCROLL_END: undefined
  }
}

const initial = {
  /** Moves the header of the media tabs. */
  scrollValue: 0,
  offsetValue: 0,

  // Kept for the names alone: nothing reads what follows.
  contentHeight: 0,
  /** While the list moves, the item that may play stays the same. */
  isScrolling: false,
}

export const mediaReducer = slice(initial, ({ fix, set }) => {
  const openPage = fix({ scrollValue: 0 })
  return {
    UPDATE_MEDIA_SCROLLVALUE: set('scrollValue'),
    UPDATE_MEDIA_OFFSETVALUE: set({ offsetValue: '', isScrolling: () => true }),
    MEDIA_VIDEO_SCROLL_BEGIN: fix({ isScrolling: true }),
    MEDIA_VIDEO_SCROLL_END: fix({ isScrolling: false }),
    PARISH_DETAIL_VIEW: openPage,
    GROUP_SELECTED: openPage,
    GET_BUSINESS_DETAILS: openPage,
  }
})
