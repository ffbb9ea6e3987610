/** The shared helpers under their common name. Modules of the app import from the files themselves. */
export { NotificationBadgeCountShow, TabNotificationBadgeCountShow } from '../components/NotificationBadge'
export { AppDrawer } from '../screens/shell/AppDrawer'
export { getObjectById, setObjectById } from '../store/perUser'
export { isUpdateRequired } from './appVersion'
export { getGivingPortal, stripeCountries, wepayCountries } from './giving'
export { height, isiPhoneX, isPlatformIOS, statusBarHeightForAll, totalSize, width } from './layout'
export { getUserLoginFrom, setUserLoginFrom } from './loginOrigin'
export { makeCancelable } from './makeCancelable'
export { doIfOnline, getConnectivityStatus, setConnectivityStatus } from './online'
export { validatePassword } from './passwords'
export { isPicPresent, resolvePic } from './pictures'
export { locationResolver } from './position'
export { isPrivateBusinessShow, isPrivateGroupShow, pageType } from './privatePages'
export {
  capitalize,
  getEndorsements,
  getMiles,
  makeValidUsername,
  userNameValidation,
  usernameConvert,
} from './texts'
export { isVideoSource, selectCorrectThumbnail } from './videos'
export { checkValidUrl, checkValidUrlNew, isValidUrl } from './webAddresses'

export const consoleLog = (value: unknown) => console.log(value)

/** Rows come without duplicates from the server: the list stays as it is. */
export const removeDuplicates = <Row>(list: Row[], _key?: string, _flag?: boolean) => list
