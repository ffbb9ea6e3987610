import { ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../AppColors'
import { PlatformTouchable } from '../PlatformTouchable'
import { text, textScale } from '../textStyles'
import { TabNotificationBadgeCountShow } from './NotificationBadge'
import { TabIcon } from './TabIcon'

export interface Pill {
  /** Tells it from others of the same name. */
  id?: string
  label: string
  icon?: Parameters<typeof TabIcon>[0]['icon']
  /** How much is new there. */
  count?: number | string
  isCurrent?: boolean
  onPress?: () => void
}

/** The places of one area, side by side at the top. */
export const PillBar = ({ pills }: { pills: readonly Pill[] }) => (
  <ScrollView
    horizontal
    accessibilityRole="tablist"
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.area}
    contentContainerStyle={styles.bar}
  >
    {pills.map(({ id, label, icon, count, isCurrent, onPress }) => {
      // Members name some of them: one without a readable name is left out.
      if (!label || typeof label !== 'string') return null
      const colour = isCurrent ? AppColors.white : AppColors.appTheme
      return (
        <PlatformTouchable
          key={id ?? label}
          accessibilityRole="tab"
          aria-selected={!!isCurrent}
          onPress={onPress}
          style={[styles.pill, pills.length === 1 && styles.single, isCurrent && styles.current]}
        >
          {icon && <TabIcon icon={icon} size={16} color={colour} />}
          <Text numberOfLines={1} style={[styles.label, { color: colour }]}>
            {label}
          </Text>
          <TabNotificationBadgeCountShow count={count} />
        </PlatformTouchable>
      )
    })}
  </ScrollView>
)

const styles = StyleSheet.create({
  area: { flexGrow: 0, flexShrink: 0, backgroundColor: AppColors.white },
  bar: { flexGrow: 1, gap: 8, paddingHorizontal: 14, paddingTop: 4, paddingBottom: 12 },
  pill: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  /** As wide as the window it would look like a button. */
  single: { flexGrow: 0 },
  current: { backgroundColor: AppColors.appTheme },
  label: { ...text.smallBold, maxWidth: 240 * textScale },
})
