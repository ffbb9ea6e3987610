import { StyleSheet, Text } from 'react-native'
import { AppColors } from './AppColors'
import { PlatformTouchable } from './PlatformTouchable'
import { TabIcon } from './tabs/TabIcon'
import { text } from './textStyles'

interface Props {
  icon: Parameters<typeof TabIcon>[0]['icon']
  label: string
  onPress: () => void
}
/** A line of a menu. */
export const MenuEntry = ({ icon, label, onPress }: Props) => (
  <PlatformTouchable onPress={onPress} style={styles.entry}>
    <TabIcon icon={icon} size={23} color={AppColors.appTheme} />
    <Text style={styles.entryText}>{label}</Text>
  </PlatformTouchable>
)

const styles = StyleSheet.create({
  entry: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 18, paddingHorizontal: 20 },
  entryText: { ...text.body, flex: 1 },
})
