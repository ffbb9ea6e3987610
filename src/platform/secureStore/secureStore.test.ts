import type { SecureStoreOptions } from 'expo-secure-store'
import { secureStore } from './index'

const mockEntries = new Map<string, { value: string; setting?: unknown }>()
jest.mock('expo-secure-store', () => {
  const entry = (name: string, { keychainService = 'app' }: SecureStoreOptions = {}) =>
    `${keychainService} ${name}`
  return {
    AFTER_FIRST_UNLOCK: 'after the first unlock',
    getItemAsync: async (name: string, place?: SecureStoreOptions) =>
      mockEntries.get(entry(name, place))?.value ?? null,
    // Like the keychain, which changes the value of an entry alone.
    setItemAsync: async (name: string, value: string, place: SecureStoreOptions = {}) => {
      const { setting = place.keychainAccessible } = mockEntries.get(entry(name, place)) ?? {}
      mockEntries.set(entry(name, place), { value, setting })
    },
    deleteItemAsync: async (name: string, place?: SecureStoreOptions) =>
      void mockEntries.delete(entry(name, place)),
  }
})

test('who is signed in since an earlier version stays so on a locked phone, and a logout forgets all', async () => {
  mockEntries.set('app accessToken', { value: 'old', setting: 'while unlocked' })
  expect(await secureStore.get('accessToken')).toBe('old')
  const lockedPhone = () =>
    [...mockEntries.values()].filter(({ setting }) => setting !== 'while unlocked').map(({ value }) => value)
  expect(lockedPhone()).toEqual(['old'])
  await secureStore.set('accessToken', 'new')
  expect([await secureStore.get('accessToken'), ...lockedPhone()]).toEqual(['new', 'new'])
  await secureStore.remove('accessToken')
  expect([...mockEntries]).toEqual([])
})
