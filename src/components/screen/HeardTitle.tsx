import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../AppColors'
import { useHeading } from './ReadingPlace'

/** The heading of a screen that shows none: readers begin with it, and hear where they are. */
export const HeardTitle = ({ title }: { title: string }) => (
  <Text ref={useHeading()} accessibilityRole="header" style={styles.title}>
    {title}
  </Text>
)

const styles = StyleSheet.create({
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: AppColors.trasparent },
})
