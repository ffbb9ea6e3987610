import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'
import { log } from '../../log'
import { backgroundTask } from './background'
import type { Notice, PushService } from './types'

/** Servers address this channel by name. */
const channelId = 'insider1'

// What arrives while the app is open shows like anything else.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: true,
  }),
})
const channel =
  Platform.OS === 'android'
    ? Notifications.setNotificationChannelAsync(channelId, {
        name: 'Pewfold',
        importance: Notifications.AndroidImportance.HIGH,
        vibrationPattern: [0, 300],
      })
    : undefined

Notifications.registerTaskAsync(backgroundTask).catch(error =>
  log('Data messages will not reach the app in the background', error),
)

const noticeOf = ({ request: { content, trigger } }: Notifications.Notification): Notice => {
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined
  const message = push && 'remoteMessage' in push ? push.remoteMessage : undefined
  return {
    title: content.title ?? undefined,
    message: content.body ?? undefined,
    data: { ...push?.payload, ...message?.data, ...content.data },
    isRemote: !!push,
    envelope: message && {
      collapseKey: message.collapseKey,
      sender: message.from,
      messageType: message.messageType,
      sentTime: message.sentTime,
    },
  }
}
const off = (subscription: { remove(): void }) => () => subscription.remove()

export const push: PushService = {
  deviceToken: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  onDeviceToken: listener => off(Notifications.addPushTokenListener(({ data }) => listener(String(data)))),
  onReceived: listener =>
    off(Notifications.addNotificationReceivedListener(notification => listener(noticeOf(notification)))),
  onOpened: listener =>
    off(
      Notifications.addNotificationResponseReceivedListener(({ notification }) =>
        listener(noticeOf(notification)),
      ),
    ),
  async openedAtStart() {
    const response = Notifications.getLastNotificationResponse()
    return response ? noticeOf(response.notification) : undefined
  },
  async show({ title, message, subText, data }) {
    await channel
    return Notifications.scheduleNotificationAsync({
      content: { title, body: message, subtitle: subText, sound: 'default', data },
      trigger: { channelId },
    })
  },
  cancel: id => Notifications.dismissNotificationAsync(id),
  async clear() {
    await Promise.all([Notifications.dismissAllNotificationsAsync(), Notifications.setBadgeCountAsync(0)])
  },
}
