import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo, Text } from 'react-native'
import { Reader, ReadingFrame, useHeading } from './ReadingPlace'

const Heading = () => <Text ref={useHeading()}>Blocked people</Text>

test('a screen reader starts at the heading, and comes back to what it pressed', () => {
  jest.useFakeTimers()
  const move = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {})
  let come = () => {}
  let isFocused = true
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => {
      come = listener
      return () => {}
    },
  } as any
  render(
    <ReadingFrame testID="frame">
      <Heading />
      <Reader navigation={navigation} />
    </ReadingFrame>,
  )
  act(() => jest.runAllTimers())
  expect(move).toHaveBeenLastCalledWith(expect.anything(), 'focus')

  const button = {}
  fireEvent(screen.getByTestId('frame'), 'clickCapture', { target: button })
  come()
  act(() => jest.runAllTimers())
  expect(move.mock.lastCall?.[0]).toBe(button)

  // Another screen has come up meanwhile.
  come()
  isFocused = false
  act(() => jest.runAllTimers())
  expect(move).toHaveBeenCalledTimes(2)
})
