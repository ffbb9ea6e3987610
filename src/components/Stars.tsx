import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from './AppColors'
import { Icon } from './Icon'
import { IconButton } from './IconButton'

interface Props {
  ref?: Ref<View>
  value: number
  size?: number
  /** Without it the stars only show. */
  onChange?: (value: number) => void
}

/** Half a star counts. */
const iconOf = (star: number, value: number) => {
  const halves = Math.round(value * 2)
  return halves >= star * 2 ? 'star' : halves === star * 2 - 1 ? 'star-half' : 'star-outline'
}

/** A rating of one to five. */
export const Stars = ({ ref, value, size = 18, onChange }: Props) => (
  <View
    ref={ref}
    // The advertising service knows the parts of an advertisement by their views.
    collapsable={false}
    accessible={!onChange}
    accessibilityRole={onChange ? undefined : 'image'}
    accessibilityLabel={`${Math.round(value * 10) / 10} / 5`}
    style={styles.row}
  >
    {[1, 2, 3, 4, 5].map(star => {
      const icon = iconOf(star, value)
      return onChange ? (
        <IconButton
          key={star}
          icon={icon}
          color={AppColors.appButtonBottom}
          size={size}
          label={`${star} / 5`}
          hitSlop={Math.max(4, (44 - size) / 2)}
          onPress={() => onChange(star)}
        />
      ) : (
        <Icon key={star} name={icon} color={AppColors.appButtonBottom} size={size} />
      )
    })}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4 } })
