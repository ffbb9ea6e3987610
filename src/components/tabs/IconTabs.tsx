import { useEffect, useRef } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { type StringKey, Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { Icon, type IconName } from '../Icon'
import { PlatformTouchable } from '../PlatformTouchable'
import { mostInBars, text } from '../textStyles'

interface Props {
  tabs: readonly { icon: IconName; title: StringKey }[]
  /** Its place among them. */
  current: number
  /** The user has chosen it. */
  isChosen?: boolean
  onChange: (tab: number) => void
}

/** What a page or a profile shows below its card. */
export const IconTabs = ({ tabs, current, isChosen, onChange }: Props) => {
  const bar = useRef<View>(null)
  // They stand above another list with each tab. The focus would stay behind with the ones that were pressed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once they are there
  useEffect(() => {
    if (!isChosen || Platform.OS !== 'web' || document.activeElement !== document.body) return
    const element = bar.current as unknown as HTMLElement
    element.querySelector<HTMLElement>('[aria-selected=true]')?.focus({ preventScroll: true })
  }, [])
  return (
    <View ref={bar} accessibilityRole="tablist" style={styles.bar}>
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
}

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
