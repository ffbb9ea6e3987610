import { type CSSProperties, useId, useState } from 'react'
import { Modal, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { timeFromText, timeText, twoDigits } from '../../utils/dates'
import type { DatePickerProps } from './types'

/** The forms that the browser's inputs read and write: YYYY-MM-DD, and HH:MM. */
const forms = {
  date: {
    textOf: (date: Date) => {
      return `${String(date.getFullYear()).padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`
    },
    dateOf: (text: string) => {
      const [year, month, day] = text.split('-').map(Number)
      return new Date(year, month - 1, day)
    },
    /** The first digits of a year are not a fault yet. */
    isTyped: (text: string) => text >= '1000',
  },
  time: { textOf: timeText, dateOf: (text: string) => timeFromText(text)!, isTyped: () => true },
}

/** The browser's own input for a day or a time of day, in a modal. */
export const DatePicker = ({ visible, onClosed, ...rest }: DatePickerProps) => (
  <Modal
    visible={visible}
    transparent
    // While it faded out, it would take the focus from an input below that the user has gone on to.
    animationType={visible ? 'fade' : 'none'}
    onRequestClose={rest.onCancel}
    // The modal holds the focus until it is gone.
    onDismiss={() => setTimeout(() => onClosed?.())}
  >
    {visible && <Card {...rest} />}
  </Modal>
)

function Card({
  mode = 'date',
  date,
  earliest,
  latest,
  title,
  onPick,
  onCancel,
}: Omit<DatePickerProps, 'visible' | 'onClosed'>) {
  const { textOf, dateOf, isTyped } = forms[mode]
  const inputText = (date?: Date) => date && textOf(date)
  const [text, setText] = useState(inputText(date) ?? '')
  const [fault, setFault] = useState('')
  const isReady = !!text && !fault
  const isWrong = isTyped(text) && !!fault
  const faultId = useId()
  return (
    <View style={styles.veil}>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <input
          type={mode}
          aria-label={title}
          aria-invalid={isWrong}
          aria-describedby={faultId}
          defaultValue={text}
          min={inputText(earliest)}
          max={inputText(latest)}
          onChange={({ target }) => {
            setText(target.value)
            setFault(target.validationMessage)
          }}
          onKeyDown={({ key }) => key === 'Enter' && isReady && onPick(dateOf(text))}
          style={field}
        />
        {isWrong && (
          <Text id={faultId} accessibilityRole="alert" style={styles.fault}>
            {fault}
          </Text>
        )}
        <View style={styles.buttons}>
          <PlatformTouchable style={styles.button} onPress={onCancel}>
            <Text style={styles.cancel}>{Strings.cancel}</Text>
          </PlatformTouchable>
          <PlatformTouchable
            style={[styles.button, styles.confirm, !isReady && styles.inert]}
            disabled={!isReady}
            onPress={() => onPick(dateOf(text))}
          >
            <Text style={styles.confirmText}>{Strings.confirm}</Text>
          </PlatformTouchable>
        </View>
      </View>
    </View>
  )
}

const field: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  height: 52,
  padding: '0 16px',
  border: `1.5px solid ${AppColors.appHeaderTop}`,
  borderRadius: 14,
  outline: 'none',
  backgroundColor: AppColors.white,
  color: AppColors.headerContent,
  font: 'min(1.125rem, 28px) Lato-Regular',
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: AppColors.veil,
  },
  card: {
    width: '100%',
    maxWidth: 360,
    gap: 20,
    padding: 24,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  title: text.title,
  fault: { ...text.small, marginTop: -8, color: AppColors.appRed },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
  button: { minHeight: 44, paddingHorizontal: 20, borderRadius: 22, justifyContent: 'center' },
  cancel: { ...text.bold, color: AppColors.appText },
  confirm: { backgroundColor: AppColors.appTheme },
  confirmText: { ...text.bold, color: AppColors.white },
  inert: { opacity: 0.35 },
})
