import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'
import { log } from '../../utils/log'
import { backgroundTask, channelId } from './background'
import type { Notice, PushService } from './types'

let isInSight: Parameters<PushService['leaveOut']>[0] = () => false

// What arrives while the app is open shows like anything else.
Notifications.setNotificationHandler({
  handleNotification: async notification => {
    const isNews = !isInSight(noticeOf(notification).data)
    return {
      shouldShowBanner: isNews,
      shouldShowList: isNews,
      shouldPlaySound: isNews,
      shouldSetBadge: isNews,
    }
  },
})
const channel =
  Platform.OS === 'android'
    ? Notifications.setNotificationChannelAsync(channelId, {
        name: 'Pewfold',
        importance: Notifications.AndroidImportance.HIGH,
        vibrationPattern: [0, 300],
      }).catch(error => log('The channel of the notices could not be made', error))
    : undefined

Notifications.registerTaskAsync(backgroundTask).catch(error =>
  log('Data messages will not reach the app in the background', error),
)

const noticeOf = ({ request: { content, trigger } }: Notifications.Notification): Notice => {
  const { isRemote, ...data } = content.data ?? {}
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined
  const message = push && 'remoteMessage' in push ? push.remoteMessage : undefined
  return {
    title: content.title ?? undefined,
    message: content.body ?? undefined,
    data: { ...push?.payload, ...message?.data, ...data },
    isRemote: !!push || !!isRemote,
  }
}

let lastTap = ''
/** The system may tell twice of the tap that has started the app. */
const isNew = ({ notification: { date, request } }: Notifications.NotificationResponse) => {
  const tap = `${date} ${request.identifier}`
  const isOther = tap !== lastTap
  lastTap = tap
  return isOther
}
const off = (subscription: { remove(): void }) => () => subscription.remove()

let isTold = false
/** A build without an account of the messaging service has no token, and all else goes on. */
const deviceToken = async () => {
  try {
    return String((await Notifications.getDevicePushTokenAsync()).data)
  } catch (error) {
    if (!isTold) log('No push messages reach this device', error)
    isTold = true
    return ''
  }
}

export const push: PushService = {
  deviceToken,
  onDeviceToken: listener => off(Notifications.addPushTokenListener(({ data }) => listener(String(data)))),
  onOpened: listener =>
    off(
      Notifications.addNotificationResponseReceivedListener(response => {
        if (isNew(response)) listener(noticeOf(response.notification))
      }),
    ),
  async openedAtStart() {
    const response = Notifications.getLastNotificationResponse()
    return response && isNew(response) ? noticeOf(response.notification) : undefined
  },
  async show({ title, message, subText, data }) {
    await channel
    await Notifications.scheduleNotificationAsync({
      content: { title, body: message, subtitle: subText, sound: 'default', data },
      trigger: { channelId },
    })
  },
  leaveOut(test) {
    isInSight = test
  },
  async clear() {
    await Promise.all([Notifications.dismissAllNotificationsAsync(), Notifications.setBadgeCountAsync(0)])
  },
}
