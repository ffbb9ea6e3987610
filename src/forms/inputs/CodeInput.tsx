import { useRef, useState } from 'react'
import { Platform, StyleSheet, Text, TextInput, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Pressable } from '../../components/Pressable'
import { text } from '../../components/textStyles'

interface Props {
  value: string
  onChange: (code: string) => void
  /** What is to be typed, for those who cannot see the cells. */
  label: string
}

const length = 6

/** A one-time code, a cell for each digit. A tap on a cell clears it and all after it. */
export function CodeInput({ value, onChange, label }: Props) {
  const input = useRef<TextInput>(null)
  const [focused, setFocused] = useState(false)
  const change = (text: string) => {
    const code = text.replace(/\s/g, '').slice(0, length)
    onChange(code)
    if (code.length === length) input.current?.blur()
  }
  const clearFrom = (cell: number) => {
    if (cell < value.length) onChange(value.slice(0, cell))
    input.current?.focus()
  }
  return (
    <View style={styles.cells}>
      {/* The system types, pastes and fills into one input, which lies unseen below the cells. */}
      <TextInput
        ref={input}
        autoFocus
        value={value}
        onChangeText={change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        accessibilityLabel={label}
        keyboardType="number-pad"
        inputMode="numeric"
        textContentType="oneTimeCode"
        autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
        caretHidden
        style={[StyleSheet.absoluteFill, styles.input]}
      />
      {Array.from({ length }, (_, cell) => {
        const isNext = focused && cell === Math.min(value.length, length - 1)
        return (
          <Pressable
            key={cell}
            testID={`code-cell-${cell}`}
            accessible={false}
            aria-hidden
            tabIndex={-1}
            onPress={() => clearFrom(cell)}
            style={[styles.cell, isNext && styles.next]}
          >
            <Text style={styles.digit}>{value[cell] ?? (isNext ? '|' : '')}</Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  // An iPhone's browser zooms in on smaller ones.
  input: { opacity: 0, fontSize: 16 },
  cell: {
    width: 40,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: AppColors.appText,
  },
  next: { borderColor: AppColors.appTheme },
  digit: text.large,
})
