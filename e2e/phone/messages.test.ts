import AsyncStorage from '@react-native-async-storage/async-storage'
import { requireNativeModule } from 'expo-modules-core'
import { AppState, Platform } from 'react-native'
import '../../src/startedByPhone'

const tasks = requireNativeModule('ExpoTaskManager')
const { scheduleNotificationAsync } = requireNativeModule('ExpoNotificationScheduler')

const data = { title: 'Maria', description: 'likes your post', type: '101', objectId: 'post1' }
const fromService = { from: '123456789012', sentTime: 1 }

/** Hands a message to the app as the system does, also when the app is closed. */
const receive = async (message: object) => {
  scheduleNotificationAsync.mockClear()
  const finished = new Promise(done => {
    tasks.notifyTaskFinishedAsync = done
  })
  tasks.emit(tasks.EVENT_NAME, {
    data: { messageId: 'm1', notification: null, data, ...message },
    executionInfo: { taskName: 'push-data', eventId: 'e1' },
  })
  await finished
  return scheduleNotificationAsync
}

beforeEach(() => AsyncStorage.setItem('_id', 'ben'))

test('a data message of the server shows with its text', async () => {
  const notice = { title: 'Maria', body: 'likes your post', data: { ...data, isRemote: true } }
  const trigger = Platform.OS === 'android' ? { type: 'channel', channelId: 'insider1' } : null
  expect(await receive(fromService)).toHaveBeenCalledWith('m1', expect.objectContaining(notice), trigger)
})

test.each(['active', 'background'] as const)('it rings once while the app is %s', async state => {
  AppState.currentState = state
  const [[, { sound }]] = (await receive(fromService)).mock.calls
  // There, Android shows the title at once, with a sound.
  expect(sound).toBe(Platform.OS === 'android' && state === 'background' ? false : 'default')
})

test('nothing shows on a phone that its member has left', async () => {
  await AsyncStorage.removeItem('_id')
  expect(await receive(fromService)).not.toHaveBeenCalled()
})

test('what the system shows by itself does not show twice', async () => {
  expect(await receive({ ...fromService, notification: { title: 'Maria' } })).not.toHaveBeenCalled()
})

test('a message from nowhere does not show on Android', async () => {
  const shown = await receive({ from: null, sentTime: 1 })
  expect(shown).toHaveBeenCalledTimes(Platform.OS === 'android' ? 0 : 1)
})
