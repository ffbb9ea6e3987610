import * as SecureStore from 'expo-secure-store'
import type { SecureStoreService } from './types'

/** Secrets, each under an entry of its own, in the phone's credential store. */
export const secureStore: SecureStoreService = {
  get: SecureStore.getItemAsync,
  set: SecureStore.setItemAsync,
  remove: SecureStore.deleteItemAsync,
}
