import { lazy, Suspense, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { text } from '../../../components/textStyles'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { isMotionReduced } from '../../../utils/motion'
import { youtubeId, youtubeStill } from '../../../utils/pictures/videos'
import type { FeedPostCardProps } from '../card/postCard'
import { newsfeedVideosPaused, newsfeedVideosPlayed, setVisiblePost } from '../NewsFeedActions'
import { currentlyVideoPlayingInstance, videoStartPage } from './playingVideo'
import { VideoStill } from './VideoStill'

const YoutubePlayer = lazy(async () => ({
  default: (await import('../../../components/players/YoutubePlayer')).YoutubePlayer,
}))

interface PlayingProps {
  postId: string
  videoId: string
  onReady: () => void
  onError: (message: string) => void
}

const Playing = ({ postId, videoId, onReady, onError }: PlayingProps) => {
  const dispatch = useAppDispatch()
  const isPaused = useAppSelector(state => state.Newsfeeds.videosPaused)
  const isMuted = useAppSelector(state => state.Newsfeeds.videosMuted)
  /** Another player has started. */
  const [isStopped, setIsStopped] = useState(false)
  const playing = !isPaused && !isStopped
  return (
    <YoutubePlayer
      id={videoId}
      playing={playing}
      muted={isMuted}
      onReady={onReady}
      onError={onError}
      onState={state => {
        if (state === 'playing') {
          setIsStopped(false)
          dispatch(currentlyVideoPlayingInstance({ id: postId, videoInstance: () => setIsStopped(true) }))
          if (isPaused) dispatch(newsfeedVideosPlayed())
        } else if (playing) dispatch(newsfeedVideosPaused())
      }}
      style={StyleSheet.absoluteFill}
    />
  )
}

/** A YouTube video. Its player is only there while the post is the one in view. */
export const YoutubeVideo = ({ feed, index, screen }: FeedPostCardProps) => {
  const dispatch = useAppDispatch()
  const videoId = youtubeId(feed.link ?? '')
  const waitsForTap = isMotionReduced()
  const [isAskedFor, setIsAskedFor] = useState(false)
  const isInView = useAppSelector(
    ({ Newsfeeds, loaderReducer }) =>
      loaderReducer.videoPlayInPage === screen && Newsfeeds.currentVisibleIndex === index,
  )
  const [isReady, setIsReady] = useState(false)
  const [error, setError] = useState(videoId ? '' : 'The video URL is invalid.')
  if (!isInView && isReady) setIsReady(false)
  if (!isInView && isAskedFor) setIsAskedFor(false)
  const isOn = isInView && (isAskedFor || !waitsForTap)

  const play = () => {
    dispatch(videoStartPage(screen))
    dispatch(setVisiblePost(index))
    dispatch(newsfeedVideosPlayed())
    setIsAskedFor(true)
  }
  return (
    <View style={styles.frame}>
      {isOn && !error && (
        <Suspense fallback={null}>
          <Playing postId={feed._id} videoId={videoId} onReady={() => setIsReady(true)} onError={setError} />
        </Suspense>
      )}
      {error ? (
        <Text style={styles.error}>{error}</Text>
      ) : (
        !isReady && (
          <VideoStill source={feed.videoThumb || youtubeStill(videoId)} isLoading={isOn} onPress={play} />
        )
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, justifyContent: 'center', backgroundColor: AppColors.stage },
  error: { ...text.large, margin: 30, textAlign: 'center', color: AppColors.white },
})
