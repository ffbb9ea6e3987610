import { StyleSheet, Text } from 'react-native'
import { AppColors } from './AppColors'
import { PlatformTouchable, type TouchableProps } from './PlatformTouchable'
import { text } from './textStyles'

interface Props extends TouchableProps {
  text: string
}

/** The button that a form leads to, as wide as the form. */
export const MainButton = ({ text, disabled, style, ...rest }: Props) => (
  <PlatformTouchable
    {...rest}
    disabled={disabled}
    pressedOpacity={0.8}
    style={[styles.button, disabled && styles.disabled, style]}
  >
    <Text numberOfLines={2} adjustsFontSizeToFit style={[styles.text, disabled && styles.disabledText]}>
      {text}
    </Text>
  </PlatformTouchable>
)

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderRadius: 14,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.appTheme,
  },
  text: { ...text.bold, color: AppColors.white, textAlign: 'center' },
  disabled: { backgroundColor: AppColors.line },
  disabledText: { color: AppColors.appText },
})
