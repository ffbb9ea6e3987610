import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Screen } from '../../components/screen/Screen'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { WebView } from '../../platform/WebView'
import { isWebAddress } from '../../platform/WebView/types'
import { settings } from '../../utils/settings'

const cut = (text: string) => (text.length > 25 ? `${text.slice(0, 25)}...` : text)

/** Any web page, inside the app. */
export const WebPage = ({ route }: ScreenProps<'WebPage'>) => {
  const { url = '' } = route.params
  const title = route.params.title ?? url
  const [isLoading, setIsLoading] = useState(false)
  const [progress, setProgress] = useState(0)
  return (
    <Screen title={cut(title)} style={styles.screen}>
      <WebView
        url={isWebAddress(url) ? url : settings.placeholderPage}
        onLoadStart={() => setIsLoading(true)}
        onProgress={setProgress}
        onLoadEnd={() => setIsLoading(false)}
        onError={() => setIsLoading(false)}
      />
      {isLoading && <View testID="progress" style={[styles.progress, { width: `${progress * 100}%` }]} />}
    </Screen>
  )
}

/** The page about giving to a parish. */
export const ParishDonation = (props: ScreenProps<'ParishDonation'>) => (
  <WebPage
    {...props}
    route={{ ...props.route, params: { url: settings.donationPage, title: Strings.Donation } }}
  />
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  progress: { position: 'absolute', top: 0, height: 1.5, backgroundColor: AppColors.appHeaderBottom },
})
