import { type ReactNode, useMemo, useRef } from 'react'
import { Animated, PanResponder, Platform, StyleSheet, useWindowDimensions } from 'react-native'
import { outOfReach } from '../../components/outOfReach'
import { isMotionReduced } from '../../utils/motion'

interface Props {
  /** Only the card on top can be moved. */
  isTop: boolean
  onSwipe: (isRight: boolean) => void
  /** Draws the card. `swipe` does what a finger would. */
  children: (swipe: (isRight: boolean) => void) => ReactNode
}

const useNativeDriver = Platform.OS !== 'web'

/** A card of a deck, to be thrown off to either side. */
export const SwipeCard = ({ isTop, onSwipe, children }: Props) => {
  const { width } = useWindowDimensions()
  const shift = useRef(new Animated.Value(0)).current
  const newest = useRef(onSwipe)
  newest.current = onSwipe
  const { swipe, handlers } = useMemo(() => {
    let isGone = false
    const swipe = (isRight: boolean) => {
      if (isGone) return
      isGone = true
      const toValue = (isRight ? 1.3 : -1.3) * width
      Animated.timing(shift, { toValue, duration: isMotionReduced() ? 0 : 220, useNativeDriver }).start(() =>
        newest.current(isRight),
      )
    }
    const settle = () => Animated.spring(shift, { toValue: 0, bounciness: 4, useNativeDriver }).start()
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => {
        if (!isGone) shift.setValue(dx)
      },
      onPanResponderRelease: (_, { dx, vx }) => {
        if (Math.abs(dx + vx * 150) > width / 3) swipe(dx > 0)
        else settle()
      },
      onPanResponderTerminate: settle,
    })
    return { swipe, handlers: panHandlers }
  }, [shift, width])
  const rotate = shift.interpolate({ inputRange: [-width, width], outputRange: ['-12deg', '12deg'] })
  return (
    <Animated.View
      {...outOfReach(!isTop)}
      {...(isTop && handlers)}
      style={[
        StyleSheet.absoluteFill,
        styles.card,
        !isTop && styles.below,
        { transform: [{ translateX: shift }, { rotate }] },
      ]}
    >
      {children(swipe)}
    </Animated.View>
  )
}

// A browser must not scroll the page under the finger.
const noPageScroll = { touchAction: 'pan-y' } as object

const styles = StyleSheet.create({
  card: noPageScroll,
  below: { pointerEvents: 'none' },
})
