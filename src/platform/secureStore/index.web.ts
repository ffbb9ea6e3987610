import type { SecureStoreService } from './types'

// A browser has no credential store; the origin's own storage, apart from the app's other keys, comes closest.
const entry = (name: string) => `secure.${name}`

export const secureStore: SecureStoreService = {
  get: async name => localStorage.getItem(entry(name)),
  set: async (name, value) => {
    // Any script of the page could read a password there, and nothing needs it.
    if (name !== 'credentials') localStorage.setItem(entry(name), value)
  },
  remove: async name => localStorage.removeItem(entry(name)),
}
