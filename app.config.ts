import type { ExpoConfig } from 'expo/config'

export default {
  name: 'Pewfold',
  slug: 'pewfold',
  scheme: 'pewfold',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.pewfold.app' },
  android: { package: 'com.pewfold.app' },
  web: { bundler: 'metro', output: 'single' },
} satisfies ExpoConfig
