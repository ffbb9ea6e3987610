import type { MediaVideo } from '../../records/MediaRecord'
import type { ChannelCategory, YoutubeChannel } from '../../records/SourceRecord'
import { take } from '../moves/fields'
import { onOpenPage } from '../moves/openPage'
import { sourceMoves } from '../moves/sourceMoves'
import { noRows, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_YOUTUBE_CHANNEL_CATEGORIES: ChannelCategory[]
    CLEAR_YOUTUBE_CHANNEL_CATEGORIES: undefined
    /** A category's id. */
    SET_YOUTUBE_CHANNEL: string
    GET_YOUTUBE_CHANNEL: { response: YoutubeChannel[]; params?: { skip?: number } }
    /** The `skip` of the page that was empty. */
    GET_YOUTUBE_CHANNEL_LIST_END: number
    CLEAR_YOUTUBE_CHANNEL: undefined
    /** The id of the channel that was switched on or off. */
    UPDATE_YOUTUBE_CHANNEL_STATUS: string
    ADD_YOUTUBE_CHANNEL: YoutubeChannel
    ADD_YOUTUBE_VIDEO: YoutubeChannel & { videoUrl?: string }
    DELETE_YOUTUBE_CHANNEL: { id: string }
    YOUTUBE_CHANNEL_FEED: RowPage<MediaVideo>
    YOUTUBE_CHANNEL_FEED_LAST: { skip: number }
  }
}

const initial = {
  objectType: '',
  objectId: '',
  categories: noRows as ChannelCategory[],
  categoryId: '',
  /** Channels and single videos, told apart by their address. */
  channels: noRows as YoutubeChannel[],

  // Kept for the names alone: nothing reads what follows.
  categoriesWithChannels: noRows as ChannelCategory[],
  channelsListEndReached: false,
  videoFeeds: noRows as MediaVideo[],
  isVideoFeedLast: false,
}

const moves = sourceMoves({
  sources: 'channels',
  isEnd: 'channelsListEndReached',
  active: 'categoriesWithChannels',
  feed: 'videoFeeds',
  isFeedEnd: 'isVideoFeedLast',
})

const channel = (added: YoutubeChannel) =>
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
