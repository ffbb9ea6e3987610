import { StyleSheet, Text, View } from 'react-native'
import type { ScreenProps } from '../navigation/ScreenProps'
import { tables } from '../navigation/screenTables'
import { AppColors } from './AppColors'
import { TextButton } from './TextButton'
import { text } from './textStyles'

/** Stands in for a screen that is not built yet. */
export const TestPlaceholderScreen = ({ navigation, route }: ScreenProps) => (
  <View style={styles.screen}>
    <Text style={styles.text}>{route.name} is not built yet</Text>
    <TextButton btnText="Back" onPress={() => navigation.goBack()} />
    {'ComponentGallery' in tables.start && (
      <TextButton btnText="Gallery" onPress={() => navigation.navigate('ComponentGallery')} />
    )}
  </View>
)

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: AppColors.appRed,
  },
  text: { ...text.body, color: AppColors.white, textAlign: 'center' },
})
