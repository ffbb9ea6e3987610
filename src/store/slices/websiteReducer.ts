import type { PageNewsItem } from '../../records/NewsRecord'
import type { Website, WebsiteCategory } from '../../records/SourceRecord'
import { onOpenPage } from '../moves/openPage'
import { sourceMoves } from '../moves/sourceMoves'
import { noRows, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    GET_PAGE_CATEGORIES: WebsiteCategory[]
    CLEAR_PAGE_CATEGORIES: undefined
    /** A category's id. */
    SET_WEBSITES: string
    GET_WEBSITES: { response: Website[]; params?: { skip?: number } }
    /** The `skip` of the page that was empty. */
    GET_WEBSITES_LIST_END: number
    CLEAR_WEBSITES: undefined
    /** The id of the site that was switched on or off. */
    UPDATE_WEBSITE_STATUS: string
    PAGE_NEWS_FEED: RowPage<PageNewsItem>
    PAGE_NEWS_FEED_LAST: { skip: number }
  }
}

const initial = {
  objectType: '',
  objectId: '',
  categories: noRows as WebsiteCategory[],
  categoriesWithNews: noRows as WebsiteCategory[],
  categoryId: '',
  websites: noRows as Website[],
  rssFeeds: noRows as PageNewsItem[],

  // Kept for the names alone: nothing reads what follows.
  websitesListEndReached: false,
  isRssFeedLast: false,
}

const moves = sourceMoves({
  sources: 'websites',
  isEnd: 'websitesListEndReached',
  active: 'categoriesWithNews',
  feed: 'rssFeeds',
  isFeedEnd: 'isRssFeedLast',
})

export const websiteReducer = slice(initial, () => ({
  ...onOpenPage(page => ({ ...initial, ...page })),
  GET_PAGE_CATEGORIES: moves.setCategories,
  CLEAR_PAGE_CATEGORIES: moves.clearCategories,
  SET_WEBSITES: moves.select,
  GET_WEBSITES: moves.page,
  GET_WEBSITES_LIST_END: moves.end,
  CLEAR_WEBSITES: moves.clear,
  UPDATE_WEBSITE_STATUS: moves.toggle,
  PAGE_NEWS_FEED: moves.feed,
  PAGE_NEWS_FEED_LAST: moves.feedEnd,
}))
