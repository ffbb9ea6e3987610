import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Pressable } from '../../components/Pressable'
import { DatePicker } from '../../platform/datePicker'
import { dayFromText, dayText, timeFromText, timeText } from '../../utils/dates'
import { useFault } from '../Fault'
import { closeKeyboard } from '../keepFocus'

interface Props {
  ref?: Ref<{ focus: () => void }>
  /** A day, unless told otherwise. */
  mode?: 'date' | 'time'
  /** MM-DD-YYYY, or HH:mm; empty at first. */
  value: string
  /** Writes a value for the eyes, where it does not stand there as it is. */
  write?: (value: string) => string
  onChangeText: (day: string) => void
  placeholder: string
  earliest?: Date
  latest?: Date
  style?: StyleProp<TextStyle>
  onFocus?: () => void
  onBlur?: () => void
  /** A day or a time has been chosen, and the picker has closed. */
  onSubmitEditing?: () => void
}

const forms = {
  date: { textOf: dayText, dateOf: dayFromText },
  time: { textOf: timeText, dateOf: (text: string) => timeFromText(text) },
}

/** A day or a time, chosen in a picker that opens when the input gets the focus. */
export function DateInput({
  ref,
  mode = 'date',
  value,
  write,
  onChangeText,
  placeholder,
  earliest,
  latest,
  style,
  ...on
}: Props) {
  const shown = value && write ? write(value) : value
  const [picking, setPicking] = useState(false)
  const fault = useFault()
  const open = () => {
    closeKeyboard()
    setPicking(true)
    on.onFocus?.()
  }
  const isChosen = useRef(false)
  const close = (day?: string) => {
    isChosen.current = day !== undefined
    setPicking(false)
    onChangeText(day ?? value)
    on.onBlur?.()
  }
  useImperativeHandle(ref, () => ({ focus: open }))
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={placeholder}
        accessibilityValue={{ text: shown }}
        onPress={open}
        {...fault}
        style={styles.input}
      >
        <Text style={[style, styles.text, !value && styles.placeholder]}>{shown || placeholder}</Text>
      </Pressable>
      <DatePicker
        visible={picking}
        title={placeholder}
        mode={mode}
        date={forms[mode].dateOf(value)}
        earliest={earliest}
        latest={latest}
        onPick={day => close(forms[mode].textOf(day))}
        onCancel={() => close()}
        onClosed={() => isChosen.current && on.onSubmitEditing?.()}
      />
    </>
  )
}

const styles = StyleSheet.create({
  input: { flex: 1, height: '100%', justifyContent: 'center' },
  text: { flex: 0, height: 'auto' },
  placeholder: { color: AppColors.appText },
})
