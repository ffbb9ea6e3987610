import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { isWebAddress, type WebViewProps } from './types'

/** The page may do its work but not lead the app's own window away. */
const rights =
  'allow-scripts allow-same-origin allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox'

/** The address a frame shows; only pages of the app's own server tell it. */
const addressOf = (frame: HTMLIFrameElement) => {
  try {
    return frame.contentWindow?.location.href
  } catch {
    return undefined
  }
}

export const WebView = ({ url, style, ...props }: WebViewProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const newest = useRef(props)
  newest.current = props

  useEffect(() => {
    if (!isWebAddress(url)) return
    newest.current.onLoadStart?.()
    // A frame says nothing on its way: a third stands for "it has begun".
    newest.current.onProgress?.(1 / 3)
  }, [url])

  useEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string')
        newest.current.onMessage?.(data)
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [])

  const loaded = () => {
    props.onProgress?.(1)
    props.onLoadEnd?.()
    const address = frame.current && addressOf(frame.current)
    if (address) props.onNavigate?.(address)
  }

  return (
    <View style={[styles.view, style]}>
      {isWebAddress(url) && (
        <iframe
          ref={frame}
          src={url}
          title={url}
          sandbox={rights}
          allow="autoplay; fullscreen; encrypted-media; picture-in-picture"
          onLoad={loaded}
          onError={props.onError}
          style={frameStyle}
        />
      )}
    </View>
  )
}

const frameStyle = { border: 0, width: '100%', height: '100%' }
const styles = StyleSheet.create({ view: { flex: 1 } })
