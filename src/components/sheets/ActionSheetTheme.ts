import { AppColors } from '../AppColors'

export const colors = {
  contentBackground: '#F7F7F7',
  white: AppColors.white,
  primary: '#2a93d5',
  error: '#EB3349',
  grey3: AppColors.appText,
  grey5: AppColors.line,
  text: AppColors.headerContent,
  title: AppColors.headerContent,
} as const

/** Colours of the action sheet and of what screens put into it. */
export const ActionSheetTheme = { colors }
