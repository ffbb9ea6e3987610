import { useEffect, useMemo, useRef, useState } from 'react'
import { Animated, PanResponder, Platform } from 'react-native'

/**
 * A sheet with two places of rest: `rise` runs from 0 below to 1 above while a finger or a press moves it over `way`
 * points. `isAtTop` tells whether what is in the open sheet has been scrolled to its beginning.
 */
export const useSheet = (way: number, isAtTop: () => boolean) => {
  const [isHigh, setIsHigh] = useState(false)
  const rise = useRef(new Animated.Value(0)).current
  const now = useRef({ way, isHigh, isAtTop })
  now.current = { way, isHigh, isAtTop }

  const { settle, pan } = useMemo(() => {
    const settle = (isHigh: boolean) => {
      setIsHigh(isHigh)
      Animated.spring(rise, {
        toValue: isHigh ? 1 : 0,
        bounciness: 0,
        speed: 16,
        useNativeDriver: Platform.OS !== 'web',
      }).start()
    }
    const placeAfter = (dy: number) =>
      Math.min(Math.max((now.current.isHigh ? 1 : 0) - dy / now.current.way, 0), 1)
    const pan = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        Math.abs(dy) > 6 &&
        Math.abs(dy) > Math.abs(dx) &&
        (now.current.isHigh ? dy > 0 && now.current.isAtTop() : dy < 0),
      onPanResponderMove: (_, { dy }) => rise.setValue(placeAfter(dy)),
      onPanResponderRelease: (_, { dy, vy }) => settle(Math.abs(vy) > 0.4 ? vy < 0 : placeAfter(dy) > 0.5),
      onPanResponderTerminate: () => settle(now.current.isHigh),
    })
    return { settle, pan: pan.panHandlers }
  }, [rise])
  useEffect(() => () => rise.stopAnimation(), [rise])
  return { rise, isHigh, settle, pan }
}
