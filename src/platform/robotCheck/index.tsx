import { WebView } from 'react-native-webview'
import { settings } from '../../utils/settings'
import { checkPage, type RobotCheckProps } from './types'

/**
 * The service's links to its terms would take the place of the check. Android asks for the top frame alone, and does
 * not say so.
 */
const mayLoad = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) =>
  isTopFrame === false || url.startsWith('about:') || url.startsWith(settings.robotCheck.base)

export const RobotCheckFrame = ({ onMessage, style }: RobotCheckProps) => (
  <WebView
    // The service knows the app by the address of the page.
    source={{
      html: checkPage('text => window.ReactNativeWebView.postMessage(text)'),
      baseUrl: settings.robotCheck.base,
    }}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={mayLoad}
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    style={style}
  />
)
