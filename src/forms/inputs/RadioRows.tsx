import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text, textScale } from '../../components/textStyles'
import { useFault } from '../Fault'

interface Props<Value> {
  /** What is chosen here. */
  label: string
  options: readonly (readonly [value: Value, label: string])[]
  value?: Value
  onChange: (value: Value) => void
  /** Side by side, for short labels. */
  inLine?: boolean
}

/** A choice of one among a few. */
export const RadioRows = <Value extends string | number>({
  label,
  options,
  value,
  onChange,
  inLine,
}: Props<Value>) => (
  <View
    accessibilityRole="radiogroup"
    accessibilityLabel={label}
    {...useFault()}
    style={[styles.rows, inLine && styles.inLine]}
  >
    {options.map(([own, words]) => {
      const checked = own === value
      return (
        <PlatformTouchable
          key={own}
          accessibilityRole="radio"
          accessibilityState={{ checked }}
          aria-checked={checked}
          onPress={() => onChange(own)}
          style={[styles.row, inLine && styles.share, checked && styles.checked]}
        >
          <Icon
            name={checked ? 'checkmark-circle' : 'ellipse-outline'}
            size={22}
            color={checked ? AppColors.appTheme : AppColors.appText}
          />
          <Text style={[styles.label, checked && styles.checkedLabel]}>{words}</Text>
        </PlatformTouchable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  rows: { gap: 8 },
  inLine: { flexDirection: 'row', flexWrap: 'wrap' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: AppColors.line,
    overflow: 'hidden',
  },
  share: { flexGrow: 1, flexShrink: 1, flexBasis: 100 * textScale },
  checked: { borderColor: AppColors.appTheme, backgroundColor: AppColors.ground },
  label: { ...text.body, flexShrink: 1, color: AppColors.appText },
  checkedLabel: { ...text.strong, color: AppColors.appTheme },
})
