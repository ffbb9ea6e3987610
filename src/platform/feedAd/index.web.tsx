import { Image, StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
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
  AdFrame: ({ style, children }) => <View style={style}>{children}</View>,
  AdPart: ({ part, children }) =>
    part === 'callToAction' ? <PlatformTouchable onPress={invite}>{children}</PlatformTouchable> : children,
  AdPicture: ({ style }) => (
    <View style={[styles.picture, style]}>
      <Image
        source={require('../../../assets/church.png')}
        accessibilityLabel={Strings.churchOnHill}
        resizeMode="contain"
        style={styles.church}
      />
    </View>
  ),
}

export const { useFeedAd, AdFrame, AdPart, AdPicture } = service

const styles = StyleSheet.create({
  picture: { backgroundColor: AppColors.ground, overflow: 'hidden', justifyContent: 'flex-end' },
  church: { width: '100%', height: '100%' },
})
