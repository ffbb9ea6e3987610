import { StyleSheet, Text } from 'react-native'

/** Stands behind the label of a field that must be filled. */
export const RequiredMark = () => <Text style={styles.mark}> * </Text>

const styles = StyleSheet.create({ mark: { marginTop: 10, fontSize: 18, color: '#f00' } })
