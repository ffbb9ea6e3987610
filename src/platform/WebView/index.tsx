import { Fragment, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { AppColors } from '../../components/AppColors'
import { KeyboardSpace } from '../../components/screen/KeyboardSpace'
import { isAndroid } from '../../utils/AppConstants'
import { log } from '../../utils/log'
import { openOutside } from '../opener'
import { isWebAddress, type WebViewProps } from './types'

/** Pages stay in the view; a phone number or mail address goes to its own app. */
const mayLoad = ({ url }: { url: string }) => {
  if (isWebAddress(url) || url.startsWith('about:')) return true
  if (/^(tel|mailto|sms):/.test(url)) openOutside(url).catch(error => log('No app opens this link', error))
  return false
}

/** Android takes away the cookies alone. Within one visit a site may remember. */
const forget = `if (!sessionStorage.isVisited) {
  localStorage.clear()
  sessionStorage.isVisited = true
}
true`

/** On an iPhone, pages bring what one types in into sight by themselves. */
const Room = isAndroid ? KeyboardSpace : Fragment

export const WebView = (props: WebViewProps) => {
  const view = useRef<NativeWebView>(null)
  const [run, setRun] = useState(0)
  const reload = () => view.current?.reload()
  return isWebAddress(props.url) ? (
    <Room>
      <NativeWebView
        ref={view}
        key={run}
        source={{ uri: props.url as string }}
        originWhitelist={['*']}
        incognito={props.fresh}
        injectedJavaScriptBeforeContentLoaded={props.fresh ? forget : undefined}
        onShouldStartLoadWithRequest={mayLoad}
        onLoadStart={props.onLoadStart}
        onLoadProgress={({ nativeEvent }) => props.onProgress?.(nativeEvent.progress)}
        onLoadEnd={props.onLoadEnd}
        onError={props.onError}
        renderError={() => <View style={[StyleSheet.absoluteFill, styles.lost]}>{props.lost?.(reload)}</View>}
        // The system ends pages to make room, while another app is in front: that of a bank, for instance.
        onContentProcessDidTerminate={reload}
        onRenderProcessGone={() => setRun(run + 1)}
        // Otherwise Android opens links that want a window of their own where nobody sees them.
        setSupportMultipleWindows={false}
        onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data)}
        // A page that has not begun has no address.
        onNavigationStateChange={({ url }) => url && props.onNavigate?.(url)}
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        style={[styles.view, props.style]}
      />
    </Room>
  ) : (
    <View style={[styles.view, props.style]} />
  )
}

const styles = StyleSheet.create({ view: { flex: 1 }, lost: { backgroundColor: AppColors.white } })
