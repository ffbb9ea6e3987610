import { AppColors } from '../AppColors'

export const colors = {
  contentBackground: '#F7F7F7',
  white: '#FFFFFF',
  primary: '#2a93d5',
  error: '#EB3349',
  grey3: '#86939e',
  grey5: '#e1e8ee',
  text: AppColors.headerContent,
  title: '#42526E',
} as const

/** Colours of the action sheet and of what screens put into it. */
export const ActionSheetTheme = { colors }
