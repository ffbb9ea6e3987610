import { useMemo, useRef, useState } from 'react'
import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
} from 'react-native'

type Touches = GestureResponderEvent['nativeEvent']['touches']
type Mode = 'pinch' | 'move' | 'turn' | 'drop'

const nearest = 1
const closest = 4
export const between = (low: number, value: number, high: number) => Math.min(Math.max(value, low), high)
const apart = ([a, b]: Touches) => Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY)

interface Area {
  width: number
  height: number
  count: number
  close: () => void
}

/**
 * The fingers on a gallery: two zoom, one moves a zoomed picture, turns to the next one or drops the whole
 * away, two taps zoom in and out.
 */
export const useZoomGesture = (area: Area) => {
  const newest = useRef(area)
  newest.current = area
  const [index, setIndex] = useState(0)
  const look = useRef({
    scale: new Animated.Value(nearest),
    at: new Animated.ValueXY(),
    turned: new Animated.Value(0),
    dropped: new Animated.Value(0),
  }).current

  const handlers = useMemo(() => {
    // Where the picture rests, and where the fingers began.
    const rest = { index: 0, scale: nearest, x: 0, y: 0 }
    let mode: Mode | undefined
    let spread = 0
    let from = { x: 0, y: 0 }
    let lastTap = 0

    const glide = (value: Animated.Value, toValue: number) =>
      Animated.spring(value, { toValue, friction: 10, tension: 60, useNativeDriver: false }).start()

    /** The picture's edge stops at the edge of the area. */
    const within = (scale: number, x: number, y: number) => {
      const { width, height } = newest.current
      const far = (size: number) => (size * (scale - 1)) / 2
      return { x: between(-far(width), x, far(width)), y: between(-far(height), y, far(height)) }
    }
    const settle = (scale: number, x: number, y: number) => {
      Object.assign(rest, { scale }, within(scale, x, y))
      glide(look.scale, rest.scale)
      glide(look.at.x, rest.x)
      glide(look.at.y, rest.y)
    }
    const turnTo = (next: number) => {
      const { count, width } = newest.current
      const target = between(0, next, count - 1)
      if (target !== rest.index) {
        rest.index = target
        setIndex(target)
      }
      glide(look.turned, -target * width)
    }
    const modeOf = ({ dx, dy }: PanResponderGestureState): Mode | undefined => {
      if (Math.hypot(dx, dy) < 8) return undefined
      if (rest.scale > nearest) return 'move'
      return Math.abs(dx) > Math.abs(dy) ? 'turn' : 'drop'
    }
    const scaleNow = (touches: Touches) => between(0.7, (rest.scale * apart(touches)) / spread, closest)
    let pinched = nearest

    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        mode = undefined
        from = { x: rest.x, y: rest.y }
      },
      onPanResponderMove: ({ nativeEvent: { touches } }, gesture) => {
        if (touches.length > 1) {
          if (mode !== 'pinch') spread = apart(touches)
          mode = 'pinch'
          pinched = scaleNow(touches)
          look.scale.setValue(pinched)
          return
        }
        mode ??= modeOf(gesture)
        const { dx, dy } = gesture
        if (mode === 'move') look.at.setValue({ x: from.x + dx, y: from.y + dy })
        if (mode === 'turn') look.turned.setValue(dx - rest.index * newest.current.width)
        if (mode === 'drop') look.dropped.setValue(Math.max(0, dy))
      },
      onPanResponderRelease: ({ nativeEvent }, { dx, dy, vx, vy }) => {
        if (mode === 'pinch') settle(Math.max(nearest, pinched), rest.x, rest.y)
        else if (mode === 'move') settle(rest.scale, from.x + dx, from.y + dy)
        else if (mode === 'turn') {
          const isFar = Math.abs(dx) > newest.current.width / 4 || Math.abs(vx) > 0.5
          turnTo(rest.index - (isFar ? Math.sign(dx) : 0))
        } else if (mode === 'drop') {
          if (dy > 120 || (dy > 20 && vy > 0.8)) newest.current.close()
          else glide(look.dropped, 0)
        } else {
          const isSecond = nativeEvent.timestamp - lastTap < 300
          lastTap = isSecond ? 0 : nativeEvent.timestamp
          if (isSecond) settle(rest.scale > nearest ? nearest : 2.5, 0, 0)
        }
      },
    }).panHandlers
  }, [look])

  return { ...look, index, handlers }
}
