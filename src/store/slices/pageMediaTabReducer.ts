/*
 * Remembers which media tab of a page is shown; opening a page restores the initial state and so
 * brings back the tab at index 0.
 */
import { onOpenPage } from '../moves/openPage'
import { slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    PAGE_MEDIA_TAB_CHANGE: number
  }
}

const initial = {
  index: 0,

  // Kept for the names alone: nothing reads what follows.
  routes: [
    { key: 'first', title: 'Videos' },
    { key: 'second', title: 'News' },
  ],
}

export const pageMediaTabReducer = slice(initial, ({ set }) => ({
  ...onOpenPage(() => initial),
  PAGE_MEDIA_TAB_CHANGE: set('index'),
}))
