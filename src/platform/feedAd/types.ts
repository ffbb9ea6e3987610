import type { ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** An advertisement between the posts. What it lacks is left out. */
export interface FeedAd {
  /** Has to be called an advertisement. */
  isPaid?: true
  headline: string
  tagline?: string
  advertiser?: string
  /** 0 to 5, as the store rates the advertised app. */
  stars?: number
  store?: string
  /** A picture of the app, or a file's address. */
  icon?: number | string
  callToAction: string
}

export type AdPartName = 'headline' | 'tagline' | 'advertiser' | 'stars' | 'store' | 'icon' | 'callToAction'

/** The advertising service takes the taps and counts what was seen, so it must know each part. */
export interface FeedAdService {
  /** Gives an advertisement, and another one every two minutes. Nothing while there is none to be had. */
  useFeedAd: () => FeedAd | undefined
  /** Lets the user think again about the consent, where the law wants that. */
  useAdChoices: () => (() => void) | undefined
  AdFrame: (props: { ad: FeedAd; style?: StyleProp<ViewStyle>; children: ReactNode }) => ReactElement
  /** Around one view or text. */
  AdPart: (props: { part: AdPartName; children: ReactElement }) => ReactElement
  AdPicture: (props: { style?: StyleProp<ViewStyle> }) => ReactElement
}
