import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render } from '@testing-library/react-native'
import { NavigationService } from '../../navigation/NavigationService'
import { push } from '../../platform/push'
import type { Notice } from '../../platform/push/types'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppStore } from '../../store/AppStore'
import { put } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { notificationOpenInProperPage } from './openNotification'
import { PushMessageListener } from './PushMessageListener'

jest.mock('../../platform/push', () => ({
  push: {
    deviceToken: jest.fn(async () => ''),
    onDeviceToken: jest.fn(() => () => {}),
    onOpened: jest.fn(() => () => {}),
    openedAtStart: jest.fn(async () => undefined),
  },
}))
jest.mock('../../platform/permissions', () => ({ permissions: { status: async () => 'authorized' } }))
const service = jest.mocked(push)
const open = jest.spyOn(NavigationService, 'navigateToStackAction').mockReturnValue()

const App = () => {
  useAppEvent('notificationReceive', notificationOpenInProperPage)
  return <PushMessageListener />
}
const start = async () => {
  render(<App />)
  await act(async () => {})
}
/** The user taps a notice while the app runs, in front or behind others. */
const tap = (notice: Notice) => service.onOpened.mock.lastCall![0](notice)
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  AppSingleToken._id = 'me'
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

const message: Notice = { data: { type: '101', objectId: 'supper' }, isRemote: true }

test('a tapped message opens its post once, whether the app was open, in the background or closed', async () => {
  service.openedAtStart.mockResolvedValueOnce(message)
  await start()
  await pass(4900)
  expect(open).not.toHaveBeenCalled()
  await pass(200)
  expect(open.mock.calls).toEqual([['FeedDetail', { id: 'supper' }, undefined]])

  tap({ ...message, data: { type: '101', objectId: 'picnic' } })
  expect(open).toHaveBeenCalledTimes(1)
  await pass(600)
  expect(open.mock.lastCall).toEqual(['FeedDetail', { id: 'picnic' }, undefined])
  expect(open).toHaveBeenCalledTimes(2)
})

test("one of the phone's own notices opens its conversation at once", async () => {
  await start()
  tap({ data: { chatRoomId: 'a-b', chatType: 'chatConnect', user_id: 'ben' }, isRemote: false })
  expect(open.mock.lastCall).toMatchObject(['ChatPage', { reciever: { chatRoomId: 'a-b' } }])
})

test('a parish, which has no home to hear of it, comes to those who ask to join its groups', async () => {
  const { store } = AppStore()
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue()
  store.dispatch(put('IS_PARISH_LOGIN', true))
  render(<PushMessageListener />)
  await act(async () => {})
  tap({ data: { type: '111', objectId: 'choir' }, isRemote: true })
  await pass(600)
  expect(navigate.mock.calls).toEqual([['FriendRequests']])
  store.dispatch(put('IS_PARISH_LOGIN', false))
})

test('each token is kept for the server, an empty one is not', async () => {
  const kept = () => AsyncStorage.multiGet(['firebaseToken', 'firebaseTokenUpdate'])
  service.deviceToken.mockResolvedValueOnce('first')
  await start()
  expect(Object.fromEntries(await kept())).toEqual({ firebaseToken: 'first', firebaseTokenUpdate: 'true' })
  await AsyncStorage.setItem('firebaseTokenUpdate', 'false')
  const refresh = service.onDeviceToken.mock.lastCall![0]
  refresh('')
  await act(async () => {})
  expect(Object.fromEntries(await kept())).toEqual({ firebaseToken: 'first', firebaseTokenUpdate: 'false' })
  refresh('second')
  await act(async () => {})
  expect(Object.fromEntries(await kept())).toEqual({ firebaseToken: 'second', firebaseTokenUpdate: 'true' })
  expect(AppSingleToken.deviceToken).toBe('second')
})
