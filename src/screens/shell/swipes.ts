import { PanResponder } from 'react-native'
import { isAndroid } from '../../utils/AppConstants'

/** Touch handlers of an area that a swipe to the left closes, and a tap as well when `onTap` is true. */
export const closesOnSwipe = (close: () => void, onTap = false) =>
  PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderRelease: (_event, { dx, dy }) => {
      const isTap = Math.hypot(dx, dy) < 5
      if (isTap ? onTap : dx < -10 && dx < dy) close()
    },
  }).panHandlers

// Android keeps the outermost strip for its own way back.
const edge = isAndroid ? 64 : 24

/** Touch handlers of an area that calls `open` when a finger moves in from its left edge. */
export const opensFromEdge = (open: () => void) =>
  PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { moveX, dx, dy }) =>
      moveX - dx < edge && dx > 10 && dx > 2 * Math.abs(dy),
    onPanResponderGrant: open,
  }).panHandlers
