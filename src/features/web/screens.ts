import { type ScreenTable, several } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    WebPage: { url?: string; title?: string }
  }
}

export const webScreens: ScreenTable = {
  ...several(['WebPage', 'ParishDonation', 'StaticPages'], () => import('./WebPage')),
}
