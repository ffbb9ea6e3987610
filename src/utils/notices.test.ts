import { currentNotices, toast } from './notices'

jest.mock('./AppConstants', () => ({ isAndroid: true }))

test('what is too long for a toast of Android is told in a dialog, and once', () => {
  const text = 'long words '.repeat(8)
  toast(text)
  toast(text)
  expect(currentNotices()).toMatchObject({ dialogs: [{ text }] })
  expect(currentNotices().toast).toBeUndefined()
})

test('what fails again is told again, once the toast before has gone', () => {
  jest.useFakeTimers()
  const fail = () => {
    toast('Network request failed. Please try again.')
    return currentNotices().told
  }
  const first = fail()
  expect(fail()).toBe(first)
  jest.advanceTimersByTime(3600)
  expect(fail()).toBe(first + 1)
  jest.useRealTimers()
})
