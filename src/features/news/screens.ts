import { type ScreenTable, several } from '../../navigation/screenTables'

export const newsScreens: ScreenTable = {
  ...several(['NewsfeedNews'], () => import('./NewsList')),
}
