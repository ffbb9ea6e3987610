import type { NotificationHandler } from 'expo-notifications'

let mockHandler: NotificationHandler
jest.mock('expo-notifications', () => ({
  setNotificationHandler: (handler: NotificationHandler) => {
    mockHandler = handler
  },
  setNotificationChannelAsync: async () => {},
  registerTaskAsync: async () => {},
  AndroidImportance: {},
}))

test('a message of the server makes no notice while the user reads it', async () => {
  const { push } = require('./index') as typeof import('./index')
  push.leaveOut(({ chatRoomId }) => chatRoomId === 'maria-ben')
  const shows = async (chatRoomId: string) => {
    const trigger = { type: 'push', remoteMessage: { data: { chatRoomId } } }
    const { shouldShowBanner, shouldPlaySound } = await mockHandler.handleNotification({
      request: { content: {}, trigger },
    } as any)
    return [shouldShowBanner, shouldPlaySound]
  }
  expect([await shows('maria-ben'), await shows('maria-claire')]).toEqual([
    [false, false],
    [true, true],
  ])
})
