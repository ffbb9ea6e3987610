import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { Strings } from '../../localization/Strings'
import type { PlayerFrameProps } from './types'

export const PlayerFrame = ({ ref, url, onMessage, style }: PlayerFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const newest = useRef(onMessage)
  newest.current = onMessage
  useImperativeHandle(ref, () => ({
    send: text => frame.current?.contentWindow?.postMessage(text, new URL(url).origin),
  }))

  useEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') newest.current(data)
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [])

  return (
    <View style={style}>
      <iframe
        ref={frame}
        src={url}
        title={Strings.video}
        allow="autoplay; fullscreen; encrypted-media; picture-in-picture"
        style={frameStyle}
      />
    </View>
  )
}

const frameStyle = { border: 0, width: '100%', height: '100%' }
