import * as SecureStore from 'expo-secure-store'
import { log } from '../../utils/log'
import type { SecureStoreService } from './types'

/**
 * A locked iPhone may start or wake the app. An entry keeps the setting that it was made with, so that these have a
 * place of their own, apart from those of earlier versions.
 */
const place = { keychainService: 'pewfold', keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }

/** Secrets, each under an entry of its own, in the phone's credential store. */
export const secureStore: SecureStoreService = {
  async get(name) {
    const value = await SecureStore.getItemAsync(name, place)
    if (value !== null) return value
    const earlier = await SecureStore.getItemAsync(name)
    if (earlier !== null)
      SecureStore.setItemAsync(name, earlier, place).catch(error =>
        log('A secret could not be renewed', error),
      )
    return earlier
  },
  set: (name, value) => SecureStore.setItemAsync(name, value, place),
  async remove(name) {
    await SecureStore.deleteItemAsync(name, place)
    await SecureStore.deleteItemAsync(name)
  },
}
