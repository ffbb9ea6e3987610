import { act, render, screen } from '@testing-library/react-native'
import { networkWithHeader } from '../../network/networkManager'
import { NotificationBellButton } from './NotificationBellButton'

jest.mock('../../network/networkManager')
const send = jest.mocked(networkWithHeader)

const counted = (code: number, totalNotification?: number) =>
  ({ result: 1, resultResponse: { code, response: { totalNotification } } }) as const
const seconds = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 1000))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('the bell asks every three seconds and keeps the last good count', async () => {
  const { unmount } = render(<NotificationBellButton focused={false} navigation={{ navigate: jest.fn() }} />)
  expect(send).not.toHaveBeenCalled()

  send.mockResolvedValueOnce(counted(200, 7))
  await seconds(3)
  expect(screen.getByText('7')).toBeTruthy()

  send.mockResolvedValueOnce(counted(401)).mockResolvedValueOnce({ result: 0, resultResponse: null })
  await seconds(6)
  expect(screen.getByText('7')).toBeTruthy()

  send.mockResolvedValueOnce(counted(200, 10))
  await seconds(3)
  expect(screen.getByText('9+')).toBeTruthy()

  // One without an answer yet is followed by no other.
  send.mockReturnValueOnce(new Promise(() => {}))
  await seconds(9)
  expect(send).toHaveBeenCalledTimes(5)

  unmount()
  await seconds(9)
  expect(send).toHaveBeenCalledTimes(5)
})
