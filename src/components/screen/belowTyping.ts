import { Platform, type ScrollViewProps } from 'react-native'

/**
 * For what scrolls below a field to type in: a tap counts at once, and a drag puts the keyboard away. In a browser the
 * field would lose the focus with every turn of the wheel.
 */
export const belowTyping: Pick<ScrollViewProps, 'keyboardShouldPersistTaps' | 'keyboardDismissMode'> = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: Platform.OS === 'web' ? 'none' : 'on-drag',
}
