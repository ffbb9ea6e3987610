import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Screen } from '../../components/screen/Screen'
import { Lost } from '../../lists/paging/Lost'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { openTab } from '../../platform/ownWindow'
import { WebView } from '../../platform/WebView'
import { isWebAddress } from '../../platform/WebView/types'
import { isGuestOnSites } from '../../session/isGuestOnSites'
import { settings } from '../../utils/settings'
import { PageBeside } from './PageBeside'
import { webTitle } from './webTitle'

interface FrameProps {
  url: string
  onNavigate?: (url: string) => void
}

/** A web page, and how far it has loaded. */
export const WebFrame = ({ url, onNavigate }: FrameProps) => {
  const [fresh] = useState(isGuestOnSites)
  const [isLoading, setIsLoading] = useState(false)
  const [progress, setProgress] = useState(0)
  return (
    <>
      <WebView
        url={isWebAddress(url) ? url : settings.placeholderPage}
        fresh={fresh}
        onLoadStart={() => setIsLoading(true)}
        onProgress={setProgress}
        onLoadEnd={() => setIsLoading(false)}
        onError={() => setIsLoading(false)}
        lost={retry => <Lost alone retry={retry} />}
        onNavigate={onNavigate}
      />
      {isLoading && <View testID="progress" style={[styles.progress, { width: `${progress * 100}%` }]} />}
    </>
  )
}

/** Any web page, inside the app where that can be. */
export const WebPage = ({ route }: ScreenProps<'WebPage'>) => {
  const { url = '', title } = route.params
  /** Links may lead on to pages of others. */
  const [open, setOpen] = useState(url)
  return (
    <Screen title={webTitle(open, title)} style={styles.screen}>
      {openTab ? (
        <PageBeside
          hint={Strings.webPageHint}
          button={Strings.openWebPage}
          onOpen={() => openTab?.(isWebAddress(url) ? url : settings.placeholderPage)}
        />
      ) : (
        <WebFrame url={url} onNavigate={setOpen} />
      )}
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

/** The terms, for those who sign up. */
export const StaticPages = (props: ScreenProps<'StaticPages'>) => (
  <WebPage
    {...props}
    route={{
      ...props.route,
      params: { url: ApiEndpoints.termsAndCondition, title: Strings.termsCondition },
    }}
  />
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  progress: { position: 'absolute', top: 0, height: 1.5, backgroundColor: AppColors.appHeaderBottom },
})
