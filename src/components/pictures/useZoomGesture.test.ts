import { act, renderHook } from '@testing-library/react-native'
import { useZoomGesture } from './useZoomGesture'

type Point = [x: number, y: number]
const close = jest.fn()

const open = () => renderHook(() => useZoomGesture({ width: 400, height: 800, count: 3, close })).result

let now = 1000
/** Moves the fingers in steps from their first place to their last, and lifts them. */
const drag = (gesture: ReturnType<typeof open>, ...fingers: [Point, Point][]) => {
  const { onResponderGrant, onResponderMove, onResponderRelease } = gesture.current.handlers as any
  const at = (part: number, before = part) => {
    now += 30
    const place = ([from, to]: [Point, Point], share: number, axis: 0 | 1) =>
      from[axis] + (to[axis] - from[axis]) * share
    const touches = fingers.map(finger => ({ pageX: place(finger, part, 0), pageY: place(finger, part, 1) }))
    const touchBank = fingers.map(finger => ({
      touchActive: true,
      startPageX: finger[0][0],
      startPageY: finger[0][1],
      currentPageX: place(finger, part, 0),
      currentPageY: place(finger, part, 1),
      currentTimeStamp: now,
      previousPageX: place(finger, before, 0),
      previousPageY: place(finger, before, 1),
      previousTimeStamp: now - 30,
    }))
    const touchHistory = {
      touchBank,
      numberActiveTouches: fingers.length,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: now,
    }
    return { nativeEvent: { touches, timestamp: now }, touchHistory }
  }
  act(() => {
    onResponderGrant(at(0))
    for (let step = 1; step <= 10; step++) onResponderMove(at(step / 10, (step - 1) / 10))
    onResponderRelease(at(1))
  })
}

beforeEach(() => {
  jest.useFakeTimers()
  close.mockClear()
})
afterEach(() => jest.useRealTimers())

test.each<[string, [Point, Point][], boolean, number]>([
  [
    'a long way down closes',
    [
      [
        [200, 300],
        [210, 500],
      ],
    ],
    true,
    0,
  ],
  [
    'up does not close',
    [
      [
        [200, 500],
        [210, 200],
      ],
    ],
    false,
    0,
  ],
  [
    'to the left turns to the next picture',
    [
      [
        [350, 400],
        [100, 410],
      ],
    ],
    false,
    1,
  ],
  [
    'to the right stays on the first picture',
    [
      [
        [50, 400],
        [350, 410],
      ],
    ],
    false,
    0,
  ],
])('%s', (_, fingers, closes, index) => {
  const gesture = open()
  drag(gesture, ...fingers)
  expect(close).toHaveBeenCalledTimes(closes ? 1 : 0)
  expect(gesture.current.index).toBe(index)
})

test('a zoomed picture is moved, not turned or closed', () => {
  const gesture = open()
  drag(
    gesture,
    [
      [180, 400],
      [100, 400],
    ],
    [
      [220, 400],
      [300, 400],
    ],
  )
  drag(gesture, [
    [350, 400],
    [100, 400],
  ])
  drag(gesture, [
    [200, 100],
    [200, 700],
  ])
  expect(gesture.current.index).toBe(0)
  expect(close).not.toHaveBeenCalled()
})
