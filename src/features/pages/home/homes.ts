import type { RouteKey } from '../../../navigation/navigators'
import type { Answer } from '../../../network/request'
import type { PostRecord } from '../../../records/PostRecord'
import type { AnyPage, PageKind } from '../../../records/pageKinds'
import { type AppThunk, put } from '../../../store/actions'
import type { AppAction } from '../../../store/Payloads'
import type { RootState } from '../../../store/reducers'
import type { AppEvent } from '../../../utils/AppEventBus'
import type { AppPicture } from '../../../utils/pictures/pictures'
import type { PostScreen } from '../../posts/card/postCard'
import type { Reported } from '../../posts/reports/reports'
import type { PostOptions } from '../../posts/usePostActions'
import { businessFeeds } from '../BusinessActions'
import { getEventFeeds } from '../EventActions'
import { eventTabs } from '../event/eventTabs'
import { getGroupFeeds, likeGroupPost } from '../GroupFeedActions'
import { deleteParishFeed, getParishFeeds, parishLike } from '../ParishActions'
import type { HomeTab } from './homeTab'

export type HomeKind = 'group' | 'business' | 'parish'

/** How the pages with a feed differ. */
interface Home {
  screen: PostScreen
  /** One object for all drawings of the list. */
  posts: PostOptions
  reportType: Reported
  banner: 'groupBanner' | 'businessBanner' | 'coverPhoto' | 'eventImage'
  bannerStandIn: AppPicture
  /** The posts that the store holds. */
  feed: (state: RootState) => PostRecord[]
  select: (page: { id: string; name?: string }) => AppAction
  load: (page: { id: string; skip: number; limit: number }) => AppThunk<Promise<Answer>>
  /** After these the record, and after those the feed, is asked for again. */
  reloadsPage: AppEvent[]
  reloadsFeed: AppEvent[]
  settings?: { route: RouteKey; params: (page: AnyPage, state: RootState) => object }
  tabs?: readonly HomeTab[]
}

export const homes: Record<PageKind, Home> = {
  group: {
    screen: 'GroupFeeds',
    posts: {
      pageName: 'GroupScreen',
      like: likeGroupPost,
      shareTitle: 'groupFeedsShare',
      sharesOutside: true,
    },
    reportType: 'Group',
    banner: 'groupBanner',
    bannerStandIn: 'groupBanner',
    feed: state => state.GroupReducer.feeds,
    select: ({ id, name }) => put('GROUP_SELECTED', { group_id: id, group_name: name }),
    load: getGroupFeeds,
    reloadsPage: ['reloadgroupDetail'],
    reloadsFeed: ['reloadFeed', 'reloadGroupPost'],
    settings: { route: 'GroupSetting', params: groupData => ({ groupData }) },
  },
  business: {
    screen: 'BusinessFeeds',
    posts: {
      pageName: 'BusinessScreen',
      shareTitle: 'businessFeedShare',
      sharesOutside: true,
      reload: 'reloadBusinessFeed',
    },
    reportType: 'Business',
    banner: 'businessBanner',
    bannerStandIn: 'businessBanner',
    feed: state => state.businessReducer.businessFeeds,
    select: ({ id }) => put('GET_BUSINESS_DETAILS', id),
    load: businessFeeds,
    reloadsPage: ['reloadBusinessDetails'],
    reloadsFeed: ['reloadFeed', 'reloadBusinessFeed', 'reloadBusinessDetails'],
    settings: { route: 'BusinessSettings', params: businessData => ({ businessData, id: businessData._id }) },
  },
  parish: {
    screen: 'ParishFeeds',
    posts: {
      pageName: 'ParishScreen',
      like: parishLike,
      remove: deleteParishFeed,
      shareTitle: 'parishFeedsShare',
      sharesOutside: true,
      reload: 'reloadParishData',
    },
    reportType: 'Parish',
    banner: 'coverPhoto',
    bannerStandIn: 'parishBanner',
    feed: state => state.parishReducer.parishFeeds,
    select: ({ id }) => put('SELECT_PARISH_FROM_DETAIL', id),
    load: getParishFeeds,
    reloadsPage: ['reloadParishData', 'reloadMyParish'],
    reloadsFeed: ['reloadFeed', 'reloadParishData'],
    settings: {
      route: 'ParishSettings',
      params: (parishDataDic, { parishReducer }) => ({
        parishDataDic,
        canEditParsih: parishReducer.canEditParish,
        parsihLogin: parishReducer.isParishLogin,
      }),
    },
  },
  event: {
    screen: 'EventFeeds',
    posts: {
      pageName: 'GroupNews',
      shareTitle: 'newsShare',
      sharesOutside: true,
      isReportToAdmin: true,
      reload: 'reloadGroupPost',
    },
    reportType: 'Event',
    banner: 'eventImage',
    bannerStandIn: 'event',
    feed: state => state.eventsReducer.eventFeeds,
    select: ({ id }) => put('SELECT_EVENT', id),
    load: getEventFeeds,
    reloadsPage: ['EventReload'],
    reloadsFeed: ['reloadFeed', 'reloadGroupPost'],
    tabs: eventTabs,
  },
}
