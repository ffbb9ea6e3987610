import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../components/AppColors'
import { text } from '../components/textStyles'

/** Stands behind the label of a field that must be filled. */
export const RequiredMark = () => <Text style={styles.mark}> * </Text>

const styles = StyleSheet.create({ mark: { ...text.title, marginTop: 10, color: AppColors.appRed } })
