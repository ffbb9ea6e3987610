import { type RefObject, useCallback, useEffect, useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Strings } from '../../localization/Strings'
import { withQuery } from '../../network/query'
import { PlayerFrame } from '../../platform/playerFrame'
import type { PlayerFrameHandle } from '../../platform/playerFrame/types'
import { settings } from '../../utils/settings'

const states = { 0: 'ended', 1: 'playing', 2: 'paused' } as const
type YoutubeState = (typeof states)[keyof typeof states]

const invalidVideo = 'The video URL is invalid.'
const notEmbedded = 'The owner of the video does not allow it to be played in embedded players.'
const errors: Record<number, string> = {
  2: invalidVideo,
  5: 'This video is not HTML5 compatible.',
  100: 'This video is either private or has been removed.',
  101: notEmbedded,
  150: notEmbedded,
}

interface Props {
  id: string
  playing: boolean
  muted?: boolean
  /** Begins again when it has ended. */
  loop?: boolean
  /** Where it begins, and then has come to, in seconds. */
  position?: RefObject<number>
  onReady?: () => void
  onState?: (state: YoutubeState) => void
  /** Why the video cannot be played, for the user. */
  onError?: (message: string) => void
  style?: StyleProp<ViewStyle>
}

/** YouTube's own player with its own controls. */
export const YoutubePlayer = ({ id, playing, muted = false, loop, position, style, ...props }: Props) => {
  const frame = useRef<PlayerFrameHandle>(null)
  const [isReady, setIsReady] = useState(false)
  const [hasAnswered, setHasAnswered] = useState(false)
  const hasEnded = useRef(false)
  const [start] = useState(() => Math.floor(position?.current ?? 0))

  const send = useCallback(
    (message: object) => frame.current?.send(JSON.stringify({ id: 1, channel: 'widget', ...message })),
    [],
  )
  const command = useCallback(
    (func: string, ...args: unknown[]) => send({ event: 'command', func, args }),
    [send],
  )

  // The player is silent until it has heard that somebody listens, and nothing tells when it can hear.
  useEffect(() => {
    if (hasAnswered) return
    const timer = setInterval(() => {
      send({ event: 'listening' })
      for (const event of ['onStateChange', 'onError']) command('addEventListener', event)
    }, 250)
    return () => clearInterval(timer)
  }, [command, send, hasAnswered])

  useEffect(() => {
    if (isReady) command(muted ? 'mute' : 'unMute')
  }, [command, isReady, muted])
  useEffect(() => {
    if (isReady) command(playing ? 'playVideo' : 'pauseVideo')
  }, [command, isReady, playing])

  const hear = (text: string) => {
    let message: { event?: string; info?: unknown }
    try {
      message = JSON.parse(text)
    } catch {
      return
    }
    const { event, info } = message
    setHasAnswered(true)
    if (event === 'onReady' && !isReady) {
      command('setVolume', 50)
      setIsReady(true)
      props.onReady?.()
    }
    if (event === 'infoDelivery' && position && !hasEnded.current)
      position.current = (info as { currentTime?: number } | null)?.currentTime ?? position.current
    if (event === 'onStateChange') {
      const state = states[info as keyof typeof states]
      hasEnded.current = state === 'ended'
      if (hasEnded.current && position) position.current = 0
      if (state) props.onState?.(state)
    }
    if (event === 'onError') props.onError?.(errors[Number(info)] ?? Strings.youTubeError)
  }

  const url = withQuery(`${settings.videoPlayer}/${id}`, {
    enablejsapi: 1,
    playsinline: 1,
    rel: 0,
    // without annotations
    iv_load_policy: 3,
    cc_lang_pref: 'us',
    ...(start > 0 && { start }),
    // It repeats lists only: here, one of a single video.
    ...(loop && { loop: 1, playlist: id }),
  })
  return <PlayerFrame ref={frame} url={url} onMessage={hear} style={style} />
}
