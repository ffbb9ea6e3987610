import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Keyboard, type KeyboardEvent, Platform, type StyleProp, View, type ViewStyle } from 'react-native'

/** iOS tells before the keyboard moves, the others after. */
const [shown, hidden] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/**
 * How much of a view's lower end the keyboard covers, and the ref for that view. The window keeps its size on both
 * phones.
 */
export const useKeyboardOver = () => {
  const view = useRef<View>(null)
  const [covered, setCovered] = useState(0)
  useEffect(() => {
    const move = (event: KeyboardEvent, next: number) => {
      Keyboard.scheduleLayoutAnimation(event)
      setCovered(next)
    }
    const listeners = [
      Keyboard.addListener(shown, event =>
        view.current?.measureInWindow((_x, y, _width, height) => {
          const { screenY } = event.endCoordinates
          // A keyboard that fades in has no place.
          move(event, screenY ? Math.max(0, y + height - screenY) : 0)
        }),
      ),
      Keyboard.addListener(hidden, event => move(event, 0)),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return { view, covered }
}

/** An area whose content ends above the keyboard. */
export const KeyboardSpace = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => {
  const { view, covered } = useKeyboardOver()
  return (
    <View ref={view} style={[{ flex: 1 }, style, { paddingBottom: covered }]}>
      {children}
    </View>
  )
}
