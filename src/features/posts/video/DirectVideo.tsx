import { lazy, Suspense, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { watchInView } from '../../../platform/inView'
import type { Place } from '../../../platform/inView/types'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { isPlatformIOS } from '../../../utils/layout'
import { isMotionReduced } from '../../../utils/motion'
import type { FeedPostCardProps } from '../card/postCard'
import { currentlyVideoPlayingInstance, videoStartPage } from './playingVideo'
import type { DirectVideo as Video } from './postVideo'
import type { VideoState } from './VideoControls'
import { VideoStill } from './VideoStill'

const VideoStage = lazy(async () => ({ default: (await import('./VideoStage')).VideoStage }))

/** How long a video is in view before its player is made: those that only pass by get none. */
const dwell = 300

interface Props extends FeedPostCardProps {
  video: Video
}

/**
 * An uploaded or Vimeo video. It plays while all of it is in view, and has a player only near that. Where the
 * system asks for less motion, it waits for a tap.
 */
export const DirectVideo = ({ feed, screen, video }: Props) => {
  const dispatch = useAppDispatch()
  const mayPlay = useAppSelector(state => state.loaderReducer.videoPlayInPage === screen)
  const waitsForTap = isMotionReduced()
  const frame = useRef<View>(null)
  const [place, setPlace] = useState<Place>('away')
  const [hasPlayer, setHasPlayer] = useState(false)
  const [isReady, setIsReady] = useState(false)
  const [state, setState] = useState<VideoState>('playing')
  /** Another player has started on this screen. */
  const [isStopped, setIsStopped] = useState(false)
  /** Started by a tap while it was only partly in view. */
  const [isAskedFor, setIsAskedFor] = useState(false)
  const position = useRef(0)

  useEffect(() => {
    if (mayPlay) return watchInView(frame.current as View, setPlace)
  }, [mayPlay])
  useEffect(() => {
    if (place !== 'partly') setIsAskedFor(false)
    const timer = setTimeout(
      () => {
        if (place === 'wholly' && !waitsForTap) setHasPlayer(true)
        if (place === 'away') setHasPlayer(false)
      },
      place === 'away' ? 0 : dwell,
    )
    return () => clearTimeout(timer)
  }, [place, waitsForTap])
  if (!hasPlayer && isReady) setIsReady(false)
  if (!mayPlay && isStopped) setIsStopped(false)

  const isWanted = state === 'playing' && !isStopped && (place === 'wholly' || isAskedFor)
  const isPlaying = hasPlayer && mayPlay && isWanted
  useEffect(() => {
    const videoInstance = () => setIsStopped(true)
    if (isPlaying) dispatch(currentlyVideoPlayingInstance({ id: feed._id, videoInstance }))
  }, [dispatch, feed._id, isPlaying])

  const start = () => {
    if (!mayPlay) dispatch(videoStartPage(screen))
    setState('playing')
    setIsStopped(false)
    setHasPlayer(true)
    setIsAskedFor(place !== 'wholly')
  }
  return (
    <View ref={frame} style={[styles.frame, feed.isRepost && styles.inner]}>
      {hasPlayer && (
        <Suspense fallback={null}>
          <VideoStage
            video={video}
            position={position}
            state={isPlaying || state === 'ended' ? state : 'paused'}
            onState={next => (next === 'playing' ? start() : setState(next))}
            canMute={screen !== 'UserFeeds' || isPlatformIOS}
            onReady={() => setIsReady(true)}
            onFailed={() => {
              setState('paused')
              setHasPlayer(false)
            }}
          />
        </Suspense>
      )}
      {!isReady && <VideoStill source={video.still} isLoading={hasPlayer} onPress={start} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%', height: 300, overflow: 'hidden', backgroundColor: AppColors.black },
  inner: { height: 282 },
})
