import { StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { AppColors } from '../AppColors'
import { mostInBars, text } from '../textStyles'

const badge =
  (place: ViewStyle, textOf: (count: number) => string) =>
  ({ count }: { count?: number | string }) => {
    const number = Number(count)
    return number > 0 ? (
      <View style={[styles.circle, place]}>
        <Text maxFontSizeMultiplier={mostInBars} style={styles.count}>
          {textOf(number)}
        </Text>
      </View>
    ) : null
  }

/** How much is new, on the corner of an icon. */
export const NotificationBadgeCountShow = badge({ bottom: '50%', left: '50%' }, count =>
  count < 10 ? String(count) : '9+',
)
/** The same beside the name of a tab, with the whole number. */
export const TabNotificationBadgeCountShow = badge({ position: 'relative' }, String)

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 2,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: AppColors.white,
    backgroundColor: AppColors.appRed,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { ...text.caption, ...text.strong, color: AppColors.white },
})
