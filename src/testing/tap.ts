import { fireEvent } from '@testing-library/react-native'

let now = 0

/** For tests: a finger taps, so many milliseconds after the tap before it, and in the same place. */
export const tap = (
  thing: Parameters<typeof fireEvent.press>[0],
  after = 1000,
  further = 0,
  event = 'press',
) => {
  now += after
  // What it taps has stood there since.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + after)
  fireEvent(thing, event, { nativeEvent: { pageX: 100 + further, pageY: 100, timestamp: now } })
  clock.mockRestore()
}
