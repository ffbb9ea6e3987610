import { type DimensionValue, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Shimmer } from './Shimmer'

interface Props {
  w: DimensionValue
  h: DimensionValue
  r?: number
  style?: ViewStyle
}

/** One grey shape of a skeleton. */
export const Block = ({ w, h, r, style }: Props) => (
  <View style={[styles.block, { width: w, height: h, borderRadius: r }, style]}>
    <Shimmer />
  </View>
)

export const Circle = ({ d }: { d: number }) => <Block w={d} h={d} r={d / 2} />

const styles = StyleSheet.create({ block: { backgroundColor: AppColors.line, overflow: 'hidden' } })
