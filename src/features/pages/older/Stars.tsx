import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'

interface Props {
  value: number
  size?: number
  /** Without it the stars only show. */
  onChange?: (value: number) => void
}

/** A rating of one to five. */
export const Stars = ({ value, size = 18, onChange }: Props) => (
  <View
    accessible={!onChange}
    accessibilityRole={onChange ? undefined : 'image'}
    accessibilityLabel={`${value} / 5`}
    style={styles.row}
  >
    {[1, 2, 3, 4, 5].map(star => {
      const look = {
        icon: star <= Math.round(value) ? 'star' : 'star-outline',
        color: AppColors.appButtonBottom,
      } as const
      return onChange ? (
        <IconButton
          key={star}
          {...look}
          size={size}
          label={`${star} / 5`}
          hitSlop={Math.max(4, (44 - size) / 2)}
          onPress={() => onChange(star)}
        />
      ) : (
        <Icon key={star} name={look.icon} color={look.color} size={size} />
      )
    })}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4 } })
