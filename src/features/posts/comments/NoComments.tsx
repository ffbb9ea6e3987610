import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'

/** What stands under something that nobody has said anything about. */
export const NoComments = () => (
  <View style={styles.area}>
    <Icon name="chatbubbles-outline" size={44} color={AppColors.appText} />
    <Text style={styles.text}>{Strings.BeTheFirstToPostComment}</Text>
  </View>
)

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: 10, padding: 40 },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
})
