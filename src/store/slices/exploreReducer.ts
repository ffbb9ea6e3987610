import { noRows, slice } from '../slice'

const initial = { exploreVideosAndImages: noRows }

export const exploreReducer = slice(initial, ({ append, set }) => ({
  GET_EXPLORE_LIST: set('exploreVideosAndImages'),
  LOAD_MORE_VIDEOS_AND_IMAGES: append('exploreVideosAndImages'),
}))
