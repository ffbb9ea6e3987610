import { type ScreenTable, several } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    NewsDetail: { selectItems?: string }
  }
}

export const newsScreens: ScreenTable = {
  ...several(['NewsfeedNews'], () => import('./NewsList')),
  ...several(['EntertainmentNewsFeed', 'NewsDetail'], () => import('./PictureNews')),
}
