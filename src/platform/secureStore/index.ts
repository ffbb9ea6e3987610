import * as SecureStore from 'expo-secure-store'
import type { SecureStoreService } from './types'

/** Secrets, each under an entry of its own, in the phone's credential store. */
export const secureStore: SecureStoreService = {
  get: SecureStore.getItemAsync,
  async set(name, value) {
    // A locked iPhone may start or wake the app. An entry keeps the setting that it was made with.
    await SecureStore.deleteItemAsync(name)
    await SecureStore.setItemAsync(name, value, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK })
  },
  remove: SecureStore.deleteItemAsync,
}
