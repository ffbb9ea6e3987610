import { StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native'
import { AppColors } from './AppColors'
import { PlatformTouchable } from './PlatformTouchable'
import { text } from './textStyles'

interface Props {
  btnText?: string
  /** Says more than the text, to those who do not see what it stands beside. */
  label?: string
  onPress?: () => void
  disabled?: boolean
}
type Look = Record<'pill' | 'text', ViewStyle & TextStyle>

const label = (color: string, paddingHorizontal: number) =>
  ({ ...text.smallBold, color, paddingVertical: 10, paddingHorizontal }) as const

const outline = (borderColor: string): ViewStyle => ({
  borderWidth: 1,
  borderColor,
  backgroundColor: AppColors.white,
})

const looks = {
  yellow: {
    pill: { backgroundColor: AppColors.appYellowButton },
    text: label(AppColors.appTheme, 18),
  },
  done: {
    pill: { backgroundColor: AppColors.appTheme },
    text: label(AppColors.white, 18),
  },
  purpleLine: { pill: outline(AppColors.appTheme), text: label(AppColors.appTheme, 18) },
  greyLine: { pill: outline(AppColors.appText), text: label(AppColors.appText, 10) },
  purple: {
    pill: { ...outline(AppColors.appThemeDark), backgroundColor: AppColors.appThemeDark },
    text: label(AppColors.white, 20),
  },
} satisfies Record<string, Look>

const pill =
  (look: keyof typeof looks, whenDisabled = look) =>
  ({ btnText, label, onPress, disabled }: Props) => {
    const { pill, text } = looks[disabled ? whenDisabled : look]
    return (
      <PlatformTouchable
        accessibilityLabel={label}
        onPress={onPress}
        disabled={disabled}
        style={[styles.pill, pill]}
      >
        <Text numberOfLines={2} style={[styles.text, text]}>
          {btnText}
        </Text>
      </PlatformTouchable>
    )
  }

/** Pill buttons with a text, one look each. */
export const TextButton = pill('yellow', 'done')
export const OutlineTextButton = pill('purpleLine')
export const RoundOutlineTextButton = pill('greyLine')
export const RoundTextButton = pill('purple')

const styles = StyleSheet.create({
  pill: { minHeight: 44, minWidth: 44, justifyContent: 'center', borderRadius: 24, overflow: 'hidden' },
  text: { textAlign: 'center' },
})
