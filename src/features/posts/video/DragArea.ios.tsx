import { PanGestureHandler } from 'react-native-gesture-handler'
import type { DragAreaProps } from './DragArea'

/** The pager around a video would take the finger after some points. This gesture begins with the first. */
export const DragArea = ({ onDrag, children }: DragAreaProps) => (
  <PanGestureHandler
    minDist={0}
    shouldCancelWhenOutside={false}
    onGestureEvent={({ nativeEvent }) => onDrag(nativeEvent.x)}
  >
    {children}
  </PanGestureHandler>
)
