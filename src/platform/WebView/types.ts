import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface WebViewProps {
  /** Pages load over http and https only; anything else leaves the view empty. */
  url?: string
  /** Without the cookies of earlier visits, where that can be had: the user signs in anew. */
  fresh?: boolean
  onLoadStart?: () => void
  /** The part of the page that has loaded, from 0 to 1. */
  onProgress?: (part: number) => void
  /** The page has loaded or failed to. */
  onLoadEnd?: () => void
  onError?: () => void
  /** Stands in for a page that could not be had, where the view knows. */
  lost?: (retry: () => void) => ReactElement
  /** Hears the texts that the page posts to the app. */
  onMessage?: (text: string) => void
  /** Hears of every page that opens in the view, as far as its address may be known. */
  onNavigate?: (url: string) => void
  style?: StyleProp<ViewStyle>
}

export const isWebAddress = (url?: string) => /^https?:\/\//i.test(url ?? '')
