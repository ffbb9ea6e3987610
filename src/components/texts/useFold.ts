import { type Ref, useState } from 'react'
import { PixelRatio, type Text, type TextProps, type ViewStyle } from 'react-native'
import { text as styles } from '../textStyles'

const lines = 5
/** Texts below this fit at any text size. */
const short = 60
/** Texts above this count as long until they have been drawn. */
const long = 280

export interface Fold {
  isLong: boolean
  /** Belongs to a view around the text, where it needs one. */
  frame?: ViewStyle | false
  words: TextProps & { ref?: Ref<Text> }
}

/** Cuts a text off below its fifth line, whatever text size the reader has chosen, and tells whether there is more. */
export const useFold = (text: string, isFolded: boolean): Fold => {
  // Rows are used again for other posts: what was found belongs to its text.
  const [found, setFound] = useState({ text: '', isLong: false, height: 0 })
  const isKnown = found.text === text
  const isLong = isKnown ? found.isLong : text.length > long
  const find = (isLong: boolean, height = 0) => setFound({ text, isLong, height })

  if (text.length < short && !text.includes('\n')) return { isLong: false, words: {} }
  // On phones a text that is cut off by itself does not tell how long it is: the view around it cuts it.
  const aboutHeight = lines * styles.body.lineHeight * PixelRatio.getFontScale()
  return {
    isLong,
    // One that only hides what it cuts off would squeeze the text.
    frame: isFolded && { maxHeight: isKnown ? found.height : aboutHeight, overflow: 'scroll' },
    words: {
      onTextLayout: ({ nativeEvent }) => {
        const last = nativeEvent.lines[lines - 1]
        find(nativeEvent.lines.length > lines, last ? last.y + last.height : aboutHeight)
      },
    },
  }
}
