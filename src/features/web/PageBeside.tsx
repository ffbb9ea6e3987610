import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { text } from '../../components/textStyles'

interface Props {
  hint: string
  button: string
  onOpen: () => void
}

/** Stands in the place of a page that a browser shows beside the app. */
export const PageBeside = ({ hint, button, onOpen }: Props) => (
  <View style={styles.place}>
    <Icon name="open-outline" size={48} color={AppColors.appTheme} />
    <Text style={styles.hint}>{hint}</Text>
    <MainButton text={button} onPress={onOpen} style={styles.button} />
  </View>
)

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 32 },
  hint: { ...text.body, maxWidth: 320, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 240 },
})
