import { type Ref, useImperativeHandle, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { dayFromText, dayText } from '../../utils/dates'
import { DatePicker } from '../../utils/platform/datePicker'
import { AppColors } from '../AppColors'

interface Props {
  ref?: Ref<{ focus: () => void }>
  /** MM-DD-YYYY, or empty. */
  value: string
  onChangeText: (day: string) => void
  placeholder: string
  earliest?: Date
  latest?: Date
  style?: StyleProp<TextStyle>
  onFocus?: () => void
  onBlur?: () => void
  /** The picker has closed. */
  onSubmitEditing?: () => void
}

/** A day, chosen in a picker that opens when the input gets the focus. */
export function DateInput({ ref, value, onChangeText, placeholder, earliest, latest, style, ...on }: Props) {
  const [picking, setPicking] = useState(false)
  const open = () => {
    setPicking(true)
    on.onFocus?.()
  }
  const close = (day = value) => {
    setPicking(false)
    onChangeText(day)
    on.onBlur?.()
  }
  useImperativeHandle(ref, () => ({ focus: open }))
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={placeholder}
        accessibilityValue={{ text: value }}
        onPress={open}
        style={styles.input}
      >
        <Text style={[style, styles.text, !value && styles.placeholder]}>{value || placeholder}</Text>
      </Pressable>
      <DatePicker
        visible={picking}
        title={placeholder}
        date={dayFromText(value)}
        earliest={earliest}
        latest={latest}
        onPick={day => close(dayText(day))}
        onCancel={() => close()}
        onClosed={on.onSubmitEditing}
      />
    </>
  )
}

const styles = StyleSheet.create({
  input: { flex: 1, height: '100%', justifyContent: 'center' },
  text: { flex: 0, height: 'auto' },
  placeholder: { color: AppColors.appText },
})
