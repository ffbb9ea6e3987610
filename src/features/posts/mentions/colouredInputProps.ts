import type { Ref } from 'react'
import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native'
import type { piecesOf } from './mentionText'

export interface ColouredInputProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>
  pieces: ReturnType<typeof piecesOf>
  textStyle: TextStyle
  mentionStyle: TextStyle
  /** The box around the text. It grows with the text until its own `maxHeight`. */
  style?: StyleProp<ViewStyle>
}
