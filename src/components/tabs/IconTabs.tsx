import { StyleSheet, Text, View } from 'react-native'
import { type StringKey, Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { Icon, type IconName } from '../Icon'
import { PlatformTouchable } from '../PlatformTouchable'
import { mostInBars, text } from '../textStyles'

interface Props {
  tabs: readonly { icon: IconName; title: StringKey }[]
  /** Its place among them. */
  current: number
  onChange: (tab: number) => void
}

/** What a page or a profile shows below its card. */
export const IconTabs = ({ tabs, current, onChange }: Props) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {tabs.map(({ icon, title }, index) => {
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
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={mostInBars}
            style={[styles.label, isCurrent && styles.currentLabel]}
          >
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
  label: text.caption,
  currentLabel: { color: AppColors.appTheme },
})
