/*
 * Checks how the session is read from the device, filled from server records and emptied. A map in
 * memory stands in for the secure store, so a test can plant secrets and see what remains. The
 * session is one shared object, so each test begins with a logout.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppSingleToken } from './AppSingleToken'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockSecrets = new Map<string, string>()
jest.mock('../platform/secureStore', () => ({
  secureStore: {
    get: async (name: string) => mockSecrets.get(name) ?? null,
    set: async (name: string, value: string) => void mockSecrets.set(name, value),
    remove: async (name: string) => void mockSecrets.delete(name),
  },
}))

const load = async (held: Record<string, string>) => {
  await AsyncStorage.clear()
  await AsyncStorage.multiSet(Object.entries(held))
  await AppSingleToken.loadInitialData()
}

beforeEach(() => {
  AppSingleToken.logout()
  mockSecrets.clear()
})

// Broken JSON becomes an empty record, only the exact text `true` counts as true, and the
// longitude that was not stored becomes NaN without spoiling the latitude.
test('a session comes back as it was stored, whatever one field holds', async () => {
  mockSecrets.set('accessToken', 'token')
  await load({ _id: 'u1', partner: '{no record', hideAge: 'true', touchEnable: 'True', user_loc_lat: '14.6' })
  expect(AppSingleToken).toMatchObject({
    _id: 'u1',
    accessToken: 'token',
    isLogin: true,
    partner: {},
    hideAge: true,
    touchEnable: false,
    lat: 14.6,
    lng: Number.NaN,
  })
})

test('an access token from plain storage moves to the secure store', async () => {
  await load({ _id: 'u1', accessToken: 'old' })
  expect([AppSingleToken.accessToken, mockSecrets.get('accessToken')]).toEqual(['old', 'old'])
  expect(await AsyncStorage.getItem('accessToken')).toBeNull()
})

// Secrets without any plain session values are treated as leftovers: the token stays empty and the
// store is cleared.
test('secrets that outlived their app let nobody in', async () => {
  mockSecrets.set('accessToken', 'token').set('credentials', 'ann').set('chatPassword', 'secret')
  await load({})
  expect(AppSingleToken.accessToken).toBe('')
  expect([...mockSecrets]).toEqual([])
})

test('a record of the server fills what it holds and keeps the rest', () => {
  // The methods work when taken off the object, because they name `AppSingleToken` and do not use
  // `this`.
  const { renew, saveUserData } = AppSingleToken
  saveUserData({ firstName: 'Ann', lastName: 'Lee', badge: '2', username: '@ann', hideDistance: true })
  expect(AppSingleToken).toMatchObject({ name: 'Ann Lee', badge: 2, username: '@ann', hideDistance: true })
  // The empty name does not erase `Ann Lee`, while the badge and username this record lacks fall
  // back to 0 and empty text.
  saveUserData({ name: '', photos: [], hideDistance: false })
  expect(AppSingleToken).toMatchObject({
    name: 'Ann Lee',
    photos: '[]',
    badge: 0,
    username: '',
    hideDistance: false,
  })

  // One that holds a part of the member empties nothing else.
  saveUserData({ username: '@ann', hideAge: true, showReadReceiptMessage: true })
  renew({ showReadReceiptMessage: false })
  expect(AppSingleToken).toMatchObject({ username: '@ann', hideAge: true, showReadReceiptMessage: false })
})
