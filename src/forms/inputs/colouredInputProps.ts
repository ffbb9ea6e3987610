import type { Ref } from 'react'
import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native'

export interface ColouredInputProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>
  /** The text; those with a `pick` are coloured. */
  pieces: readonly { text: string; pick?: unknown }[]
  textStyle: TextStyle
  mentionStyle?: TextStyle
  /** The box around the text. It grows with the text until its own `maxHeight`. */
  style?: StyleProp<ViewStyle>
}
