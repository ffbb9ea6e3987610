import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useImperativeHandle, useRef } from 'react'
import { AppState } from 'react-native'
import { isAndroid } from '../../utils/AppConstants'
import type { VideoPlayerProps } from './types'

/** Longer than a film rests that only looks for its next second, in milliseconds. */
const rest = 500

/** A video at a direct address, without controls. On Android, what has been played stays on the device. */
export const VideoPlayer = ({
  ref,
  url,
  playing,
  muted = false,
  loop = false,
  fit,
  from = 0,
  ...props
}: VideoPlayerProps) => {
  // What iOS keeps has to be of a registered type, and the films of members are not.
  const player = useVideoPlayer({ uri: url, useCaching: isAndroid }, made => {
    made.timeUpdateEventInterval = 0.25
    made.currentTime = from
    made.loop = loop
    // Music of other apps goes on. Where it gets quieter meanwhile, iOS would leave it so.
    made.audioMixingMode = isAndroid ? 'duckOthers' : 'mixWithOthers'
    made.keepScreenOnWhilePlaying = !loop
  })
  useImperativeHandle(ref, () => ({
    seek(second) {
      player.currentTime = second
    },
  }))
  useEffect(() => {
    player.muted = muted
  }, [player, muted])

  const stop = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    if (!playing) return player.pause()
    player.play()
    // The system stops it when the app leaves the front, and does not start it again.
    const watcher = AppState.addEventListener('change', state => {
      if (state !== 'active') return
      clearTimeout(stop.current)
      player.play()
    })
    return () => {
      watcher.remove()
      clearTimeout(stop.current)
    }
  }, [player, playing])
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    clearTimeout(stop.current)
    if (isPlaying || !playing) return
    // Pulled headphones end it as well, or another app that begins to play.
    stop.current = setTimeout(() => {
      if (player.status === 'readyToPlay' && AppState.currentState === 'active') props.onRefused?.()
    }, rest)
  })

  useEventListener(player, 'sourceLoad', ({ duration }) => {
    // iOS tells so of what has failed, too, and some films have no length.
    if (player.status !== 'error') props.onReady?.(Math.max(duration || 0, 0))
  })
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime))
  useEventListener(player, 'playToEnd', () => props.onEnd?.())
  useEventListener(player, 'statusChange', ({ status }) => {
    props.onWaiting?.(status === 'loading')
    if (status === 'error') props.onFailed?.()
  })
  return <VideoView player={player} nativeControls={false} contentFit={fit} style={props.style} />
}
