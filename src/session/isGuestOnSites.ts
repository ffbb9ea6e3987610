import AsyncStorage from '@react-native-async-storage/async-storage'
import { Platform } from 'react-native'
import { log } from '../utils/log'
import { AppSingleToken } from './AppSingleToken'

/**
 * Web pages inside the app keep who has signed in there, with the card that pays: for the member who opened them first.
 * Anybody else finds them without. On Android that empties them for all, so there they go on with who came last.
 */
export const isGuestOnSites = () => {
  const { _id, sitesOf } = AppSingleToken
  if (_id && (!sitesOf || Platform.OS === 'android') && _id !== sitesOf) {
    AppSingleToken.sitesOf = _id
    AsyncStorage.setItem('sitesOf', _id).catch(error =>
      log('The owner of the sites could not be kept', error),
    )
  }
  return !_id || (!!sitesOf && sitesOf !== _id)
}
