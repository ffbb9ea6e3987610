import type { ServerRecord } from '../../types'
import { onOpenPage } from '../openPage'
import { take } from '../records'
import { noRows, slice } from '../slice'
import { sourceMoves } from '../sourceMoves'

const initial = {
  objectType: '',
  objectId: '',
  categories: noRows,
  categoriesWithChannels: noRows,
  categoryId: '',
  /** Channels and single videos, told apart by their address. */
  channels: noRows,
  channelsListEndReached: false,
  videoFeeds: noRows,
  isVideoFeedLast: false,
}

const moves = sourceMoves({
  sources: 'channels',
  isEnd: 'channelsListEndReached',
  active: 'categoriesWithChannels',
  feed: 'videoFeeds',
  isFeedEnd: 'isVideoFeedLast',
})

const channel = (added: ServerRecord) =>
  take(added, [
    '_id',
    'youtubeChannelUrl',
    'isGuidance',
    'isActive',
    'tagType',
    'publisherName',
    'createdBy',
    'isAdmin',
  ])

export const youtubeReducer = slice(initial, ({ append, dropRows }) => ({
  ...onOpenPage(page => ({ ...initial, ...page })),
  SELECTED_PARISH_MEDIA_CATEGORY: (state, { id = '', categoryForId = '' }) => ({
    ...state,
    categoryId: id,
    objectType: 'parish',
    objectId: categoryForId,
    channels: [],
    channelsListEndReached: false,
  }),
  GET_YOUTUBE_CHANNEL_CATEGORIES: moves.setCategories,
  CLEAR_YOUTUBE_CHANNEL_CATEGORIES: moves.clearCategories,
  SET_YOUTUBE_CHANNEL: moves.select,
  GET_YOUTUBE_CHANNEL: moves.page,
  GET_YOUTUBE_CHANNEL_LIST_END: moves.end,
  CLEAR_YOUTUBE_CHANNEL: moves.clear,
  UPDATE_YOUTUBE_CHANNEL_STATUS: moves.toggle,
  ADD_YOUTUBE_CHANNEL: moves.change(append('channels', channel)),
  ADD_YOUTUBE_VIDEO: moves.change(
    append('channels', video => ({ ...channel(video), youtubeChannelUrl: video.videoUrl })),
  ),
  DELETE_YOUTUBE_CHANNEL: moves.change(dropRows('channels', 'id')),
  YOUTUBE_CHANNEL_FEED: moves.feed,
  YOUTUBE_CHANNEL_FEED_LAST: moves.feedEnd,
}))
