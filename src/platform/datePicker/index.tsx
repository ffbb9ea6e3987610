import DateTimePicker from 'react-native-modal-datetime-picker'
import { Strings } from '../../localization/Strings'
import type { DatePickerProps } from './types'

/** The phone's own picker for a day or a time of day, in a modal. */
export const DatePicker = ({
  mode = 'date',
  visible,
  date,
  earliest,
  latest,
  title,
  ...on
}: DatePickerProps) => (
  <DateTimePicker
    mode={mode}
    minuteInterval={5}
    display="spinner"
    isVisible={visible}
    date={date ?? latest}
    minimumDate={earliest}
    maximumDate={latest}
    onConfirm={on.onPick}
    onCancel={on.onCancel}
    onHide={on.onClosed}
    confirmTextIOS={Strings.confirm}
    cancelTextIOS={Strings.cancel}
    positiveButton={{ label: Strings.confirm }}
    negativeButton={{ label: Strings.cancel }}
    accessibilityLabel={title}
  />
)
