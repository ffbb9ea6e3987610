import { memo } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { Icon, type IconName } from './Icon'
import { PlatformTouchable, type TouchableProps } from './PlatformTouchable'

interface Props extends TouchableProps {
  icon: IconName
  /** What the button does, for those who cannot see the icon. */
  label: string
  size?: number
  color?: string
  /** A soft shadow that lifts the icon off a picture. */
  raised?: boolean
  /** What it is for is under way. */
  isBusy?: boolean
}

export const IconButton = memo(
  ({ icon, label, size = 24, color, raised, isBusy, disabled, style, ...rest }: Props) => (
    // A finger needs 44 points.
    <PlatformTouchable
      accessibilityLabel={label}
      hitSlop={Math.max(12, (44 - size) / 2)}
      {...rest}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      style={[styles.button, style]}
    >
      {isBusy ? (
        <ActivityIndicator size={size} color={color} />
      ) : (
        <Icon name={icon} size={size} color={color} style={raised && styles.raised} />
      )}
    </PlatformTouchable>
  ),
)

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  raised: {
    textShadowColor: 'rgba(0,0,0,0.45)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
})
