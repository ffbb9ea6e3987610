import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface VideoPlayerHandle {
  /** Moves to a second of the video. */
  seek: (second: number) => void
}

export interface VideoPlayerProps {
  ref?: Ref<VideoPlayerHandle>
  url: string
  /** Stands in for the first frame, where the platform can show one. */
  still?: string
  playing: boolean
  muted?: boolean
  /** Begins again when it has ended. */
  loop?: boolean
  /** Shows the whole video, or fills the frame with it. */
  fit?: 'contain' | 'cover'
  /** The second to start from. */
  from?: number
  /** The video is ready; its length in seconds. */
  onReady?: (duration: number) => void
  onWaiting?: (isWaiting: boolean) => void
  onProgress?: (second: number) => void
  onEnd?: () => void
  /** It has stopped, or does not start: a browser wants a tap first. */
  onRefused?: () => void
  /** It cannot be had. Only a new player tries again. */
  onFailed?: () => void
  style?: StyleProp<ViewStyle>
}
