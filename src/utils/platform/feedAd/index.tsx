import { useEffect, useState } from 'react'
import mobileAds, {
  NativeAd,
  NativeAdView,
  NativeAsset,
  NativeAssetType,
  NativeMediaView,
  TestIds,
} from 'react-native-google-mobile-ads'
import { log } from '../../log'
import { settings } from '../../settings'
import type { AdPartName, FeedAd, FeedAdService } from './types'

const period = 120_000

let started: Promise<unknown> | undefined
const request = async () => {
  started ??= mobileAds().initialize()
  await started
  return NativeAd.createForAdRequest(settings.feedAdUnit || TestIds.NATIVE)
}

type Held = FeedAd & { source: NativeAd }
const adOf = (source: NativeAd): Held => ({
  source,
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
  AdFrame: ({ ad, ...view }) => <NativeAdView nativeAd={(ad as Held).source} {...view} />,
  AdPart: ({ part, children }) => <NativeAsset assetType={parts[part]}>{children}</NativeAsset>,
  AdPicture: ({ style }) => <NativeMediaView resizeMode="cover" style={style} />,
}

export const { useFeedAd, AdFrame, AdPart, AdPicture } = service
