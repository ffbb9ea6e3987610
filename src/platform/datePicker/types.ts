export interface DatePickerProps {
  /** A day, unless told otherwise. */
  mode?: 'date' | 'time'
  visible: boolean
  /** What the picker shows at first. */
  date?: Date
  earliest?: Date
  latest?: Date
  title: string
  onPick: (date: Date) => void
  onCancel: () => void
  /** The picker has left the screen: another input can get the focus. */
  onClosed?: () => void
}
