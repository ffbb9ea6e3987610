import { onOpenPage } from '../openPage'
import { noRows, slice } from '../slice'
import { sourceMoves } from '../sourceMoves'

const initial = {
  objectType: '',
  objectId: '',
  categories: noRows,
  categoriesWithNews: noRows,
  categoryId: '',
  websites: noRows,
  websitesListEndReached: false,
  rssFeeds: noRows,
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
