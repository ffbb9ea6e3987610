import { defineTask } from 'expo-task-manager'
import { Platform } from 'react-native'

export const backgroundTask = 'push-data'
/** Servers address this channel by name. */
export const channelId = 'insider1'

interface Message {
  messageId?: string
  notification?: object | null
  data?: { title?: string; description?: string; tag?: string }
}

/**
 * Hears of each message of the server. On Android, one that is data only shows under its title alone, or not at
 * all while the app is in front: the whole notice takes that one's place. The system may read the app for this
 * alone, without its screens: whatever starts the app imports this file.
 */
defineTask<Message>(backgroundTask, async ({ data: { messageId, notification, data = {} } }) => {
  if (Platform.OS !== 'android' || notification || !data.title) return
  const { scheduleNotificationAsync } = await import('expo-notifications')
  await scheduleNotificationAsync({
    identifier: data.tag ?? messageId,
    content: {
      title: data.title,
      body: data.description,
      sound: 'default',
      data: { ...data, isRemote: true },
    },
    trigger: { channelId },
  })
})
