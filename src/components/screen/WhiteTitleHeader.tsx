import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { mostInBars, text } from '../textStyles'
import { AppStatusBar } from './AppStatusBar'
import { useHeading } from './ReadingPlace'

interface Props {
  title?: string
  onBackPress?: () => void
}

/** A plain white title bar, for lists and forms. */
export const WhiteTitleHeader = ({ title, onBackPress }: Props) => (
  <View style={styles.bar}>
    <AppStatusBar statusBarColor={AppColors.white} barStyle="dark-content" />
    <Text
      ref={useHeading()}
      accessibilityRole="header"
      numberOfLines={2}
      maxFontSizeMultiplier={mostInBars}
      style={styles.title}
    >
      {title}
    </Text>
    <IconButton
      icon="arrow-back"
      label={Strings.goBack}
      hitSlop={{ left: 25, top: 25, right: 65, bottom: 65 }}
      onPress={onBackPress}
      style={styles.back}
    />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    // The title is read before the arrow.
    flexDirection: 'row-reverse',
    alignItems: 'center',
    minHeight: 64,
    backgroundColor: AppColors.white,
    borderBottomWidth: 1,
    borderColor: AppColors.line,
  },
  back: { width: 44, height: 44 },
  title: { ...text.bar, flex: 1, marginRight: 50, textAlign: 'center' },
})
