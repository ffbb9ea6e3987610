import { readFileSync } from 'node:fs'
import type { ExpoConfig } from 'expo/config'

const {
  ANDROID_ADS_APP_ID,
  ANDROID_GOOGLE_SERVICES,
  ANDROID_KEYSTORE,
  APPLE_TEAM_ID,
  BUILD_NUMBER = '1',
  EXPO_PUBLIC_FACEBOOK_CLIENT_ID,
  EXPO_PUBLIC_GOOGLE_API_KEY: mapsKey,
  EXPO_PUBLIC_LINK_SERVICE,
  EXPO_PUBLIC_SERVER,
  IOS_ADS_APP_ID,
  PORT = '3001',
} = process.env

// Without them the app would look for its server on the phone itself, and for others on its server.
const missing = (readFileSync(`${__dirname}/release.env`, 'utf8').match(/^\w+(?==)/gm) ?? []).filter(
  name =>
    !process.env[name] &&
    (ANDROID_KEYSTORE || !name.includes('ANDROID')) &&
    (APPLE_TEAM_ID || !name.includes('IOS')),
)
const lack = `This release lacks settings that release.env tells of: ${missing.join(', ')}`
if (missing.length && (ANDROID_KEYSTORE || APPLE_TEAM_ID)) throw new Error(lack)
if (missing.length && EXPO_PUBLIC_SERVER?.startsWith('https:')) console.warn(lack)

/** Names and keys. All other settings are addresses. */
const isName = /_(KEY|ID|AUTH_DOMAIN|PROJECT|BUCKET|SENDER|AD_UNIT)$/
const isAddress = (text: string) => /^https?:/.test(text) && URL.canParse(text)
const settings = readFileSync(`${__dirname}/src/utils/settings.ts`, 'utf8')
const wrong = Object.entries(process.env)
  .filter(([name]) => /^EXPO_PUBLIC_/.test(name) && settings.includes(name) && !isName.test(name))
  .filter(([, value]) => value && !isAddress(value))
  .map(setting => setting.join('='))
if (wrong.length)
  throw new Error(`These settings must be whole addresses, such as https://pewfold.org: ${wrong.join(', ')}`)

const purple = '#5e28c0'
const fonts = 'node_modules/@expo-google-fonts/lato'
/** Texts that are drawn before their font is there keep the system's. */
const lato = [
  { name: 'Lato-Regular', weight: 400, path: `${fonts}/400Regular/Lato_400Regular.ttf` },
  { name: 'Lato-Bold', weight: 700, path: `${fonts}/700Bold/Lato_700Bold.ttf` },
]
/** Where shared links lead. Phones open them in the app when that host vouches for it. */
const links = EXPO_PUBLIC_LINK_SERVICE ? new URL(EXPO_PUBLIC_LINK_SERVICE) : undefined

export default {
  name: 'Pewfold',
  slug: 'pewfold',
  scheme: 'pewfold',
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  /** A phone in development finds the local server with this. */
  extra: { serverPort: PORT },
  ios: {
    bundleIdentifier: 'com.pewfold.app',
    buildNumber: BUILD_NUMBER,
    appleTeamId: APPLE_TEAM_ID,
    // The app encrypts nothing but its way to the servers, which needs no export papers.
    config: { usesNonExemptEncryption: false },
    // The second lets an iPhone keep the members' passwords.
    associatedDomains: links && [`applinks:${links.host}`, `webcredentials:${links.host}`],
  },
  android: {
    package: 'com.pewfold.app',
    versionCode: Number(BUILD_NUMBER),
    googleServicesFile: ANDROID_GOOGLE_SERVICES,
    adaptiveIcon: {
      foregroundImage: './assets/iconForeground.png',
      monochromeImage: './assets/iconMonochrome.png',
      backgroundColor: purple,
    },
    // Google and Facebook lead back to these after a sign-in.
    scheme: ['com.pewfold.app', `fb${EXPO_PUBLIC_FACEBOOK_CLIENT_ID || 'local-facebook'}`],
    intentFilters: links && [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: { scheme: 'https', host: links.host, pathPrefix: links.pathname },
      },
    ],
    // A copy elsewhere would tell a member's religion, and outlive the logout.
    allowBackup: false,
    // Packages ask for these. Photos come from the system's own picker, videos from its camera, and advertisements
    // need to know nobody.
    blockedPermissions: [
      'com.google.android.gms.permission.AD_ID',
      ...[
        'ACCESS_ADSERVICES_AD_ID',
        'ACCESS_ADSERVICES_ATTRIBUTION',
        'ACCESS_ADSERVICES_TOPICS',
        'READ_MEDIA_AUDIO',
        'READ_MEDIA_IMAGES',
        'READ_MEDIA_VIDEO',
        'READ_MEDIA_VISUAL_USER_SELECTED',
        'RECORD_AUDIO',
        'SYSTEM_ALERT_WINDOW',
      ].map(name => `android.permission.${name}`),
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    './native/withFreshStart',
    './native/withLightDialogs',
    './native/withNewBundle',
    './native/withPermissionTexts',
    './native/withUploadKey',
    ['./native/withWebInClearText', { server: EXPO_PUBLIC_SERVER }],
    [
      'expo-splash-screen',
      { backgroundColor: purple, image: './assets/iconForeground.png', imageWidth: 288 },
    ],
    [
      'expo-notifications',
      {
        icon: './assets/notificationIcon.png',
        color: purple,
        // The same as in src/platform/push.
        defaultChannel: 'insider1',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    'expo-image-picker',
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    [
      'expo-font',
      {
        ios: { fonts: lato.map(({ path }) => path) },
        android: {
          fonts: lato.map(({ name, ...file }) => ({ fontFamily: name, fontDefinitions: [file] })),
        },
      },
    ],
    'expo-image',
    'expo-video',
    'expo-web-browser',
    '@react-native-community/datetimepicker',
    // On Android a map without any key ends the app.
    ['react-native-maps', { androidGoogleMapsApiKey: mapsKey || 'none', iosGoogleMapsApiKey: mapsKey }],
    [
      'react-native-google-mobile-ads',
      {
        // The advertising service's own test accounts stand in.
        androidAppId: ANDROID_ADS_APP_ID || 'ca-app-pub-3940256099942544~3347511713',
        iosAppId: IOS_ADS_APP_ID || 'ca-app-pub-3940256099942544~1458002511',
        // Nothing is measured before the user has been asked.
        delayAppMeasurementInit: true,
      },
    ],
  ],
} satisfies ExpoConfig
