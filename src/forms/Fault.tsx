import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../components/AppColors'
import { text } from '../components/textStyles'

/** What is wrong with the field above. */
export const Fault = ({ text }: { text?: string }) =>
  text ? (
    <Text accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.fault}>
      {text}
    </Text>
  ) : null

const styles = StyleSheet.create({
  fault: { ...text.small, marginTop: -6, marginBottom: 12, paddingHorizontal: 4, color: AppColors.appRed },
})
