import type { ParishRecord } from '../../records/ParishRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { postCases } from '../moves/postCases'
import { lastPageBy, noRecord, noRows, slice } from '../slice'

const initial = {
  allFeeds: noRows as PostRecord[],
  getFeedLisTotalRecord: 0,
  isLastPage: false,
  topUsers: noRows as UserRecord[],
  showTopParishes: false,
  /** The post that a detail screen shows, its place in its list, and its caption before an edit. */
  selectedFeedDetail: noRecord as PostRecord | null,
  previousCaption: '',
  recommendationAllFeeds: noRows as PostRecord[],
  /** The row that may play its video; an empty text when there is none. */
  currentVisibleIndex: 0 as number | '',
  videosPaused: false,
  videosMuted: false,

  // Kept for the names alone: nothing reads what follows.
  topParishes: noRows as ParishRecord[],
  selectedFeed: null as number | null,
  scrollValue: 0,
  offsetValue: 0,
  screenName: '',
  otherUserId: '',
}

/** A reload asks for all rows held at once, so a full page of ten does not tell that more will follow. */
const isWhole = (rows: PostRecord[], { getFeedLisTotalRecord: total }: typeof initial) =>
  lastPageBy.ten(rows) || (total > 0 && rows.length >= total)

export const Newsfeeds = slice(initial, ({ all, append, fix, set }) => ({
  ...postCases('allFeeds', 'recommendationAllFeeds', 'selectedFeedDetail'),
  GET_FEED_LIST_TOTAL_RECORD: set('getFeedLisTotalRecord'),
  GET_FEED_LIST: set({ allFeeds: '', isLastPage: isWhole }),
  LOAD_MORE_FEEDS: all(
    append('allFeeds', 'feeds'),
    set({ isLastPage: ({ feeds }) => lastPageBy.ten(feeds) }),
  ),
  GET_TOP_PARISHES: set({
    topParishes: 'parishes',
    topUsers: 'people',
    showTopParishes: ({ parishes }) => parishes.length > 0,
  }),
  GET_RECOMMENDATION_FEED_LIST: set('recommendationAllFeeds'),
  GET_POST_DETAIL: set({
    selectedFeedDetail: 'data',
    selectedFeed: 'index',
    previousCaption: 'data.caption',
  }),
  UPDATE_FEEDLIST_SCROLLVALUE: set('scrollValue'),
  NEWS_FEED_VISIBLE_INDEX: set({ currentVisibleIndex: 'visibleIndex' }),
  NEWSFEED_VIDEOS_PAUSED: fix({ videosPaused: true }),
  NEWSFEED_VIDEOS_PLAYED: fix({ videosPaused: false }),
  NEWSFEED_VIDEOS_MUTED: fix({ videosMuted: true }),
  NEWSFEED_VIDEOS_UNMUTED: fix({ videosMuted: false }),
}))
