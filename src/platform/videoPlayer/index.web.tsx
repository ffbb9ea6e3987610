import { useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { VideoPlayerProps } from './types'

export const VideoPlayer = ({
  ref,
  url,
  still,
  playing,
  muted = false,
  loop = false,
  fit = 'contain',
  from = 0,
  ...props
}: VideoPlayerProps) => {
  const video = useRef<HTMLVideoElement>(null)
  const newest = useRef(props)
  newest.current = props
  useImperativeHandle(ref, () => ({
    seek(second) {
      if (video.current) video.current.currentTime = second
    },
  }))

  useEffect(() => {
    const element = video.current as HTMLVideoElement
    if (!playing) return element.pause()
    element.play().catch(({ name }: DOMException) => {
      // A pause that comes before the start is no refusal.
      if (name !== 'AbortError') newest.current.onRefused?.()
    })
  }, [playing])
  const loaded = () => {
    const element = video.current as HTMLVideoElement
    if (from) element.currentTime = from
    newest.current.onReady?.(element.duration)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the element has come
  useEffect(() => {
    const element = video.current as HTMLVideoElement
    // It may have loaded before it stood in the page, where nobody heard of it.
    if (element.readyState >= element.HAVE_METADATA) loaded()
    // Without this, an element that has gone would still load and play.
    return () => {
      element.removeAttribute('src')
      element.load()
    }
  }, [])

  return (
    <video
      ref={video}
      // Firefox takes the keyboard to it otherwise, where no key does anything.
      tabIndex={-1}
      src={url}
      poster={still}
      muted={muted}
      loop={loop}
      playsInline
      preload="auto"
      onLoadedMetadata={loaded}
      onWaiting={() => props.onWaiting?.(true)}
      onPlaying={() => props.onWaiting?.(false)}
      onCanPlay={() => props.onWaiting?.(false)}
      onTimeUpdate={({ currentTarget }) => props.onProgress?.(currentTarget.currentTime)}
      onEnded={props.onEnd}
      onError={props.onFailed}
      style={{ ...(StyleSheet.flatten(props.style) as object), objectFit: fit }}
    />
  )
}
