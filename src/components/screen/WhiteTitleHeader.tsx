import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { text } from '../textStyles'
import { AppStatusBar } from './AppStatusBar'

interface Props {
  title?: string
  onBackPress?: () => void
}

/** A plain white title bar, for lists and forms. */
export const WhiteTitleHeader = ({ title, onBackPress }: Props) => (
  <View style={styles.bar}>
    <AppStatusBar statusBarColor={AppColors.white} barStyle="dark-content" />
    <IconButton
      icon="arrow-back"
      label={Strings.goBack}
      hitSlop={{ left: 25, top: 25, right: 65, bottom: 65 }}
      onPress={onBackPress}
      style={styles.back}
    />
    <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    backgroundColor: AppColors.white,
    borderBottomWidth: 1,
    borderColor: AppColors.line,
  },
  back: { width: 40, height: 40 },
  title: { ...text.title, flex: 1, marginRight: 50, textAlign: 'center' },
})
