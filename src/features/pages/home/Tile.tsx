import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon, type IconName } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { mostInBars, text } from '../../../components/textStyles'

interface TileProps {
  icon: IconName
  label: string
  isOn?: boolean
  onPress: () => void
}
/** An icon over a small text, in the row at the foot of the card. */
export const Tile = ({ icon, label, isOn, onPress }: TileProps) => (
  <PlatformTouchable onPress={onPress} style={styles.tile}>
    <Icon name={icon} size={22} color={isOn ? AppColors.appHeaderTop : AppColors.appText} />
    <Text numberOfLines={2} maxFontSizeMultiplier={mostInBars} style={[styles.tileText, isOn && styles.on]}>
      {label}
    </Text>
  </PlatformTouchable>
)

const styles = StyleSheet.create({
  // Four of them fit beside each other on a small phone, in each language.
  tile: { minWidth: 44, alignItems: 'center', gap: 4, paddingVertical: 12, paddingHorizontal: 4 },
  tileText: { ...text.caption, textAlign: 'center' },
  on: { color: AppColors.appHeaderTop },
})
