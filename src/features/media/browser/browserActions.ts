import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Answer, type Request, request, silent } from '../../../network/request'
import type { MediaCategory, MediaVideo } from '../../../records/MediaRecord'
import { type AppThunk, creators, put } from '../../../store/actions'
import type { RootState } from '../../../store/reducers'

/** A page of the videos of a category. */
interface AskedVideos {
  skip: number
  limit: number
  category: string
  searchTerm: string
  /** Only a list that shows one category asks for this. */
  sortByCategory?: 1
}

type Call = [endpoint: ApiKey, asked: Pick<Request, 'via' | 'query' | 'body'>]

/** How a browser asks for what it shows. */
interface Calls {
  /** The page that the browser shows. */
  pageId: (state: RootState) => string | null
  categories: (state: RootState) => Call
  videos: (asked: AskedVideos, state: RootState) => Call
}

/** They stand in a row, which does not page. */
const allCategories = { skip: 0, limit: 100 }

/** Fills a browser of videos. What comes for another page or category than the open one is dropped. */
const browserActions = (
  kind: 'MAIN' | 'PAGE',
  slice: 'mainMediaReducer' | 'pageMediaReducer',
  { pageId, ...calls }: Calls,
) => {
  const stored = {
    getMainMediaCategoriesDispatch: ({ data }: { data: MediaCategory[] }) =>
      put(`GET_${kind}_MEDIA_CATEGORIES`, data),
    getMainMediaVideosDispatch: ({ skip }: { skip: number }, { data }: { data: MediaVideo[] }) =>
      put(`GET_${kind}_MEDIA_VIDEOS`, { skip, data }),
    mainMediaVideosLastDispatch: ({ skip }: { skip: number }) => put(`${kind}_MEDIA_VIDEOS_LAST`, { skip }),
  }
  return {
    ...stored,
    getMainMediaCategories: (): AppThunk<Promise<Answer>> => (dispatch, getState) => {
      const page = pageId(getState())
      const [endpoint, asked] = calls.categories(getState())
      const take = (found: { data: MediaCategory[] }) =>
        pageId(getState()) === page ? stored.getMainMediaCategoriesDispatch(found) : undefined
      return dispatch(
        request(endpoint, {
          ...silent,
          ...asked,
          latest: `${kind} categories`,
          ok: ({ response }) => take(response),
          end: () => take({ data: [] }),
        }),
      )
    },
    /** Opens the category at this place of the row. */
    selectMainMediaCategory: (index: number) => put(`SELECT_${kind}_MEDIA_CATEGORY`, index),
    getMainMediaVideos:
      (body: AskedVideos): AppThunk<Promise<Answer>> =>
      (dispatch, getState) => {
        const [endpoint, asked] = calls.videos(body, getState())
        const isOpen = () => getState()[slice].selectedCategory === body.category
        return dispatch(
          request(endpoint, {
            ...silent,
            ...asked,
            latest: `${kind} videos`,
            ok: ({ response }) => (isOpen() ? stored.getMainMediaVideosDispatch(body, response) : undefined),
            end: () => (isOpen() ? stored.mainMediaVideosLastDispatch(body) : undefined),
          }),
        )
      },
  }
}

interface VideoLike {
  userId: string
  commentPostId: string
  /** Both as they were before the tap: the server turns the like round. */
  likeStatus: boolean
  likeCount: number
  emojiType: 0
}

/** The media of the whole community. */
export const MainMediaActions = {
  ...browserActions('MAIN', 'mainMediaReducer', {
    pageId: () => null,
    categories: () => ['getVideoCategory', { via: 'get', query: { ...allCategories, isGuidance: true } }],
    videos: ({ category, searchTerm, skip, limit }) => [
      'videoList',
      { via: 'get', query: { skip, limit, videoCategory: category, search: searchTerm } },
    ],
  }),
  ...creators({
    searchMainMedia: 'UPDATE_MAIN_MEDIA_SEARCH_TERM',
    selectMainMediaVideo: 'SELECT_MAIN_MEDIA_VIDEO',
    muteUnmuteMedia: 'MAIN_MEDIA_MUTED_PREFERENCE',
    updateMediaVisibleIndex: 'UPDATE_MAIN_MEDIA_VISIBLE_INDEX',
    videoFeedLikePostDispatch: 'VIDEO_FEED_LIKE_POST',
    updateCurrentMediaId: 'MAIN_MEDIA_CURRENTLY_PLAYING_ID',
  }),
  videoFeedLikePost: (body: VideoLike) =>
    request('videoFeedLikePost', {
      body,
      loader: 'none',
      ok: ({ response }) => put('VIDEO_FEED_LIKE_POST', { ...response, likeStatus: !body.likeStatus }),
    }),
}

/** The page whose media are open, as its requests name it. */
const pageTag = ({ pageMediaReducer }: RootState) => ({
  tagType: pageMediaReducer.objectType,
  tag: pageMediaReducer.objectId,
})

/** The media of a parish, a group or a business. */
export const PageMediaVideoActions = {
  ...browserActions('PAGE', 'pageMediaReducer', {
    pageId: state => state.pageMediaReducer.objectId,
    categories: state => [
      'getYouTubeChannelCategory',
      { body: { ...allCategories, ...pageTag(state), isActive: true } },
    ],
    // These are searched on the screen.
    videos: ({ category, searchTerm: _searchTerm, ...page }, state) => [
      'getVideosOfYouTubeChannels',
      { body: { ...page, ...pageTag(state), videoCategory: category } },
    ],
  }),
  ...creators({
    searchPageMedia: 'UPDATE_PAGE_MEDIA_SEARCH_TERM',
    selectMainMediaVideo: 'SELECT_PAGE_MEDIA_VIDEO',
  }),
}
