import { useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  useWindowDimensions,
} from 'react-native'
import { belowRows } from '../../../components/AddButton'
import { useInsets } from '../../../components/screen/useInsets'
import { nameEnd } from './PageHeaderCard'
import { bannerWindow } from './PageTop'

/** The bar over the banner. */
const barHeight = 70

/** Where the header of a page has come to while its list scrolls. */
export const useHeaderPlace = () => {
  const { height } = useWindowDimensions()
  const { bottom } = useInsets()
  const place = useRef({ end: 0, scrolled: 0 })
  const [isNameGone, setIsNameGone] = useState(false)
  /** On a small phone it reaches the lower corner, where a round button would cover its last tab. */
  const [isInCorner, setIsInCorner] = useState(true)
  const move = (changes: Partial<typeof place.current>) => {
    const { end, scrolled } = Object.assign(place.current, changes)
    setIsNameGone(scrolled > bannerWindow + nameEnd - barHeight)
    setIsInCorner(end - scrolled > height - bottom - belowRows.paddingBottom)
  }
  return {
    isNameGone,
    isInCorner,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => move({ end: nativeEvent.layout.height }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      move({ scrolled: nativeEvent.contentOffset.y }),
    /** Another list, from its top. */
    toTop: () => move({ scrolled: 0 }),
  }
}
