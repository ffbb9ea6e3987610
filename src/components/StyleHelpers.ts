import { Dimensions, Platform } from 'react-native'
import { AppColors } from './AppColors'

// The screen of a browser is its window.
const screen = () => Dimensions.get(Platform.OS === 'web' ? 'window' : 'screen')

/** Kinds of skeleton placeholder. */
export const loaderTypes = Object.freeze({
  news: 'news',
  events: 'events',
  user: 'user',
  group: 'group',
  groupCategory: 'groupCategory',
  tile: 'tile',
  pictures: 'pictures',
  pageCard: 'pageCard',
  comments: 'comments',
} as const)
export type LoaderType = keyof typeof loaderTypes

/** Sizes as a percentage of the screen as it is now, and the shadows of cards. */
export const StyleHelpers = {
  width: (percent: number) => (screen().width * percent) / 100,
  height: (percent: number) => (screen().height * percent) / 100,
  shadow: (depth: number, shadowColor: string = AppColors.appShadow) => ({
    elevation: depth,
    shadowOffset: { width: depth, height: depth },
    shadowColor,
    shadowOpacity: 1,
    shadowRadius: depth,
  }),
  parishCardShadow: () => ({
    elevation: 3,
    shadowOffset: { width: 0, height: 0 },
    shadowColor: AppColors.black,
    shadowOpacity: 0.35,
    shadowRadius: 3,
  }),
  loaderTypes,
}
