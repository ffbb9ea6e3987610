import { PanResponder } from 'react-native'
import { isAndroid } from '../../utils/AppConstants'

/** Touch handlers of an area that calls `close` when a finger moves over it to the left. */
export const closesOnSwipe = (close: () => void) =>
  PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => dx < -10 && -dx > 2 * Math.abs(dy),
    onPanResponderGrant: close,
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
