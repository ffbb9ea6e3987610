import { useEffect, useState } from 'react'
import mobileAds, {
  AdsConsent,
  AdsConsentPrivacyOptionsRequirementStatus,
  NativeAd,
  NativeAdView,
  NativeAsset,
  NativeAssetType,
  NativeMediaView,
  TestIds,
} from 'react-native-google-mobile-ads'
import { log } from '../../utils/log'
import { settings } from '../../utils/settings'
import type { AdPartName, FeedAd, FeedAdService } from './types'

const period = 120_000

/** The advertising service asks for consent where the law wants it, and starts only with the answer. */
const start = async () => {
  const { canRequestAds } = await AdsConsent.gatherConsent()
  if (!canRequestAds) throw new Error('The user has not agreed to any')
  await mobileAds().initialize()
}

let started: Promise<void> | undefined
const request = async () => {
  started ??= start()
  try {
    await started
  } catch (error) {
    // The next try asks anew: the device may have been offline.
    started = undefined
    throw error
  }
  // Whoever opens this app shows a religion by it. No advertiser may make use of that.
  const options = { requestNonPersonalizedAdsOnly: true }
  return NativeAd.createForAdRequest(settings.feedAdUnit || TestIds.NATIVE, options)
}

const chooseAgain = async () => {
  await AdsConsent.showPrivacyOptionsForm()
  // The next advertisement asks whether it may still come.
  started = undefined
}

type Held = FeedAd & { source: NativeAd }
const adOf = (source: NativeAd): Held => ({
  source,
  isPaid: true,
  headline: source.headline,
  tagline: source.body,
  advertiser: source.advertiser ?? undefined,
  stars: source.starRating ?? undefined,
  store: source.store ?? undefined,
  icon: source.icon?.url,
  callToAction: source.callToAction,
})

const parts: Record<AdPartName, NativeAssetType> = {
  headline: NativeAssetType.HEADLINE,
  tagline: NativeAssetType.BODY,
  advertiser: NativeAssetType.ADVERTISER,
  stars: NativeAssetType.STAR_RATING,
  store: NativeAssetType.STORE,
  icon: NativeAssetType.ICON,
  callToAction: NativeAssetType.CALL_TO_ACTION,
}

const service: FeedAdService = {
  useFeedAd() {
    const [ad, setAd] = useState<Held>()
    useEffect(() => {
      let isGone = false
      const change = () =>
        request().then(
          source => (isGone ? source.destroy() : setAd(adOf(source))),
          error => log('There is no advertisement', error),
        )
      change()
      const timer = setInterval(change, period)
      return () => {
        isGone = true
        clearInterval(timer)
      }
    }, [])
    useEffect(() => () => ad?.source.destroy(), [ad])
    return ad
  },
  useAdChoices() {
    const [isWanted, setIsWanted] = useState(false)
    useEffect(() => {
      AdsConsent.getConsentInfo().then(
        info =>
          setIsWanted(
            info.privacyOptionsRequirementStatus === AdsConsentPrivacyOptionsRequirementStatus.REQUIRED,
          ),
        error => log('The consent is not known', error),
      )
    }, [])
    return isWanted
      ? () => chooseAgain().catch(error => log('The consent could not be asked for', error))
      : undefined
  },
  AdFrame: ({ ad, ...view }) => <NativeAdView nativeAd={(ad as Held).source} {...view} />,
  AdPart: ({ part, children }) => <NativeAsset assetType={parts[part]}>{children}</NativeAsset>,
  AdPicture: ({ style }) => <NativeMediaView resizeMode="cover" style={style} />,
}

export const { useFeedAd, useAdChoices, AdFrame, AdPart, AdPicture } = service
