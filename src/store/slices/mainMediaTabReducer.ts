import { slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    MAIN_MEDIA_TAB_CHANGE: number
    MAIN_MEDIA_TAB_RESET: undefined
  }
}

const initial = {
  index: 0,

  // Kept for the names alone: nothing reads what follows.
  routes: [
    { key: 'first', title: 'Explore' },
    { key: 'second', title: 'Videos' },
  ],
}

export const mainMediaTabReducer = slice(initial, ({ set }) => ({
  MAIN_MEDIA_TAB_CHANGE: set('index'),
  MAIN_MEDIA_TAB_RESET: () => initial,
}))
