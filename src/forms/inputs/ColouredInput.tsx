import { Text, TextInput } from 'react-native'
import type { ColouredInputProps } from './colouredInputProps'

/** A field that shows the mentions in its text in blue. */
export const ColouredInput = ({ pieces, textStyle, mentionStyle, style, ...input }: ColouredInputProps) => (
  <TextInput {...input} style={[textStyle, style]}>
    <Text>
      {pieces.map(({ text, pick }, i) => (
        <Text key={i} style={!!pick && mentionStyle}>
          {text}
        </Text>
      ))}
    </Text>
  </TextInput>
)
