import { NativeModules } from 'react-native'

/** What the phone answers where its packages' own mocks say nothing. */
const allowed = async () => ({ granted: true, canAskAgain: true, status: 'granted', expires: 'never' })
const secrets = new Map<string, string>()
const answers: Record<string, object | null> = {
  // The packages' own client, in which half of them do not work.
  ExpoGo: null,
  ExpoLocation: {
    getForegroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    hasServicesEnabledAsync: async () => true,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 29.42, longitude: -98.49 } }),
  },
  ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
  ExpoNotificationPermissionsModule: { getPermissionsAsync: allowed, requestPermissionsAsync: allowed },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  },
}

const core = require('expo-modules-core')
const mocked = core.requireOptionalNativeModule
const made = new Map<string, object>()
const find = (name: string) => {
  if (answers[name] === null) return null
  // Mocks know no events; the module itself does.
  const { addListener, ...mock } = mocked(name) ?? {}
  const own = { __expo_module_name__: name, ...mock, ...answers[name] }
  if (!made.has(name)) made.set(name, Object.assign(new core.NativeModule(), own))
  return made.get(name)
}
Object.assign(core, { requireNativeModule: find, requireOptionalNativeModule: find })

NativeModules.Compressor = {}
NativeModules.RNMapsAirModule = {}
jest.mock('react-native-google-mobile-ads', () => ({
  AdsConsent: { gatherConsent: async () => ({ canRequestAds: false }) },
  NativeAssetType: {},
}))

// A module in a form that Jest does not read.
jest.mock('../../node_modules/@firebase/util/dist/postinstall.mjs', () => ({
  getDefaultsFromPostinstall: () => undefined,
}))

/** A screen of 390 by 844 points, with rows of 420. */
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const sized = (height: number) => () => ({ x: 0, y: 0, width: 390, height })
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: sized(844),
    measureFirstChildLayout: sized(844),
    measureItemLayout: sized(420),
  }
})

const { nodeFetch } = globalThis as any
globalThis.fetch = nodeFetch
