import type { ApiKey } from '../../network/ApiEndpoints'
import { request, silent } from '../../network/request'
import type { MediaPageKind } from '../../records/pageKinds'
import type { YoutubeChannel } from '../../records/SourceRecord'
import { type AppThunk, creators, put } from '../../store/actions'
import type { RootState } from '../../store/reducers'
import { type AppEvent, AppEventBus } from '../../utils/AppEventBus'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** A site of the open page has been switched on or off. */
    reloadPageFeeds: undefined
    /** The same for its channels; some may be new, or gone. */
    reloadYoutubeFeeds: undefined
  }
}

/** How most requests name a page. */
interface PageTag {
  tagType: MediaPageKind
  tag: string
}
interface PageAsked {
  pageType: MediaPageKind
  pageForId: string
}
interface FeedAsked extends PageAsked {
  skip: number
  limit: number
  category: string
  categoryId: string
  search: string
}
interface Switched {
  categoryId: string
  pageFor: MediaPageKind
  pageForId: string
  action: 'enable' | 'disable'
}

/** The sites whose news a page shows, and the channels whose videos it shows, are kept alike. */
const tables = {
  sites: {
    slice: 'websiteReducer',
    categories: 'GET_PAGE_CATEGORIES',
    status: 'disableAndEnableWebsite',
    turned: 'UPDATE_WEBSITE_STATUS',
    changed: 'reloadPageFeeds',
    feed: 'pageNewsFeed',
    page: 'PAGE_NEWS_FEED',
    end: 'PAGE_NEWS_FEED_LAST',
  },
  channels: {
    slice: 'youtubeReducer',
    categories: 'GET_YOUTUBE_CHANNEL_CATEGORIES',
    status: 'disableAndEnableYouTubeChannel',
    turned: 'UPDATE_YOUTUBE_CHANNEL_STATUS',
    changed: 'reloadYoutubeFeeds',
    feed: 'getVideosOfYouTubeChannels',
    page: 'YOUTUBE_CHANNEL_FEED',
    end: 'YOUTUBE_CHANNEL_FEED_LAST',
  },
} as const

/** Tells of a change once the store has it. */
const tell =
  (changed: AppEvent): AppThunk =>
  () =>
    AppEventBus.emit(changed)

/** What comes for a page that is no longer open is dropped. */
const sourceActions = (of: keyof typeof tables) => {
  const { slice, categories, status, turned, changed, feed, page, end } = tables[of]
  const isOpen = (state: RootState, { pageForId }: PageAsked) => state[slice].objectId === pageForId
  return {
    getPageCategories: (body: PageAsked) =>
      request('getCategoryList', {
        ...silent,
        via: 'basic',
        loader: 'none',
        latest: categories,
        body,
        ok: ({ response }, _dispatch, getState) =>
          isOpen(getState(), body) ? put(categories, response) : undefined,
      }),
    updateStatus: (id: string, body: Switched) =>
      request(status, { body, ok: () => [put(turned, id), tell(changed)] }),
    getFeed: (body: FeedAsked) =>
      request(feed, {
        ...silent,
        latest: page,
        body,
        ok: ({ response }, _dispatch, getState) =>
          isOpen(getState(), body) ? put(page, { data: response.data, skip: body.skip }) : undefined,
        end: (_reply, _dispatch, getState) =>
          isOpen(getState(), body) ? put(end, { skip: body.skip }) : undefined,
      }),
  }
}

const sites = sourceActions('sites')
export const WebsiteActions = {
  getPageCategories: sites.getPageCategories,
  getPageNewsFeed: sites.getFeed,
  updateWebsiteStatus: (body: Switched & { websiteId: string }) => sites.updateStatus(body.websiteId, body),
  getWebsites: (params: { skip: number; limit: number; id?: string }) =>
    request('getRssWebsite', {
      via: 'get',
      query: { skip: params.skip, limit: params.limit, categoryId: params.id || undefined },
      latest: true,
      ok: ({ response }) => put('GET_WEBSITES', { response, params }),
      end: () => put('GET_WEBSITES_LIST_END', params.skip),
    }),
  ...creators({
    setWebsites: 'SET_WEBSITES',
    clearWebsites: 'CLEAR_WEBSITES',
    clearCategories: 'CLEAR_PAGE_CATEGORIES',
    pageNewsFeeds: 'PAGE_NEWS_FEED',
    pageNewsFeedsLast: 'PAGE_NEWS_FEED_LAST',
  }),
}

interface Added extends PageTag {
  videoCategory: string
  publisherName: string
}
const added =
  <Body extends Added>(endpoint: ApiKey, type: 'ADD_YOUTUBE_CHANNEL' | 'ADD_YOUTUBE_VIDEO') =>
  (body: Body) =>
    request(endpoint, {
      body,
      once: true,
      ok: ({ response }) => [
        put(type, { ...body, ...(response.data as YoutubeChannel) }),
        tell('reloadYoutubeFeeds'),
      ],
    })

const channels = sourceActions('channels')
export const YoutubeChannelActions = {
  getPageCategories: channels.getPageCategories,
  getYoutubeVideoFeed: channels.getFeed,
  updateChannelStatus: (body: Switched & { channelId: string }) =>
    channels.updateStatus(body.channelId, body),
  getChannels: (body: PageTag & { videoCategory: string; isGuidance: false; skip?: number }) =>
    request('getYoutubeChannels', {
      ...silent,
      latest: true,
      body,
      ok: ({ response }, _dispatch, getState) =>
        getState().youtubeReducer.categoryId === body.videoCategory
          ? put('GET_YOUTUBE_CHANNEL', { response: response.data, params: body })
          : undefined,
      end: () => put('GET_YOUTUBE_CHANNEL_LIST_END', Number(body.skip) || 0),
    }),
  addChannel: added<Added & { youtubeChannelUrl: string }>('addYouTubeChannel', 'ADD_YOUTUBE_CHANNEL'),
  addVideo: added<Added & { videoUrl: string }>('addYoutubeVideo', 'ADD_YOUTUBE_VIDEO'),
  deleteChannel: (body: { id: string }) =>
    request('deleteYouTubeChannel', {
      method: 'DELETE',
      body,
      ok: () => [put('DELETE_YOUTUBE_CHANNEL', body), tell('reloadYoutubeFeeds')],
    }),
  ...creators({
    setYoutubeChannels: 'SET_YOUTUBE_CHANNEL',
    clearYoutubeChannels: 'CLEAR_YOUTUBE_CHANNEL',
    clearCategories: 'CLEAR_YOUTUBE_CHANNEL_CATEGORIES',
    pageVideoFeeds: 'YOUTUBE_CHANNEL_FEED',
    pageVideoFeedsLast: 'YOUTUBE_CHANNEL_FEED_LAST',
  }),
}
