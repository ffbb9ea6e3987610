import { type RefObject, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { VideoPlayer } from '../../../platform/videoPlayer'
import type { VideoPlayerHandle } from '../../../platform/videoPlayer/types'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { newsfeedVideosMuted, newsfeedVideosUnmuted } from '../NewsFeedActions'
import type { DirectVideo } from './postVideo'
import { VideoControls, type VideoState } from './VideoControls'

interface Props {
  video: DirectVideo
  /** Kept by the post while the player comes and goes. */
  position: RefObject<number>
  state: VideoState
  onState: (state: VideoState) => void
  canMute: boolean
  onReady: () => void
  /** The video cannot be had now. A new player may get it. */
  onFailed?: () => void
}

/** A player with its controls. */
export const VideoStage = ({ video, position, state, onState, canMute, onReady, ...on }: Props) => {
  const dispatch = useAppDispatch()
  const isMuted = useAppSelector(store => store.Newsfeeds.videosMuted)
  const player = useRef<VideoPlayerHandle>(null)
  const [second, setSecond] = useState(position.current)
  const [duration, setDuration] = useState(0)
  const [isLoading, setIsLoading] = useState(true)
  const [fills, setFills] = useState(false)

  const show = (now: number) => {
    position.current = now
    setSecond(now)
  }
  const seek = (to: number) => {
    const now = Math.min(Math.max(to, 0), duration)
    player.current?.seek(now)
    show(now)
    if (state === 'ended' && now < duration) onState('playing')
  }
  return (
    <>
      <VideoPlayer
        ref={player}
        {...video}
        from={position.current}
        playing={state === 'playing'}
        muted={isMuted}
        fit={fills ? 'cover' : 'contain'}
        onReady={length => {
          setDuration(length)
          setIsLoading(false)
          onReady()
        }}
        onWaiting={setIsLoading}
        onProgress={now => state !== 'ended' && show(now)}
        onEnd={() => onState('ended')}
        onRefused={() => onState('paused')}
        onFailed={on.onFailed ?? (() => onState('paused'))}
        style={styles.player}
      />
      <VideoControls
        state={state}
        second={second}
        duration={duration}
        isLoading={isLoading}
        onToggle={() => {
          if (state === 'ended') seek(0)
          else onState(state === 'playing' ? 'paused' : 'playing')
        }}
        onSeek={seek}
        onFill={() => setFills(!fills)}
        isMuted={isMuted}
        onMute={
          canMute ? () => dispatch(isMuted ? newsfeedVideosUnmuted() : newsfeedVideosMuted()) : undefined
        }
      />
    </>
  )
}

const styles = StyleSheet.create({
  player: { position: 'absolute', width: '100%', height: '100%' },
})
