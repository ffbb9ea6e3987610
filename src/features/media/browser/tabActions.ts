import { useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { useAppDispatch } from '../../../store/AppStore'
import { creators } from '../../../store/actions'

export const MainMediaTabActions = creators({
  tabIndexChange: 'MAIN_MEDIA_TAB_CHANGE',
  resetIndexChange: 'MAIN_MEDIA_TAB_RESET',
})
export const PageMediaTabActions = creators({ tabIndexChange: 'PAGE_MEDIA_TAB_CHANGE' })

export const MediaScrollActions = creators({
  /** How far down the reader is. */
  scrollValueUpdate: 'UPDATE_MEDIA_SCROLLVALUE',
  /** Where he began to go the way that he goes. */
  scrollOffsetUpdate: 'UPDATE_MEDIA_OFFSETVALUE',
  scrollUpdateBegins: 'MEDIA_VIDEO_SCROLL_BEGIN',
  scrollUpdateEnds: 'MEDIA_VIDEO_SCROLL_END',
})

/** From here on, reading takes the room of the tabs above. */
export const readingStart = 98
/** Smaller moves are no turn. */
const turn = 3

/** Tells the tabs above a list when its reader turns round or comes past `readingStart`, and not of each step. */
export const useScrollReports = () => {
  const dispatch = useAppDispatch()
  const last = useRef({ y: 0, isDown: false })
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const y = Math.max(contentOffset.y, 0)
    const before = last.current
    // At its end the list moves by itself when the tabs come or go.
    const isAtEnd = y > 0 && y + layoutMeasurement.height > contentSize.height - readingStart
    if (isAtEnd || Math.abs(y - before.y) < turn) return
    const isDown = y > before.y
    last.current = { y, isDown }
    if (isDown !== before.isDown) dispatch(MediaScrollActions.scrollOffsetUpdate(before.y))
    else if (y > readingStart === before.y > readingStart) return
    dispatch(MediaScrollActions.scrollValueUpdate(y))
  }
}
