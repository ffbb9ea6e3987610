import AsyncStorage from '@react-native-async-storage/async-storage'
import { quietly, request, toastMessage } from '../network/request'
import type { AppThunk } from '../store/actions'
import { log } from '../utils/log'

/** Registers the device's push token with the server, when that has not been done since it changed. */
export const updateFirebaseToken = (): AppThunk<Promise<void>> => async dispatch => {
  try {
    if ((await AsyncStorage.getItem('firebaseTokenUpdate')) !== 'true') return
    const pushToken = await AsyncStorage.getItem('firebaseToken')
    if (!pushToken) return
    const { outcome } = await dispatch(
      request('updateDeviceInfo', { body: { pushToken }, end: toastMessage, lost: quietly }),
    )
    if (outcome === 'ok') await AsyncStorage.setItem('firebaseTokenUpdate', 'false')
  } catch (error) {
    log('The push token could not be registered', error)
  }
}
