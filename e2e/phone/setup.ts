const platform = (require('react-native') as typeof import('react-native')).Platform.OS
const scope = globalThis as any
const modules = require('node:path').join(__dirname, '../../node_modules')
const nativeSide = require('./nativeSide')

/** What the phone answers where "nothing" would not do. */
const allowed = { granted: true, canAskAgain: true, status: 'granted', expires: 'never' }
const secrets = new Map<string, string>()
export const phone = {
  position: { latitude: 29.42, longitude: -98.49 } as any,
  openedBy: null as any,
  initialURL: null as string | null,
  secrets,
  toasts: [] as string[],
  native: {} as Record<string, any>,
  turbo: {} as Record<string, any>,
  emit: (event: string, value: unknown) => require('react-native').DeviceEventEmitter.emit(event, value),
}
scope.phone = phone
const answers: Record<string, (...args: any[]) => unknown> = {
  'ExpoLocation.hasServicesEnabledAsync': () => true,
  'ExpoLocation.getCurrentPositionAsync': () => ({ coords: phone.position, timestamp: Date.now() }),
  'ExpoSecureStore.getValueWithKeyAsync': key => secrets.get(key) ?? null,
  'ExpoSecureStore.setValueWithKeyAsync': (value, key) => {
    if (typeof value !== 'string') throw new Error(`${key}: no text`)
    secrets.set(key, value)
  },
  'ExpoSecureStore.deleteValueWithKeyAsync': key => void secrets.delete(key),
  'ExpoPushTokenManager.getDevicePushTokenAsync': () => 'push-token',
  'ExpoNotificationsEmitter.getLastNotificationResponse': () => phone.openedBy,
  'ExpoFontLoader.getLoadedFonts': () => [],
  'ExpoApplication.getAndroidId': () => 'android-id',
  'ExpoApplication.getIosIdForVendorAsync': () => 'ios-id',
  'ExpoApplication.nativeApplicationVersion': () => '1.0.0',
  'ExpoDevice.osVersion': () => '18.1',
  'ExpoDevice.modelName': () => 'A phone',
  'ExponentConstants.manifest': () => ({}),
  'RNGoogleMobileAdsModule.getConstants': () => ({ REVENUE_PRECISION_UNKNOWN: 0 }),
  'RNGoogleMobileAdsNativeModule.load': () => ({ responseId: String(Math.random()), advertiser: 'Inn', body: 'Rest', callToAction: 'Book', headline: 'An advertisement', price: null, store: null, starRating: 4.5, icon: { url: 'x', scale: 1 }, images: null, mediaContent: null, extras: null }),
  'RNCDatePicker.open': () => ({ action: 'dateSetAction', timestamp: Date.UTC(1990, 1, 28), utcOffset: 0 }),
  'ExpoCrypto.digestStringAsync': (_kind, text, { encoding }) => require('node:crypto').createHash('sha256').update(text).digest(encoding),
  'ExpoCrypto.getRandomValues': array => void require('node:crypto').webcrypto.getRandomValues(array),
  'ExpoCrypto.randomUUID': () => require('node:crypto').randomUUID(),
}

const { NativeModule, SharedObject } = scope.expo
const fill = (target: any, name: string, members: Record<string, string>) => {
  for (const [member, kind] of Object.entries(members)) {
    const answer = answers[`${name}.${member}`] ?? (/Permissions?Async$/.test(member) ? () => allowed : () => undefined)
    if (kind === 'value') Object.defineProperty(target, member, { get: answer, set: () => {}, configurable: true, enumerable: true })
    else
      target[member] = function (...args: unknown[]) {
        if (kind === 'sync') return answer.apply(this, args)
        return Promise.resolve().then(() => answer.apply(this, args))
      }
  }
  return target
}
for (const [name, { members, classes }] of Object.entries<any>(nativeSide(modules, platform))) {
  const made = fill(Object.assign(new NativeModule(), { __expo_module_name__: name }), name, members)
  for (const [own, its] of Object.entries<any>(classes)) {
    made[own] = class extends SharedObject {}
    fill(made[own].prototype, `${name}.${own}`, its)
  }
  phone.native[name] = scope.expo.modules[name] = made
}

// The phone's own way to the network, carried by Node.
phone.native.ExpoFetchModule.NativeResponse = class extends SharedObject {
  got: any
  get status() { return this.got.status }
  get statusText() { return this.got.statusText }
  get url() { return this.got.url }
  get redirected() { return this.got.redirected }
  get _rawHeaders() { return [...this.got.headers] }
  async startStreaming() { return new Uint8Array(await this.got.arrayBuffer()) }
  cancelStreaming() {}
  arrayBuffer() { return this.got.arrayBuffer() }
  text() { return this.got.text() }
}
phone.native.ExpoFetchModule.NativeRequest = class extends SharedObject {
  cut = new AbortController()
  constructor(private response: any) { super() }
  async start(url: string, { headers, method, redirect }: any, body: any) {
    this.response.got = await scope.nodeFetch(url, { headers, method, redirect, body: body ?? undefined })
  }
  cancel() { this.cut.abort() }
}

phone.native.FileSystem.FileSystemFile = class extends phone.native.FileSystem.FileSystemFile {
  constructor(uri: string) {
    super()
    Object.defineProperty(this, 'uri', { value: uri })
    Object.defineProperty(this, 'type', { value: 'image/jpeg' })
  }
  async bytes() { return new Uint8Array([255, 216, 255, 1, 2, 3]) }
}
const legacy = require('react-native/Libraries/BatchedBridge/NativeModules').default
const turbo = { ...nativeSide.turboModules(modules) }
for (const [name, members] of Object.entries<any>(turbo)) {
  if (legacy[name] || /NetInfo|GestureHandler/.test(name)) continue
  legacy[name] = phone.turbo[name] = fill({}, name, members)
}
legacy.ToastAndroid = { getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }), show: (text: string) => phone.toasts.push(text) }
legacy.DeviceEventManager = { invokeDefaultBackPressHandler: () => phone.toasts.push('LEFT THE APP') }
legacy.AppState = { getConstants: () => ({ initialAppState: 'active' }), getCurrentAppState: (f: any) => f({ app_state: 'active' }), addListener() {}, removeListeners() {} }
const linking = { getInitialURL: async () => phone.initialURL, openURL: jest.fn(async () => true), canOpenURL: async () => true, openSettings: jest.fn(async () => {}), addListener() {}, removeListeners() {} }
Object.defineProperty(legacy, 'LinkingManager', { value: linking, configurable: true })
legacy.IntentAndroid = linking
jest.doMock('react-native/Libraries/AppState/AppState', () => jest.requireActual('react-native/Libraries/AppState/AppState'))
jest.doMock('react-native/Libraries/Linking/Linking', () => jest.requireActual('react-native/Libraries/Linking/Linking'))
jest.doMock('expo-modules-core', () => {
  const core = jest.requireActual('expo-modules-core')
  const optional = (name: string) => phone.native[name] ?? null
  return {
    ...core,
    EventEmitter: scope.expo.EventEmitter, NativeModule, SharedObject,
    requireOptionalNativeModule: optional,
    requireNativeModule: (name: string) => {
      const found = optional(name)
      if (!found) throw new Error(`Cannot find native module '${name}'`)
      return found
    },
  }
})
scope.WebSocket = scope.NodeWebSocket

// A screen of 390 by 844, rows of 420.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const size = (height: number) => () => ({ x: 0, y: 0, width: 390, height })
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: size(844), measureFirstChildLayout: size(844), measureItemLayout: size(420),
  }
})

scope.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(scope.FormData)
