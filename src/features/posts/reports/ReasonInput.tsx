import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { noOutline } from '../../../components/noOutline'
import { text } from '../../../components/textStyles'

/** The longest report that the server takes. */
export const mostLetters = 240

/** Where somebody tells in their own words what is wrong. */
export const ReasonInput = ({ style, ...input }: TextInputProps) => (
  <TextInput
    multiline
    accessibilityLabel={input.placeholder}
    maxLength={mostLetters}
    placeholderTextColor={AppColors.appText}
    submitBehavior="blurAndSubmit"
    returnKeyType="done"
    {...input}
    style={[styles.input, style]}
  />
)

const styles = StyleSheet.create({
  input: {
    ...text.input,
    ...noOutline,
    minHeight: 96,
    maxHeight: 150,
    padding: 14,
    borderRadius: 14,
    textAlignVertical: 'top',
    backgroundColor: AppColors.white,
  },
})
