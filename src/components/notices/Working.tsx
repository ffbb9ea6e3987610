import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useSettled } from '../../utils/hooks'
import { AppColors } from '../AppColors'

/** Turns where a toast will tell what came of it. What is done at once needs no sign. */
export const Working = ({ isOn }: { isOn: boolean }) => {
  const isLong = useSettled(isOn, 400)
  return isOn && isLong ? (
    <View style={styles.line}>
      <View style={styles.sign}>
        <ActivityIndicator accessible accessibilityRole="progressbar" color={AppColors.white} />
      </View>
    </View>
  ) : null
}

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    right: 0,
    bottom: 96,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  sign: { padding: 12, borderRadius: 22, backgroundColor: 'rgba(15,0,27,0.9)' },
})
