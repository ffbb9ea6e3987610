import { from, type ScreenTable } from '../../navigation/screenTables'

export const searchScreens: ScreenTable = {
  Search: from('Search', () => import('./Search')),
}
