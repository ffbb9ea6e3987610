import { from, type ScreenTable, several } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** `index` is the tab to open. */
    PushNotification: { index?: number }
  }
}

export const notificationsScreens: ScreenTable = {
  Notification: from('Notification', () => import('./notificationLists')),
  PushNotification: from('PushNotification', () => import('./PushNotification')),
  ...several(
    ['FriendRequests', 'FriendRequest'],
    async () => (await import('./notificationLists')).requestScreens,
  ),
}
