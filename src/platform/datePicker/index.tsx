import { useMemo } from 'react'
import DateTimePicker from 'react-native-modal-datetime-picker'
import { Strings } from '../../localization/Strings'
import { isAndroid } from '../../utils/AppConstants'
import type { DatePickerProps } from './types'

/** Between the minutes that can be chosen. */
const step = 5

/** The phone's own picker for a day or a time of day, in a modal. */
export const DatePicker = ({
  mode = 'date',
  visible,
  date,
  earliest,
  latest,
  title,
  ...on
}: DatePickerProps) => {
  // The last step: an iPhone shows that, and would take the minutes since then as well.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time at which it opens; another one would set it back
  const now = useMemo(() => new Date(Date.now() - (Date.now() % (step * 60_000))), [visible])
  return (
    <DateTimePicker
      mode={mode}
      minuteInterval={step}
      display="spinner"
      isVisible={visible}
      date={date ?? latest ?? now}
      minimumDate={earliest}
      maximumDate={latest}
      onConfirm={on.onPick}
      onCancel={on.onCancel}
      onHide={isAndroid ? on.onClosed : undefined}
      // The window itself tells when another one may open.
      modalPropsIOS={{ onDismiss: on.onClosed }}
      confirmTextIOS={Strings.confirm}
      cancelTextIOS={Strings.cancel}
      positiveButton={{ label: Strings.confirm }}
      negativeButton={{ label: Strings.cancel }}
      accessibilityLabel={title}
    />
  )
}
