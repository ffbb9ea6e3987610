import { useEffect, useRef } from 'react'
import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { noOutline } from '../../../components/noOutline'
import { text } from '../../../components/textStyles'
import { Faulty, useFault } from '../../../forms/Fault'
import { Strings } from '../../../localization/Strings'

/** The longest report that the server takes. */
export const mostLetters = 240

interface Props extends TextInputProps {
  /** It was sent without a word. */
  isMissing?: boolean
}

const Input = ({ style, ...input }: TextInputProps) => {
  const fault = useFault()
  const own = useRef<TextInput>(null)
  useEffect(() => {
    if (fault) own.current?.focus()
  }, [fault])
  return (
    <TextInput
      ref={own}
      multiline
      accessibilityLabel={input.placeholder}
      maxLength={mostLetters}
      placeholderTextColor={AppColors.appText}
      submitBehavior="blurAndSubmit"
      returnKeyType="done"
      {...fault}
      {...input}
      style={[styles.input, fault && styles.wrong, style]}
    />
  )
}

/** Where somebody tells in their own words what is wrong. */
export const ReasonInput = ({ isMissing, ...input }: Props) => (
  <Faulty
    text={isMissing && !input.value?.trim() ? Strings.PleaseEnterDetails : undefined}
    style={styles.fault}
  >
    <Input {...input} />
  </Faulty>
)

const styles = StyleSheet.create({
  input: {
    ...text.input,
    ...noOutline,
    minHeight: 96,
    maxHeight: 150,
    padding: 14,
    borderWidth: 1.5,
    borderColor: AppColors.trasparent,
    borderRadius: 14,
    textAlignVertical: 'top',
    backgroundColor: AppColors.white,
  },
  wrong: { borderColor: AppColors.appRed },
  fault: { marginTop: 6, marginBottom: 0 },
})
