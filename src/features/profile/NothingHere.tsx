import { StyleSheet, Text } from 'react-native'
import { text } from '../../components/textStyles'

/** What an empty tab says, close enough to the card above it to be seen. */
export const NothingHere = ({ text: words }: { text: string }) => <Text style={styles.words}>{words}</Text>

const styles = StyleSheet.create({
  words: { ...text.small, paddingVertical: 48, paddingHorizontal: 32, textAlign: 'center' },
})
