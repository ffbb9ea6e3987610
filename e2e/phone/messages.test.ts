import { requireNativeModule } from 'expo-modules-core'
import { Platform } from 'react-native'
import '../../src/startedByPhone'

test('a data message of the server shows with its text', async () => {
  const tasks = requireNativeModule('ExpoTaskManager')
  const { scheduleNotificationAsync } = requireNativeModule('ExpoNotificationScheduler')
  const message = { title: 'Maria', description: 'likes your post', type: '101', objectId: 'post1' }
  const finished = new Promise(done => {
    tasks.notifyTaskFinishedAsync = done
  })
  tasks.emit(tasks.EVENT_NAME, {
    data: { messageId: 'm1', notification: null, data: message },
    executionInfo: { taskName: 'push-data', eventId: 'e1' },
  })
  await finished
  const notice = { title: 'Maria', body: 'likes your post', data: { ...message, isRemote: true } }
  // iOS shows what it should by itself.
  if (Platform.OS === 'ios') expect(scheduleNotificationAsync).not.toHaveBeenCalled()
  else
    expect(scheduleNotificationAsync).toHaveBeenCalledWith('m1', expect.objectContaining(notice), {
      type: 'channel',
      channelId: 'insider1',
    })
})
