import { StyleSheet } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { text } from '../../../components/textStyles'

/** A line of a settings menu. */
export const settingRow = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  title: { ...text.bold, flex: 1 },
})
