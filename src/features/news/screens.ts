import { type ScreenTable, several } from '../../navigation/screenTables'
import type { AddNewsParams } from './admin/AddNews'

/** Articles, or videos. */
interface NewsOrVideos {
  isNews?: boolean
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    AddParishNewsCategories: NewsOrVideos
    AddGroupNewsCategories: NewsOrVideos
    AddBusinessNewsCategories: NewsOrVideos
    ParishNews: NewsOrVideos
    GroupNewsCategory: NewsOrVideos
    BusinessNews: NewsOrVideos
    AddNews: AddNewsParams
    NewsDetail: { selectItems?: string }
  }
}

export const newsScreens: ScreenTable = {
  ...several(['NewsfeedNews'], () => import('./NewsList')),
  ...several(
    ['NewsManagement', 'WebsiteManagement', 'PageMediaCategories', 'YoutubeManagement'],
    async () => (await import('./admin/sources')).sourceLists,
  ),
  ...several(
    [
      'AddParishNewsCategories',
      'AddGroupNewsCategories',
      'AddBusinessNewsCategories',
      'ParishNews',
      'GroupNewsCategory',
      'BusinessNews',
    ],
    async () => (await import('./admin/pageNews')).pageNewsLists,
  ),
  ...several(['AddNews'], () => import('./admin/AddNews')),
  ...several(['EntertainmentNewsFeed', 'NewsDetail'], () => import('./PictureNews')),
}
