import { slice } from '../slice'

const initial = {
  index: 0,
  routes: [
    { key: 'first', title: 'Explore' },
    { key: 'second', title: 'Videos' },
  ],
}

export const mainMediaTabReducer = slice(initial, ({ set }) => ({
  MAIN_MEDIA_TAB_CHANGE: set('index'),
  MAIN_MEDIA_TAB_RESET: () => initial,
}))
