import { ActivityIndicator, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native'
import { AppColors } from './AppColors'
import { PlatformTouchable } from './PlatformTouchable'
import { text } from './textStyles'

interface Props {
  btnText?: string
  /** Says more than the text, to those who do not see what it stands beside. */
  label?: string
  onPress?: () => void
  disabled?: boolean
  /** What it is for is under way. It stays where it is, and keeps the focus. */
  isBusy?: boolean
}
type Look = Record<'pill' | 'text', ViewStyle & TextStyle>

const label = (color: string, marginHorizontal: number) =>
  ({ ...text.smallBold, color, marginVertical: 10, marginHorizontal }) as const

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
  purpleLine: { pill: outline(AppColors.appTheme), text: label(AppColors.appTheme, 18) },
  greyLine: { pill: outline(AppColors.appText), text: label(AppColors.appText, 10) },
  purple: {
    pill: { ...outline(AppColors.appThemeDark), backgroundColor: AppColors.appThemeDark },
    text: label(AppColors.white, 20),
  },
} satisfies Record<string, Look>

interface Face {
  look: keyof typeof looks
  btnText: string
}

/**
 * A pill with a text. For one whose look changes with what it does next: it is as wide as the widest of its `faces`, or
 * the rows around it would move under a finger when it changes.
 */
export const PillButton = ({
  look,
  btnText,
  faces = [],
  label,
  onPress,
  disabled,
  isBusy,
}: Props & { look: keyof typeof looks; faces?: readonly Face[] }) => {
  const { pill, text } = looks[look]
  return (
    <PlatformTouchable
      accessibilityLabel={label ?? btnText}
      aria-busy={isBusy}
      onPress={onPress}
      disabled={disabled || isBusy}
      style={[styles.pill, pill, disabled && styles.disabled]}
    >
      <Text
        numberOfLines={2}
        style={[styles.text, text, disabled && styles.disabledText, isBusy && styles.hidden]}
      >
        {btnText}
      </Text>
      {faces.map((face, i) => (
        <Text key={i} aria-hidden numberOfLines={1} style={[looks[face.look].text, styles.room]}>
          {face.btnText}
        </Text>
      ))}
      {isBusy && <ActivityIndicator color={text.color} style={StyleSheet.absoluteFill} />}
    </PlatformTouchable>
  )
}

const pill = (look: keyof typeof looks) => (props: Props) => <PillButton look={look} {...props} />

/** The same with one look each. */
export const TextButton = pill('yellow')
export const OutlineTextButton = pill('purpleLine')
export const RoundOutlineTextButton = pill('greyLine')
export const RoundTextButton = pill('purple')

const styles = StyleSheet.create({
  pill: {
    // By shrinking it would get lower than its text where a column has little room.
    maxWidth: '100%',
    minHeight: 44,
    minWidth: 44,
    justifyContent: 'center',
    borderRadius: 24,
    overflow: 'hidden',
  },
  text: { textAlign: 'center' },
  disabled: { backgroundColor: AppColors.line, borderColor: AppColors.line },
  disabledText: { color: AppColors.appText },
  hidden: { opacity: 0 },
  room: { height: 0, marginVertical: 0, opacity: 0 },
})
