import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { YoutubePlayer } from '../../../components/players/YoutubePlayer'
import { Screen } from '../../../components/screen/Screen'
import type { ScreenProps } from '../../../navigation/ScreenProps'

/** One video by itself, again and again. The player has a button of its own for the whole screen. */
export const YoutubeFullscreen = ({ route }: ScreenProps<'YoutubeFullscreen'>) => (
  <Screen style={styles.screen}>
    <View style={styles.player}>
      <YoutubePlayer id={route.params.youtubeId} playing loop style={StyleSheet.absoluteFill} />
    </View>
  </Screen>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  player: { height: 300, backgroundColor: AppColors.black },
})
