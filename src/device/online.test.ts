import { connectivity } from '../platform/connectivity'
import { currentNotices } from '../utils/notices'
import { doIfOnline, getConnectivityStatus, setConnectivityStatus } from './online'

test('the device is asked until the connection is known', async () => {
  const isConnected = jest.spyOn(connectivity, 'isConnected')
  const [action, offline] = [jest.fn(), jest.fn()]

  isConnected.mockResolvedValueOnce(true)
  await doIfOnline(action, offline)
  isConnected.mockResolvedValueOnce(false)
  await doIfOnline(action, offline)
  isConnected.mockRejectedValueOnce(new Error('no answer'))
  await doIfOnline(action, offline)
  expect([action.mock.calls.length, offline.mock.calls.length]).toEqual([1, 1])

  setConnectivityStatus(true)
  doIfOnline(action, offline)
  expect(action).toHaveBeenCalledTimes(2)
  setConnectivityStatus(false)
  doIfOnline(action)
  expect(action).toHaveBeenCalledTimes(2)
  expect(currentNotices().dialogs[0].text).toMatch(/offline/)
  expect(getConnectivityStatus()).toBe(false)
  expect(isConnected).toHaveBeenCalledTimes(3)
})
