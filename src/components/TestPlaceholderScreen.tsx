import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { ScreenProps } from '../navigation/ScreenProps'
import { AppColors } from './AppColors'

/** Stands in for a screen that is not built yet. */
export const TestPlaceholderScreen = ({ navigation, route }: ScreenProps) => (
  <View style={styles.screen}>
    <Text style={styles.text}>{route.name} is not built yet</Text>
    <Pressable accessibilityRole="button" onPress={() => navigation.goBack()} style={styles.back}>
      <Text style={styles.text}>Back</Text>
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.appRed },
  text: { color: AppColors.white, fontSize: 16 },
  back: { marginTop: 24, borderWidth: 1, borderColor: AppColors.white, borderRadius: 24, padding: 12 },
})
