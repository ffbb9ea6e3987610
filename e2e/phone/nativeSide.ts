import { type ModalProps, NativeModules } from 'react-native'

/** What the phone answers where its packages' own mocks say nothing. */
const allowed = async () => ({ granted: true, canAskAgain: true, status: 'granted', expires: 'never' })
const secrets = new Map<string, string>()
/** Sends the form that a phone would send, with next to nothing for a file. */
const upload = async (
  url: string,
  _file: object,
  { fieldName, mimeType, parameters }: Record<string, any>,
) => {
  const part = (name: string, value: string) =>
    `--part\r\nContent-Disposition: form-data; name="${name}"${value}\r\n`
  const fields = Object.entries<string>(parameters).map(([name, value]) => part(name, `\r\n\r\n${value}`))
  const file = part(fieldName, `; filename="file"\r\nContent-Type: ${mimeType}\r\n\r\nfile`)
  const headers = { 'Content-Type': 'multipart/form-data; boundary=part' }
  const body = `${fields.join('')}${file}--part--\r\n`
  const { status } = await nodeFetch(url, { method: 'POST', headers, body })
  return { status }
}
/** A picture at work, and what becomes of it. */
const picture = {
  crop: () => picture,
  resize: () => picture,
  renderAsync: async () => picture,
  saveAsync: async () => ({ uri: 'file:///cut.jpg', width: 800, height: 800 }),
}
const answers: Record<string, object | null> = {
  // The packages' own client, in which half of them do not work.
  ExpoGo: null,
  ExpoImageManipulator: { manipulate: () => picture },
  ExpoLocation: {
    hasServicesEnabledAsync: async () => true,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 29.42, longitude: -98.49 } }),
  },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  },
}

const { nodeFetch } = globalThis as any
const core = require('expo-modules-core')
answers.ExpoVideo = {
  VideoPlayer: class extends core.SharedObject {
    play() {}
    pause() {}
  },
}
answers.FileSystem = {
  FileSystemFile: class {
    exists = true
    constructor(readonly uri: string) {}
    get size() {
      return 4
    }
    validatePath() {}
  },
  FileSystemUploadTask: class extends core.SharedObject {
    start = upload
  },
}
const mocked = core.requireOptionalNativeModule
const made = new Map<string, object>()
const find = (name: string) => {
  if (answers[name] === null) return null
  // Mocks know no events; the module itself does.
  const { addListener, ...mock } = mocked(name) ?? {}
  for (const member in mock) if (/PermissionsAsync$/.test(member)) mock[member] = allowed
  const own = { __expo_module_name__: name, ...mock, ...answers[name] }
  if (!made.has(name)) made.set(name, Object.assign(new core.NativeModule(), own))
  return made.get(name)
}
Object.assign(core, { requireNativeModule: find, requireOptionalNativeModule: find })

/** Those that only have to be there. */
const silent = [
  'Compressor',
  'RNCDatePicker',
  'RNCMaterialDatePicker',
  'RNCMaterialTimePicker',
  'RNCTimePicker',
  'RNCWebViewModule',
  'RNMapsAirModule',
]
for (const name of silent) NativeModules[name] = {}
NativeModules.ToastAndroid = { getConstants: () => ({ SHORT: 0, LONG: 1 }), show: jest.fn() }
jest.mock('react-native-google-mobile-ads', () => ({
  AdsConsent: { gatherConsent: async () => ({ canRequestAds: false }), getConsentInfo: async () => ({}) },
  AdsConsentPrivacyOptionsRequirementStatus: { REQUIRED: 'REQUIRED' },
  NativeAssetType: {},
}))

// A module in a form that Jest does not read.
jest.mock('../../node_modules/@firebase/util/dist/postinstall.mjs', () => ({
  getDefaultsFromPostinstall: () => undefined,
}))

/** On iOS a window tells when it has gone. */
jest.mock('react-native/Libraries/Modal/Modal', () => {
  const { Platform } = require('react-native')
  const { default: Modal } = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal')
  return {
    __esModule: true,
    default: class extends Modal {
      componentDidUpdate({ visible }: ModalProps) {
        const { visible: isVisible, onDismiss } = (this as any).props
        if (Platform.OS === 'ios' && visible && !isVisible) onDismiss?.()
      }
    },
  }
})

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

globalThis.fetch = nodeFetch
