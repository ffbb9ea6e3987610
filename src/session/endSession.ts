import AsyncStorage from '@react-native-async-storage/async-storage'
import { deviceLanguage } from '../localization/deviceLanguage'
import { Strings } from '../localization/Strings'
import { NavigationService } from '../navigation/NavigationService'
import type { Handler } from '../network/request'
import { keepDraft, newMark } from '../network/sendDraft'
import { AppStore } from '../store/AppStore'
import { type AppThunk, creator } from '../store/actions'
import { savedDrafts } from '../store/draftsOfTabs'
import type { Draft } from '../store/slices/drafts'
import { AsyncStoreKeys } from '../utils/AppConstants'
import { AppEventBus } from '../utils/AppEventBus'
import { log } from '../utils/log'
import { closeAllDialogs, toast } from '../utils/notices'
import { AppSingleToken } from './AppSingleToken'
import { signedOutValues } from './fields'
import { holdsUnsent } from './unsent'

declare module '../store/Payloads' {
  interface Payloads {
    /** The answer to the request that ended the session, if there was one. */
    SETTINGS_LOGOUT: unknown
  }
}

/** Device keys of the signed-in user's record. */
// biome-ignore format: keys read better in lines than in a column
export const signAllKeys: string[] = [
  '_id', 'email', 'name', 'profilePic', 'fbId', 'badge', 'relationStatus', 'partner', 'dob', 'suffix',
  'prefix', 'interest', 'instagramId', 'linkedinId', 'twitterId', 'university', 'job', 'instagramName',
  'linkedinName', 'twitterName', 'photos', 'aboutMe', 'parish', 'showBusinessProfile', 'showEventProfile',
  'showGroupProfile', 'newMatchNotification', 'messageNotification', 'eventNotification',
  'groupNotification', 'showProfileMatch', 'hideAge', 'hideDistance', 'showReadReceiptMessage',
  'maxDistance', 'ageRange', 'appLanguage', 'accessToken', 'loc', 'step', 'deviceToken', 'deviceType',
  'showRelationshipStatus', 'gender', 'parishLogin', 'parishId',
  AsyncStoreKeys.userLat, AsyncStoreKeys.userLng, 'username', AsyncStoreKeys.locationType,
]

/** What the next member on this device may find: its push token and id, what has been asked, whose the web pages are. */
const staying: string[] = [
  AsyncStoreKeys.userLocationGrant,
  AsyncStoreKeys.userFollowedFive,
  'firebaseToken',
  'firebaseTokenUpdate',
  'deviceId',
  'sitesOf',
]
/** All that a member leaves on the device. The saved store is purged by itself. */
const removeLeftovers = async () => {
  const keys = await AsyncStorage.getAllKeys()
  await AsyncStorage.multiRemove(keys.filter(key => !staying.includes(key) && !key.startsWith('persist:')))
}

/** Forgets the signed-in user on this device. The session is empty at once; storage follows. */
export const removeAllKeys = () => {
  const failed = (error: unknown) => log('The signed-out user could not be removed from the device', error)
  removeLeftovers().catch(failed)
  AppSingleToken.logout()
  Strings.setLanguage(deviceLanguage())
  // The next sign-in registers the push token again.
  AsyncStorage.setItem('firebaseTokenUpdate', 'true').catch(failed)
}

export const logoutApi = creator('SETTINGS_LOGOUT')

/** Empties the store. Whatever else holds something of the member, or goes on for them, hears of it. */
const forgetMember =
  (reply?: unknown): AppThunk =>
  dispatch => {
    dispatch(logoutApi(reply))
    AppEventBus.emit('sessionEnded')
    // A question to the member is none for whoever signs in next.
    closeAllDialogs()
  }

/** The end of a session, whoever ends it: stored keys, session, store, screens, chat, and all that goes on. */
export const endSession =
  (reply?: unknown): AppThunk =>
  dispatch => {
    removeAllKeys()
    AppStore()
      .persistor.purge()
      .catch(error => log('The saved lists could not be removed', error))
    dispatch(forgetMember(reply))
    NavigationService.startOver('authStack')
  }

/** The same where another tab has ended the session. What the browser keeps may be the next member's by now. */
export const endHere: AppThunk = dispatch => {
  AppStore().persistor.pause()
  cutOff = undefined
  Object.assign(AppSingleToken, signedOutValues())
  dispatch(forgetMember())
}

/** A phone may lose the sign-in of a member alone. What it keeps beside that is for nobody else who signs in. */
export const forgetOthers =
  (member: string): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const held = await AsyncStorage.getItem('_id')
      if (!held || held === member) return
      dispatch(forgetMember())
      await removeLeftovers()
    } catch (error) {
      log('What another member has left could not be removed', error)
    }
  }

/** What a member had not sent when the server ended the session. It is kept in memory alone. */
let cutOff: { member: string; drafts: Draft[] } | undefined
holdsUnsent(() => !!cutOff)
/** Whether it waits for whoever is signed in elsewhere by now, or for anybody to do so. */
export const waitsFor = (member: string | null) => !!cutOff && (!member || member === cutOff.member)

/** Gives back what the end of a session cut off, if it is the same member who signs in next. */
export const goOnWriting =
  (member: string): AppThunk =>
  dispatch => {
    const drafts = cutOff?.member === member ? cutOff.drafts : []
    cutOff = undefined
    for (const draft of drafts) dispatch(keepDraft(draft))
  }

const forceLogout =
  (msg?: string): AppThunk =>
  (dispatch, getState) => {
    toast(msg || Strings.networkRequestFailed)
    const { drafts, sending } = getState().drafts
    // Other tabs are signed out with this one.
    const others = savedDrafts().filter(saved => !drafts.some(({ _id }) => _id === saved._id))
    // What was on its way never ends: it starts anew, under another mark.
    const all = JSON.stringify([...others, ...drafts])
    const held: Draft[] = JSON.parse(sending.reduce((text, mark) => text.replaceAll(mark, newMark()), all))
    const member = AppSingleToken._id
    dispatch(endSession())
    if (member && held.length) cutOff = { member, drafts: held }
  }

/** For requests whose 401 ends the session. */
export const endsSession: Handler = ({ msg }) => forceLogout(msg)
