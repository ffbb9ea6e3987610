import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from './AppColors'

interface Props {
  percent: number
  colour?: string
  style?: StyleProp<ViewStyle>
}

/** How far something is on its way. */
export const ProgressBar = ({ percent, colour = AppColors.appTheme, style }: Props) => (
  <View
    accessibilityRole="progressbar"
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={percent}
    style={[styles.track, style]}
  >
    <View style={{ width: `${percent}%`, height: '100%', backgroundColor: colour }} />
  </View>
)

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: AppColors.line },
})
