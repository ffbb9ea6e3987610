import AsyncStorage from '@react-native-async-storage/async-storage'
import { defineTask } from 'expo-task-manager'
import { AppState, Platform } from 'react-native'
import { notificationValidationCheck, type PushMessageData } from './PushMessageData'

export const backgroundTask = 'push-data'
/** Servers address this channel by name. */
export const channelId = 'insider1'

interface Message {
  messageId?: string
  notification?: object | string | null
  data?: PushMessageData & { tag?: string }
  /** Android tells these. */
  collapseKey?: string | null
  from?: string | null
  messageType?: string | null
  sentTime?: number
}

/** The service leaves out what an ordinary message has no need of. Apple vouches for its messages itself. */
const isAccepted = ({ collapseKey, from, messageType, sentTime }: Message) =>
  Platform.OS !== 'android' ||
  notificationValidationCheck({
    collapseKey: collapseKey ?? '',
    sender: from,
    messageType: messageType ?? '',
    sentTime,
  })

/**
 * Hears of each message of the server, whether the app is in front, behind others or closed. One that is data only
 * does not show by itself, or on Android under its title alone: the whole notice takes that one's place. The system
 * may read the app for this alone, without its screens: whatever starts the app imports this file.
 */
defineTask<Message>(backgroundTask, async ({ data: message }) => {
  const { messageId, notification, data = {} } = message
  if (notification || !data.title || !isAccepted(message)) return
  // The server may not have heard of a logout yet.
  if (!(await AsyncStorage.getItem('_id'))) return
  const { scheduleNotificationAsync } = await import('expo-notifications')
  // Android has rung already for the title that it shows while the app is not in front.
  const hasRung = Platform.OS === 'android' && AppState.currentState !== 'active'
  await scheduleNotificationAsync({
    identifier: data.tag ?? messageId,
    content: {
      title: data.title,
      body: data.description,
      sound: hasRung ? false : 'default',
      data: { ...data, isRemote: true },
    },
    trigger: { channelId },
  })
})
