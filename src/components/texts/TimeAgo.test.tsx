import { act, render, screen } from '@testing-library/react-native'
import { TimeAgo } from './TimeAgo'

it('tells the time that has passed while it shows', () => {
  jest.useFakeTimers()
  const time = new Date().toISOString()
  render(<TimeAgo time={time} />)
  expect(screen.getByText('just now')).toBeTruthy()
  act(() => jest.advanceTimersByTime(3 * 60_000))
  expect(screen.getByText('3 minutes ago')).toBeTruthy()
  screen.unmount()
  expect(jest.getTimerCount()).toBe(0)
})
