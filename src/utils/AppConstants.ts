import { Dimensions, Platform } from 'react-native'
import { settings } from './settings'

export const isAndroid = Platform.OS === 'android'

export const googleAPIKey = settings.googleAPIKey

/** Device-storage keys of the user's location choices, spelled as devices already hold them. */
export const AsyncStoreKeys = {
  userLocationGrant: 'user_location_permission_grant',
  userFollowedFive: 'user_has_selcted_first_five_to_follow',
  userLat: 'user_loc_lat',
  userLng: 'user_loc_lng',
  massTimeParishes: 'massTimeParishes',
  pewfoldParishes: 'pewfoldParishes',
  locationType: 'locationType',
  address: 'userAddress',
} as const

/** The server's payment states 0 to 4, in this order. */
export const paymentStatus = {
  pending: 'PENDING',
  paid: 'PAID',
  failed: 'FAILED',
  upcoming: 'UPCOMING',
  cancelled: 'CANCELLED',
} as const

const screen = Dimensions.get('screen')

export default {
  NAVBAR_HEIGHT_EXPANDED: 128,
  NAVBAR_HEIGHT_COLLAPSED: 0,
  NAVBAR_HEIGHT_EXPANDED_HOME: 64,
  SCREEN_WIDTH: screen.width,
  SCREEN_HEIGHT: screen.height,
} as const
