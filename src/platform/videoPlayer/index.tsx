import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useImperativeHandle } from 'react'
import type { VideoPlayerProps } from './types'

/** A video at a direct address, without controls. What has been played stays on the device. */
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
  const player = useVideoPlayer({ uri: url, useCaching: true }, made => {
    made.timeUpdateEventInterval = 0.25
    made.currentTime = from
    made.loop = loop
  })
  useImperativeHandle(ref, () => ({
    seek(second) {
      player.currentTime = second
    },
  }))
  useEffect(() => {
    player.muted = muted
  }, [player, muted])
  useEffect(() => {
    if (playing) player.play()
    else player.pause()
  }, [player, playing])

  useEventListener(player, 'sourceLoad', ({ duration }) => props.onReady?.(duration))
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime))
  useEventListener(player, 'playToEnd', () => props.onEnd?.())
  useEventListener(player, 'statusChange', ({ status }) => {
    props.onWaiting?.(status === 'loading')
    if (status === 'error') props.onRefused?.()
  })
  return <VideoView player={player} nativeControls={false} contentFit={fit} style={props.style} />
}
