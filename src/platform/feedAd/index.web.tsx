import { Image, StyleSheet, View } from 'react-native'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Strings } from '../../localization/Strings'
import { log } from '../../utils/log'
import { settings } from '../../utils/settings'
import { share } from '../sharing'
import type { FeedAd, FeedAdService } from './types'

/** Browsers get no paid advertisements. In their place the app asks its members to bring others along. */
const houseAd = (): FeedAd => ({
  headline: 'Pewfold',
  tagline: Strings.ThesocialnetworkingplatformOfCatholicChurch.replace(/\s+/g, ' '),
  icon: require('../../../assets/icon.png'),
  callToAction: Strings.invite,
})

const invite = () =>
  share({ title: 'Pewfold', url: settings.shareLink }).catch(error => log('Nobody could be invited', error))

const service: FeedAdService = {
  useFeedAd: houseAd,
  useAdChoices: () => undefined,
  AdFrame: ({ style, children }) => <View style={style}>{children}</View>,
  AdPart: ({ part, children }) =>
    part === 'callToAction' ? <PlatformTouchable onPress={invite}>{children}</PlatformTouchable> : children,
  AdPicture: ({ style }) => (
    <View style={style}>
      <Image
        source={require('../../../assets/wideChurch.png')}
        accessibilityLabel={Strings.churchOnHill}
        resizeMode="cover"
        style={styles.picture}
      />
    </View>
  ),
}

export const { useFeedAd, useAdChoices, AdFrame, AdPart, AdPicture } = service

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
