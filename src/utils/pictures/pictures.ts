import type { ImageSourcePropType } from 'react-native'
import { settings } from '../settings'

/** What stands in for a missing picture, page banners, and empty lists: `scripts/draw-pictures.ts` draws them. */
export const appPictures = {
  person: require('../../../assets/pictures/person.png'),
  parish: require('../../../assets/pictures/parish.png'),
  group: require('../../../assets/pictures/group.png'),
  business: require('../../../assets/pictures/business.png'),
  event: require('../../../assets/pictures/event.png'),
  media: require('../../../assets/pictures/media.png'),
  pewfold: require('../../../assets/pewfold.png'),

  personPin: require('../../../assets/pictures/personPin.png'),
  parishPin: require('../../../assets/pictures/parishPin.png'),
  groupPin: require('../../../assets/pictures/groupPin.png'),
  businessPin: require('../../../assets/pictures/businessPin.png'),
  eventPin: require('../../../assets/pictures/eventPin.png'),

  parishBanner: require('../../../assets/pictures/parishBanner.jpg'),
  peopleBanner: require('../../../assets/pictures/peopleBanner.jpg'),
  groupBanner: require('../../../assets/pictures/groupBanner.jpg'),
  businessBanner: require('../../../assets/pictures/businessBanner.jpg'),

  noPeople: require('../../../assets/pictures/noPeople.png'),
  noPosts: require('../../../assets/pictures/noPosts.png'),
  noNotifications: require('../../../assets/pictures/noNotifications.png'),
  noChats: require('../../../assets/pictures/noChats.png'),
  noEvents: require('../../../assets/pictures/noEvents.png'),
  noParishes: require('../../../assets/pictures/noParishes.png'),
  noBusinesses: require('../../../assets/pictures/noBusinesses.png'),
  noMedia: require('../../../assets/pictures/noMedia.png'),
  noSponsors: require('../../../assets/pictures/noSponsors.png'),
  noReviews: require('../../../assets/pictures/noReviews.png'),
  noGifts: require('../../../assets/pictures/noGifts.png'),
  notFound: require('../../../assets/pictures/notFound.png'),
  notLoaded: require('../../../assets/pictures/notLoaded.png'),
} satisfies Record<string, number>

export type AppPicture = keyof typeof appPictures

/** Whether an address leads to a picture of its own: the server's stock pictures count as none. */
export const isPicPresent = (address?: unknown): address is string =>
  typeof address === 'string' && /^http/i.test(address) && !settings.defaultPictures.includes(address)

/** What to draw for an address. */
export const resolvePic = (
  address?: unknown,
  fallback: ImageSourcePropType = appPictures.person,
): ImageSourcePropType => (isPicPresent(address) ? { uri: address } : fallback)
