/*
 * Shows a web page under a header, with a thin bar along its top while it loads. The address and
 * title come from the route, and the web view's reports set the two states that decide whether the
 * bar is drawn and how wide it is.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { AppHeader } from '../../components/screen/AppHeader'
import { AppStatusBar } from '../../components/screen/AppStatusBar'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { statusBarHeightForAll } from '../../utils/layout'
import { WebView } from '../../utils/platform/WebView'
import { isWebAddress } from '../../utils/platform/WebView/types'
import { settings } from '../../utils/settings'

/**
 * A text of 25 characters stays whole; one of 26 becomes its first 25 and three dots.
 */
const cut = (text: string) => (text.length > 25 ? `${text.slice(0, 25)}...` : text)

/** Any web page, inside the app. */
export const WebPage = ({ navigation, route }: ScreenProps<{ url?: string; title?: string }>) => {
  const { url = '' } = route.params
  // Only a missing title gives way to the address; an empty one stays empty. The header shows this
  // address even when the placeholder page is loaded in its place.
  const title = route.params.title ?? url
  const [isLoading, setIsLoading] = useState(false)
  // A fraction, not a percentage: 0.4 draws the bar over 40% of the width.
  const [progress, setProgress] = useState(0)
  return (
    <View style={styles.screen}>
      <AppStatusBar statusBarColor="transparent" translucent={false} barStyle="dark-content" />
      <AppHeader type="white" title={cut(title)} backBtnClick={() => navigation.goBack()} />
      <View style={styles.page}>
        <WebView
          url={isWebAddress(url) ? url : settings.placeholderPage}
          onLoadStart={() => setIsLoading(true)}
          onProgress={setProgress}
          onLoadEnd={() => setIsLoading(false)}
          onError={() => setIsLoading(false)}
        />
        {isLoading && <View testID="progress" style={[styles.progress, { width: `${progress * 100}%` }]} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white, paddingTop: statusBarHeightForAll() },
  page: { flex: 1 },
  progress: { position: 'absolute', top: 0, height: 1.5, backgroundColor: AppColors.appHeaderBottom },
})
