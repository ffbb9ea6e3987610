import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useAppDispatch } from '../../store/AppStore'
import { isPlatformIOS } from '../../utils/layout'
import type { PostScreen } from './card/postCard'
import { newsfeedVideosMuted } from './NewsFeedActions'
import { currentlyVideoPlayingInstance, videoStartPage } from './video/playingVideo'

/** Videos sound on an iPhone that is set to silent, too: with each start of the app they wait there to be asked for it. */
let beginsSilent = isPlatformIOS

/** Lets the videos of a list play while its screen is in front. `onFront` hears whenever it comes there. */
export const useVideosInFront = (screen: PostScreen, onFront: () => void) => {
  const dispatch = useAppDispatch()
  const isInFront = useRef(false)
  const newest = useRef(onFront)
  newest.current = onFront
  useFocusEffect(
    useCallback(() => {
      isInFront.current = true
      if (beginsSilent) dispatch(newsfeedVideosMuted())
      beginsSilent = false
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
