import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useAppDispatch } from '../../store/AppStore'
import type { PostScreen } from './card/postCard'
import { currentlyVideoPlayingInstance, videoStartPage } from './video/playingVideo'

/** Lets the videos of a list play while its screen is in front. `onFront` hears whenever it comes there. */
export const useVideosInFront = (screen: PostScreen, onFront: () => void) => {
  const dispatch = useAppDispatch()
  const isInFront = useRef(false)
  const newest = useRef(onFront)
  newest.current = onFront
  useFocusEffect(
    useCallback(() => {
      isInFront.current = true
      dispatch(videoStartPage(screen))
      newest.current()
      return () => {
        isInFront.current = false
        dispatch(currentlyVideoPlayingInstance({ id: '', videoInstance: null }))
        dispatch(videoStartPage(''))
      }
    }, [dispatch, screen]),
  )
  return isInFront
}
