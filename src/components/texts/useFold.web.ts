import { useLayoutEffect, useRef, useState } from 'react'
import { type Text, useWindowDimensions } from 'react-native'
import type { Fold } from './useFold'

const lines = 5
/** Texts above this count as long until they have been drawn. */
const long = 280

/** The same in a browser, which measures a text before anybody sees it: the row around it is drawn once. */
export const useFold = (text: string, isFolded: boolean): Fold => {
  const view = useRef<Text>(null)
  const { width } = useWindowDimensions()
  const [found, setFound] = useState({ text: '', isLong: false })
  const isLong = found.text === text ? found.isLong : text.length > long

  const held = useRef(isLong)
  held.current = isLong
  // biome-ignore lint/correctness/useExhaustiveDependencies: in a window of another width the lines break elsewhere
  useLayoutEffect(() => {
    const measure = () => {
      const { scrollHeight, clientHeight } = view.current as unknown as Element
      const isCut = scrollHeight > clientHeight + 2
      if (isFolded && clientHeight && isCut !== held.current) setFound({ text, isLong: isCut })
    }
    measure()
    // So they do in another font, which may come late.
    document.fonts.addEventListener('loadingdone', measure)
    return () => document.fonts.removeEventListener('loadingdone', measure)
  }, [text, isFolded, width])
  return { isLong, words: { ref: view, numberOfLines: isFolded ? lines : undefined } }
}
