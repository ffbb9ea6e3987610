import { useEffect, useImperativeHandle, useRef } from 'react'
import { AppState } from 'react-native'
import { WebView } from 'react-native-webview'
import { settings } from '../../utils/settings'
import type { PlayerFrameProps } from './types'

/** A link inside the player would take its place. Android asks for the top frame alone, and does not say so. */
const mayLoad = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) =>
  isTopFrame === false || !url.startsWith('https://') || url.startsWith(settings.makerSite)

/** A player only speaks with a page around it: this one passes on what either side says. */
const pageAround = (url: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, iframe { margin: 0; border: 0; width: 100%; height: 100%; background: #000; overflow: hidden }</style>
<iframe src="${encodeURI(url).replace(/"/g, '')}" allow="autoplay; fullscreen; encrypted-media"></iframe>
<script>
  const player = document.querySelector('iframe').contentWindow
  const tell = text => player.postMessage(text, '*')
  addEventListener('message', ({ source, data }) => {
    if (source === player) window.ReactNativeWebView.postMessage(String(data))
  })
</script>`

export const PlayerFrame = ({ ref, url, onMessage, style }: PlayerFrameProps) => {
  const view = useRef<WebView>(null)
  const send = (text: string) => view.current?.injectJavaScript(`tell(${JSON.stringify(text)}); true`)
  useImperativeHandle(ref, () => ({ send }))
  // Android lets a page sound on behind other apps.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it reaches the view by its ref
  useEffect(() => {
    const watcher = AppState.addEventListener('change', state => {
      if (state === 'background') send('{"event":"command","func":"pauseVideo"}')
    })
    return () => watcher.remove()
  }, [])
  return (
    <WebView
      ref={view}
      // Players refuse pages without an address.
      source={{ html: pageAround(url), baseUrl: settings.makerSite }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      bounces={false}
      scrollEnabled={false}
      style={style}
    />
  )
}
