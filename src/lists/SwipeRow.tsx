import { type ReactNode, useMemo, useRef } from 'react'
import { Animated, PanResponder, Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../components/AppColors'
import type { IconName } from '../components/Icon'
import { IconButton } from '../components/IconButton'

export interface RowAction {
  icon: IconName
  label: string
  color: string
  onPress: () => void
}

interface Props {
  /** The button at the row's right end, in sight once the row is swiped to the left. Without it nothing moves. */
  action?: RowAction
  /** What the row shows. `swipe` does what a finger would, for a button that opens the row and closes it. */
  children: (swipe: () => void) => ReactNode
}

const width = 76
const useNativeDriver = Platform.OS !== 'web'

/** A row of a list with a button behind it. */
export const SwipeRow = ({ action, children }: Props) => {
  const shift = useRef(new Animated.Value(0)).current
  const { open, close, toggle, handlers } = useMemo(() => {
    let rest = 0
    const slide = (to: number) => () => {
      rest = to
      Animated.spring(shift, { toValue: to, bounciness: 0, speed: 20, useNativeDriver }).start()
    }
    const [open, close] = [slide(-width), slide(0)]
    const finish = (_: unknown, { dx, vx }: { dx: number; vx: number }) =>
      (rest + dx + vx * 100 < -width / 2 ? open : close)()
    const { panHandlers: handlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        Math.abs(dx) > 8 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => shift.setValue(Math.max(Math.min(rest + dx, 0), -width)),
      onPanResponderRelease: finish,
      onPanResponderTerminate: finish,
    })
    return { open, close, toggle: () => (rest ? close : open)(), handlers }
  }, [shift])

  return (
    <View style={styles.row}>
      {action && (
        <IconButton
          icon={action.icon}
          label={action.label}
          color={AppColors.white}
          // The keyboard finds it behind the row.
          onFocus={open}
          onBlur={close}
          onPress={() => {
            close()
            action.onPress()
          }}
          style={[styles.action, { backgroundColor: action.color }]}
        />
      )}
      <Animated.View
        {...(action && handlers)}
        style={[styles.content, { transform: [{ translateX: shift }] }]}
      >
        {children(toggle)}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  action: { position: 'absolute', top: 0, right: 0, bottom: 0, width },
  // A browser leaves sideways swipes to the row.
  content: { backgroundColor: AppColors.white, touchAction: 'pan-y' } as ViewStyle,
})
