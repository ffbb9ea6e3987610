import type { PostRecord } from '../../records/PostRecord'
import { postCases } from '../moves/postCases'
import { noRows, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_EXPLORE_LIST: PostRecord[]
    LOAD_MORE_VIDEOS_AND_IMAGES: PostRecord[]
  }
}

const initial = { exploreVideosAndImages: noRows as PostRecord[] }

export const exploreReducer = slice(initial, ({ append, set }) => ({
  ...postCases('exploreVideosAndImages'),
  GET_EXPLORE_LIST: set('exploreVideosAndImages'),
  LOAD_MORE_VIDEOS_AND_IMAGES: append('exploreVideosAndImages'),
}))
