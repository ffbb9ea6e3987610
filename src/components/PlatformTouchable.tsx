import type { ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import { isAndroid } from '../utils/AppConstants'
import { AppColors } from './AppColors'

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>
  /** How much of the content shows while pressed, where there is no ripple. */
  pressedOpacity?: number
  children?: ReactNode
}

const ripple = { color: AppColors.transparentGrey, foreground: true }

/** A touchable with the system's own feedback: a ripple on Android, elsewhere its content dims. */
export const PlatformTouchable = ({ style, pressedOpacity = 0.4, children, ...rest }: TouchableProps) => (
  <Pressable
    accessibilityRole="button"
    android_ripple={ripple}
    {...rest}
    style={({ pressed }) => [style, pressed && !isAndroid && { opacity: pressedOpacity }]}
  >
    {children}
  </Pressable>
)
