import type { ScreenTable } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** `index` is the tab to open. */
    PushNotification: { index?: number }
  }
}

export const notificationsScreens: ScreenTable = {}
