import { StyleSheet, Text, TextInput, View } from 'react-native'
import { noOutline } from '../../components/noOutline'
import type { ColouredInputProps } from './colouredInputProps'

/**
 * The same in a browser, whose fields know one colour and one height: the text shows through from behind, and
 * its height is the field's.
 */
export const ColouredInput = ({ pieces, textStyle, mentionStyle, style, ...input }: ColouredInputProps) => (
  <View style={[styles.box, style]}>
    <View>
      <Text ref={keepWords} aria-hidden style={textStyle}>
        {pieces.map(({ text, pick }, i) => (
          <Text key={i} style={!!pick && mentionStyle}>
            {text}
          </Text>
        ))}
        {lastLine}
      </Text>
      <TextInput
        {...input}
        value={pieces.map(({ text }) => text).join('')}
        style={[textStyle, noOutline, styles.clear]}
      />
    </View>
  </View>
)

/** Browsers that translate pages would translate what is being written. */
const keepWords = (text: Text | null) => (text as unknown as Element | null)?.setAttribute('translate', 'no')

/** Without a character on it, a last empty line would have no height. */
const lastLine = '\u200b'

const styles = StyleSheet.create({
  box: { overflow: 'auto' } as object,
  clear: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    color: 'transparent',
    caretColor: '#000',
  } as object,
})
