import { act, fireEvent, render, screen } from '@testing-library/react-native'
import {
  closeAllDialogs,
  closeErrorToast,
  showDialog,
  showWorking,
  toast,
  toastError,
} from '../../utils/notices'
import { NoticeHost } from './NoticeHost'

beforeEach(() => {
  jest.useFakeTimers()
  render(<NoticeHost />)
})
afterEach(() => jest.useRealTimers())

test('dialogs wait for their turn, and a double tap answers only the first', () => {
  const leave = jest.fn()
  const stay = jest.fn()
  act(() => {
    showDialog({ text: 'Leave?', buttons: [{ text: 'Yes', onPress: leave }] })
    showDialog({ text: 'Really?', buttons: [{ text: 'Yes', onPress: stay }] })
  })
  expect(screen.queryByText('Really?')).toBeNull()
  const yes = screen.getByText('Yes')
  act(() => {
    fireEvent.press(yes)
    fireEvent.press(yes)
  })
  expect(leave).toHaveBeenCalledTimes(1)
  expect(stay).not.toHaveBeenCalled()
  expect(screen.getByText('Really?')).toBeTruthy()
  fireEvent.press(screen.getByText('Yes'))
  expect(screen.queryByText('Really?')).toBeNull()
})

test('a dialog without buttons can be closed', () => {
  act(() => showDialog({ text: 'Offline' }))
  fireEvent.press(screen.getByText('OK'))
  expect(screen.queryByText('Offline')).toBeNull()
})

test('what takes a while shows that it is on its way, until it is done', async () => {
  const isShown = () => !!screen.queryByRole('progressbar', { includeHiddenElements: true })
  let end = () => {}
  act(() => {
    showWorking(new Promise<void>(done => (end = done)))
  })
  expect(isShown()).toBe(false)
  act(() => jest.advanceTimersByTime(500))
  expect(isShown()).toBe(true)
  await act(async () => end())
  expect(isShown()).toBe(false)

  // Whoever signs out leaves behind what then never ends.
  act(() => {
    showWorking(new Promise(() => {}))
  })
  act(() => jest.advanceTimersByTime(500))
  expect(isShown()).toBe(true)
  act(closeAllDialogs)
  expect(isShown()).toBe(false)
})

/** Readers hear it announced. */
const toasted = (text: string) => screen.queryByText(text, { includeHiddenElements: true })

test('a toast goes by itself, and a newer one takes its place', () => {
  act(() => toast('Saved'))
  act(() => jest.advanceTimersByTime(2000))
  act(() => toast('Sent'))
  expect(toasted('Saved')).toBeNull()
  act(() => jest.advanceTimersByTime(2000))
  expect(toasted('Sent')).toBeTruthy()
  act(() => jest.advanceTimersByTime(2000))
  act(() => jest.advanceTimersByTime(500))
  expect(toasted('Sent')).toBeNull()
})

test('an error goes when the user goes on, and a success stays', () => {
  const goOn = () => {
    act(closeErrorToast)
    act(() => jest.advanceTimersByTime(500))
  }
  act(() => toastError('Wrong password'))
  goOn()
  expect(toasted('Wrong password')).toBeNull()
  act(() => toast('Saved'))
  goOn()
  expect(toasted('Saved')).toBeTruthy()
})
