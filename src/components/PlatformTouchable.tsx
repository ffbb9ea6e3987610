import type { ReactNode } from 'react'
import { Platform, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { isAndroid } from '../utils/AppConstants'
import { AppColors } from './AppColors'
import { Pressable } from './Pressable'
import { useDisabled } from './useDisabled'

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>
  /** How much of the content shows while pressed, where there is no ripple. */
  pressedOpacity?: number
  children?: ReactNode
}

/** In a browser, `true` alone disables the element itself. Anything like it makes the button drop its presses. */
const noPresses = (Platform.OS === 'web' ? 'said' : true) as true
const ripple = { color: AppColors.transparentGrey, foreground: true }

/** Browsers know no `hitSlop`: there a part of the button that nobody sees takes the taps beside it. */
const Slop = ({ size = 0 }: { size?: PressableProps['hitSlop'] }) => {
  const { top, right, bottom, left } =
    typeof size === 'number' ? { top: size, right: size, bottom: size, left: size } : (size ?? {})
  const inset = { top: -(top ?? 0), right: -(right ?? 0), bottom: -(bottom ?? 0), left: -(left ?? 0) }
  return <View style={[{ position: 'absolute' }, inset]} />
}

/** A touchable with the system's own feedback: a ripple on Android, elsewhere its content dims. */
export const PlatformTouchable = ({
  style,
  pressedOpacity = 0.4,
  disabled,
  children,
  ...rest
}: TouchableProps) => {
  const hasSlop = Platform.OS === 'web' && !!rest.hitSlop
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={ripple}
      {...rest}
      {...useDisabled(!!disabled)}
      disabled={disabled && noPresses}
      style={({ pressed }) => [
        style,
        hasSlop && { overflow: 'visible' },
        pressed && !isAndroid && { opacity: pressedOpacity },
      ]}
    >
      {hasSlop && <Slop size={rest.hitSlop} />}
      {children}
    </Pressable>
  )
}
