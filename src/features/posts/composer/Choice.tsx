import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon, type IconName } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { text } from '../../../components/textStyles'

interface Option {
  key: string
  label: string
  icon: IconName
  isCurrent: boolean
  choose: () => void
}

/** A small button that tells what is chosen, and offers the others. */
export const Choice = ({ label, options }: { label: string; options: Option[] }) => (
  <MoreActions
    actions={options.map(({ isCurrent, icon, choose, ...row }) => ({
      ...row,
      isCurrent,
      icon: { name: isCurrent ? 'checkmark-circle' : icon, color: isCurrent ? AppColors.link : undefined },
      labelStyle: isCurrent && styles.current,
      onPress: choose,
    }))}
    customButton={open => (
      <PlatformTouchable onPress={open} hitSlop={8} style={styles.pill}>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <Icon name="chevron-down" size={14} color={AppColors.appTheme} />
      </PlatformTouchable>
    )}
  />
)

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  label: { ...text.smallBold, flexShrink: 1, color: AppColors.appTheme },
  current: { color: AppColors.link },
})
