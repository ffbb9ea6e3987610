import type { ExpoConfig } from 'expo/config'

const purple = '#5e28c0'
const camera = 'Pewfold uses the camera for the pictures and videos that you add to posts, pages and chats.'
const microphone = 'Pewfold uses the microphone for the sound of the videos that you record.'
const photos = 'Pewfold opens your photos so that you can add them to posts, pages and chats.'
const mapsKey = process.env.EXPO_PUBLIC_GOOGLE_API_KEY

export default {
  name: 'Pewfold',
  slug: 'pewfold',
  scheme: 'pewfold',
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.pewfold.app' },
  android: {
    package: 'com.pewfold.app',
    adaptiveIcon: {
      foregroundImage: './assets/iconForeground.png',
      monochromeImage: './assets/iconMonochrome.png',
      backgroundColor: purple,
    },
    // Google and Facebook lead back to these after a sign-in.
    scheme: ['com.pewfold.app', `fb${process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_ID ?? 'local-facebook'}`],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    [
      'expo-splash-screen',
      { backgroundColor: purple, image: './assets/iconForeground.png', imageWidth: 288 },
    ],
    ['expo-notifications', { icon: './assets/notificationIcon.png', color: purple }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Pewfold uses your location to show parishes, groups, businesses and events near you.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-camera',
      { cameraPermission: camera, microphonePermission: microphone, barcodeScannerEnabled: false },
    ],
    [
      'expo-image-picker',
      { photosPermission: photos, cameraPermission: camera, microphonePermission: microphone },
    ],
    [
      'expo-media-library',
      {
        photosPermission: photos,
        savePhotosPermission: 'Pewfold saves pictures and videos to your photos when you share them.',
        granularPermissions: ['photo', 'video'],
      },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-font',
    'expo-image',
    'expo-video',
    'expo-web-browser',
    '@react-native-community/datetimepicker',
    ['react-native-maps', { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey }],
    [
      'react-native-google-mobile-ads',
      {
        // The advertising service's own test accounts stand in.
        androidAppId: process.env.ANDROID_ADS_APP_ID ?? 'ca-app-pub-3940256099942544~3347511713',
        iosAppId: process.env.IOS_ADS_APP_ID ?? 'ca-app-pub-3940256099942544~1458002511',
        // Nothing is measured before the user has been asked.
        delayAppMeasurementInit: true,
      },
    ],
  ],
} satisfies ExpoConfig
