export interface DatePickerProps {
  visible: boolean
  /** What the picker shows at first. */
  date?: Date
  earliest?: Date
  latest?: Date
  title: string
  onPick: (date: Date) => void
  onCancel: () => void
}
