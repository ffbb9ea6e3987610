import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { HomeTab } from './homes'

interface Props {
  tabs: readonly HomeTab[]
  /** 0 are the posts. */
  current: number
  onChange: (tab: number) => void
}
const posts = { icon: 'newspaper-outline', title: 'posts' } as const

/** What a page shows below its card. */
export const HomeTabs = ({ tabs, current, onChange }: Props) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {[posts, ...tabs].map(({ icon, title }, index) => {
      const isCurrent = index === current
      return (
        <PlatformTouchable
          key={title}
          accessibilityRole="tab"
          accessibilityLabel={String(Strings[title])}
          aria-selected={isCurrent}
          onPress={() => onChange(index)}
          style={[styles.tab, isCurrent && styles.current]}
        >
          <Icon name={icon} size={22} color={isCurrent ? AppColors.appTheme : AppColors.appText} />
          <Text numberOfLines={1} style={[styles.label, isCurrent && styles.currentLabel]}>
            {String(Strings[title])}
          </Text>
        </PlatformTouchable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.cardSeparator,
    backgroundColor: AppColors.white,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: 8,
    borderBottomWidth: 3,
    borderColor: AppColors.trasparent,
  },
  current: { borderColor: AppColors.appTheme },
  label: text.tiny,
  currentLabel: { color: AppColors.appTheme },
})
