import { lazy, type RefObject, Suspense, useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { watchInView } from '../../platform/inView'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { isYoutube, youtubeId, youtubeStill } from '../../utils/pictures/videos'
import { useInFront } from '../../utils/useInFront'
import { useDirectVideo } from '../posts/video/postVideo'
import type { VideoState } from '../posts/video/VideoControls'
import { VideoStill } from '../posts/video/VideoStill'
import { MainMediaActions } from './browser/browserActions'

const YoutubePlayer = lazy(async () => ({
  default: (await import('../../components/players/YoutubePlayer')).YoutubePlayer,
}))
const VideoStage = lazy(async () => ({ default: (await import('../posts/video/VideoStage')).VideoStage }))

interface PlayerProps {
  url: string
  /** Where it has come to, in seconds. Kept while the player comes and goes. */
  position: RefObject<number>
  onReady: () => void
  onError: (message: string) => void
  /** It cannot be had now. */
  onFailed: () => void
}

/** A video of another service, or of the app's own storage. */
const DirectPlayer = ({ url, position, onReady, onError, onFailed }: PlayerProps) => {
  const video = useDirectVideo({ _id: url, link: url })
  const [state, setState] = useState<VideoState>('playing')
  useEffect(() => {
    if (video === null) onError(Strings.noAnyMedia)
  })
  return video ? (
    <VideoStage
      video={video}
      position={position}
      state={state}
      onState={next => {
        if (next === 'ended') position.current = 0
        setState(next)
      }}
      canMute
      onReady={onReady}
      onFailed={onFailed}
    />
  ) : null
}

const Player = (player: PlayerProps) =>
  isYoutube(player.url) ? (
    <YoutubePlayer
      id={youtubeId(player.url)}
      playing
      position={player.position}
      onReady={player.onReady}
      onError={player.onError}
      style={StyleSheet.absoluteFill}
    />
  ) : (
    <DirectPlayer {...player} />
  )

/** Another video may have begun meanwhile. */
const rest =
  (id: string): AppThunk =>
  (dispatch, getState) => {
    if (getState().mainMediaReducer.currentlyPlayingId === id)
      dispatch(MainMediaActions.updateCurrentMediaId(''))
  }

interface Props {
  id: string
  url?: string
  still?: string
}

/** A video that plays once it is tapped: one at a time, and only while it is seen. Until then it has no player. */
export const TappedVideo = ({ id, url = '', still }: Props) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const isOn = useAppSelector(state => state.mainMediaReducer.currentlyPlayingId === id) && isInFront
  const frame = useRef<View>(null)
  const position = useRef(0)
  const [isReady, setIsReady] = useState(false)
  const [error, setError] = useState(url ? '' : Strings.noAnyMedia)
  if (!isOn && isReady) setIsReady(false)

  useEffect(() => {
    if (!isOn) return
    const stop = watchInView(frame.current as View, place => place === 'away' && dispatch(rest(id)))
    return () => {
      stop()
      dispatch(rest(id))
    }
  }, [dispatch, id, isOn])

  return (
    <View ref={frame} style={styles.frame}>
      {isOn && !error && (
        <Suspense fallback={null}>
          <Player
            url={url}
            position={position}
            onReady={() => setIsReady(true)}
            onError={setError}
            onFailed={() => dispatch(rest(id))}
          />
        </Suspense>
      )}
      {error ? (
        <Text style={styles.error}>{error}</Text>
      ) : (
        !isReady && (
          <VideoStill
            source={still || (isYoutube(url) ? youtubeStill(youtubeId(url)) : undefined)}
            isLoading={isOn}
            onPress={() => dispatch(MainMediaActions.updateCurrentMediaId(id))}
          />
        )
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, justifyContent: 'center', backgroundColor: AppColors.stage },
  error: { ...text.title, margin: 30, textAlign: 'center', color: AppColors.white },
})
