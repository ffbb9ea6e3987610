import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal, Text } from 'react-native'
import { PlaceContext } from '../meantPress'
import { MoreActions, type SheetAction } from './ActionSheetKit'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const actionsOf = (calls: string[]): SheetAction[] => [
  {
    key: 'plain',
    label: 'Plain',
    onPress: () => calls.push('plain'),
    onModalHide: () => calls.push('after plain'),
  },
  {
    key: 'slow',
    label: 'Slow',
    shouldWait: true,
    onPress: (wait, done) => {
      calls.push('slow')
      wait()
      setTimeout(done, 1000)
    },
  },
  { key: 'alert', label: 'Alert', isAlert: true, onPress: () => calls.push('alert') },
]

const openSheet = () => {
  fireEvent.press(screen.getByText('open'))
  act(() => jest.advanceTimersByTime(500))
}
/** Lets the sheet slide away; the system then reports that its window has gone. */
const settle = async () => {
  const sheet = screen.UNSAFE_getByType(Modal)
  act(() => jest.advanceTimersByTime(500))
  if (sheet.props.visible) return
  await act(async () => sheet.props.onDismiss())
}

test('a plain action runs once, after the sheet has gone', async () => {
  const calls: string[] = []
  render(<MoreActions actions={actionsOf(calls)} customButton={open => <Text onPress={open}>open</Text>} />)
  openSheet()
  fireEvent.press(screen.getByText('Plain'))
  expect(calls).toEqual([])
  await settle()
  expect(calls).toEqual(['plain', 'after plain'])

  openSheet()
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')
  await settle()
  expect(screen.queryByText('Plain')).toBeNull()
  expect(calls).toHaveLength(2)
})

test('a waiting action keeps the sheet and takes no second press', async () => {
  const calls: string[] = []
  render(<MoreActions actions={actionsOf(calls)} customButton={open => <Text onPress={open}>open</Text>} />)
  openSheet()
  fireEvent.press(screen.getByText('Slow'))
  fireEvent.press(screen.getByText('Slow'))
  fireEvent.press(screen.getByText('Alert'))
  expect(calls).toEqual(['slow', 'alert'])
  act(() => jest.advanceTimersByTime(1000))
  await settle()
  expect(screen.queryByText('Slow')).toBeNull()
  expect(calls).toEqual(['slow', 'alert'])
})

test('the sheet of a row is not that of the next one in its place', async () => {
  const row = (id: string) => (
    <PlaceContext value={id}>
      <MoreActions actions={actionsOf([])} customButton={open => <Text onPress={open}>open</Text>} />
    </PlaceContext>
  )
  render(row('ann'))
  openSheet()
  expect(screen.getByText('Plain')).toBeTruthy()
  screen.rerender(row('ben'))
  await settle()
  expect(screen.queryByText('Plain')).toBeNull()
})
