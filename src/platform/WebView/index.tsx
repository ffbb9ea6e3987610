import { StyleSheet, View } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { log } from '../../utils/log'
import { openOutside } from '../opener'
import { isWebAddress, type WebViewProps } from './types'

/** Pages stay in the view; a phone number or mail address goes to its own app. */
const mayLoad = ({ url }: { url: string }) => {
  if (isWebAddress(url) || url.startsWith('about:')) return true
  if (/^(tel|mailto|sms):/.test(url)) openOutside(url).catch(error => log('No app opens this link', error))
  return false
}

export const WebView = (props: WebViewProps) =>
  isWebAddress(props.url) ? (
    <NativeWebView
      source={{ uri: props.url as string }}
      originWhitelist={['*']}
      incognito={props.fresh}
      onShouldStartLoadWithRequest={mayLoad}
      onLoadStart={props.onLoadStart}
      onLoadProgress={({ nativeEvent }) => props.onProgress?.(nativeEvent.progress)}
      onLoadEnd={props.onLoadEnd}
      onError={props.onError}
      onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data)}
      // A page that has not begun has no address.
      onNavigationStateChange={({ url }) => url && props.onNavigate?.(url)}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      style={[styles.view, props.style]}
    />
  ) : (
    <View style={[styles.view, props.style]} />
  )

const styles = StyleSheet.create({ view: { flex: 1 } })
