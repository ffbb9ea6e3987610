import { type ReactNode, useMemo, useRef, useState } from 'react'
import { Animated, PanResponder, Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { clipped } from '../../components/clipped'
import type { IconName } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'

export interface RowAction {
  icon: IconName
  label: string
  color: string
  onPress: () => void
}

interface Props {
  /** The buttons at the row's right end, in sight once the row is swiped to the left. Without one nothing moves. */
  action?: RowAction | readonly RowAction[]
  /** What the row shows. `swipe` does what a finger would, for a button that opens the row and closes it. */
  children: (swipe: () => void) => ReactNode
}

const width = 76
const useNativeDriver = Platform.OS !== 'web'

/** A row of a list with buttons behind it. */
export const SwipeRow = ({ action = [], children }: Props) => {
  const actions = [action].flat()
  const room = width * actions.length
  const shift = useRef(new Animated.Value(0)).current
  const [isDragged, setIsDragged] = useState(false)
  const { open, close, toggle, handlers } = useMemo(() => {
    let rest = 0
    const slide = (to: number) => () => {
      rest = to
      Animated.spring(shift, { toValue: to, bounciness: 0, speed: 20, useNativeDriver }).start()
    }
    const [open, close] = [slide(-room), slide(0)]
    const finish = (_: unknown, { dx, vx }: { dx: number; vx: number }) => {
      setIsDragged(false)
      ;(rest + dx + vx * 100 < -room / 2 ? open : close)()
    }
    const { panHandlers: handlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        Math.abs(dx) > 8 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setIsDragged(true),
      onPanResponderMove: (_, { dx }) => shift.setValue(Math.max(Math.min(rest + dx, 0), -room)),
      onPanResponderRelease: finish,
      onPanResponderTerminate: finish,
    })
    return { open, close, toggle: () => (rest ? close : open)(), handlers }
  }, [shift, room])

  // Round corners would let its colour through.
  const shown = shift.interpolate({ inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp' })
  return (
    <View style={styles.row}>
      <Animated.View
        {...(room > 0 && handlers)}
        style={[styles.content, { transform: [{ translateX: shift }] }]}
      >
        <View style={isDragged && styles.dragged}>{children(toggle)}</View>
      </Animated.View>
      {actions.map(({ icon, label, color, onPress }, i) => (
        <Animated.View
          key={label}
          style={[styles.action, { opacity: shown, right: width * (actions.length - 1 - i) }]}
        >
          <IconButton
            icon={icon}
            label={label}
            color={AppColors.white}
            // The keyboard finds it behind the row, after what the row shows.
            onFocus={open}
            onBlur={close}
            onPress={() => {
              close()
              onPress()
            }}
            style={[styles.fill, { backgroundColor: color }]}
          />
        </Animated.View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: clipped,
  fill: { flex: 1 },
  action: { position: 'absolute', top: 0, bottom: 0, width },
  // Letting go of the row presses nothing in it.
  dragged: { pointerEvents: 'none' },
  // A browser leaves sideways swipes to the row.
  content: { zIndex: 1, backgroundColor: AppColors.white, touchAction: 'pan-y' } as ViewStyle,
})
