import { useEffect, useRef } from 'react'
import {
  type LayoutChangeEvent,
  type LayoutRectangle,
  type ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native'
import { isMotionReduced } from '../../utils/motion'
import { AppColors } from '../AppColors'
import { PlatformTouchable } from '../PlatformTouchable'
import { SideScroll } from '../SideScroll'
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

/** Scrolls to the current pill, which comes to the middle where there is more on both sides. */
const useCurrentInSight = (current: number) => {
  const bar = useRef<ScrollView>(null)
  const width = useRef(0)
  const places = useRef<LayoutRectangle[]>([])
  const show = (animated = false) => {
    const place = places.current[current]
    if (place && width.current)
      bar.current?.scrollTo({ x: Math.max(0, place.x + (place.width - width.current) / 2), animated })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is measured shows it, too
  useEffect(() => show(!isMotionReduced()), [current])
  return {
    bar,
    measureBar: ({ nativeEvent }: LayoutChangeEvent) => {
      width.current = nativeEvent.layout.width
      show()
    },
    measure:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        places.current[index] = nativeEvent.layout
        if (index === current) show()
      },
  }
}

/** What stands in for pills that are on their way. */
const standIns = [96, 72, 120, 88]

interface Props {
  /** None while they are still to come. */
  pills: readonly Pill[]
  /** More may come at the end: those that are there keep their places, also below a finger. */
  mayGrow?: boolean
}

/** The places of one area, side by side at the top. */
export const PillBar = ({ pills, mayGrow }: Props) => {
  const { bar, measureBar, measure } = useCurrentInSight(pills.findIndex(({ isCurrent }) => isCurrent))
  /** As wide as the window, a single one would look like a button. */
  const isNarrow = mayGrow || pills.length === 1
  return (
    <SideScroll
      ref={bar}
      horizontal
      onLayout={measureBar}
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.area}
      contentContainerStyle={styles.bar}
    >
      {!pills.length &&
        standIns.map(width => <View key={width} style={[styles.pill, styles.narrow, { width }]} />)}
      {pills.map(({ id, label, icon, count, isCurrent, onPress }, index) => {
        // Members name some of them: one without a readable name is left out.
        if (!label || typeof label !== 'string') return null
        const colour = isCurrent ? AppColors.white : AppColors.appTheme
        return (
          <PlatformTouchable
            key={id ?? label}
            accessibilityRole="tab"
            aria-selected={!!isCurrent}
            onLayout={measure(index)}
            onPress={onPress}
            style={[styles.pill, isNarrow && styles.narrow, isCurrent && styles.current]}
          >
            {icon && <TabIcon icon={icon} size={16} color={colour} />}
            <Text numberOfLines={1} style={[styles.label, { color: colour }]}>
              {label}
            </Text>
            <TabNotificationBadgeCountShow count={count} />
          </PlatformTouchable>
        )
      })}
    </SideScroll>
  )
}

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
  narrow: { flexGrow: 0 },
  current: { backgroundColor: AppColors.appTheme },
  label: { ...text.smallBold, maxWidth: 240 * textScale },
})
