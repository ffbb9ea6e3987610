import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins'

const configs = 'signingConfigs {\n'
const debugKey = 'signingConfig signingConfigs.debug'

/** Read by the build itself, so that no password is written to a file. */
const uploadKey = `        release {
            if (System.getenv('ANDROID_KEYSTORE')) {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }
`
const releaseKey = `signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release : signingConfigs.debug`

/** Signs release builds with the key that the store knows. Without one they can still be tried on a phone. */
const withUploadKey: ConfigPlugin = config =>
  withAppBuildGradle(config, native => {
    const [head, types, ...others] = native.modResults.contents.split('buildTypes {')
    const place = types?.lastIndexOf(debugKey) ?? -1
    if (!head.includes(configs) || place < 0 || others.length)
      throw new Error('The Android project has changed: its release build would not be signed')
    native.modResults.contents = [
      head.replace(configs, configs + uploadKey),
      types.slice(0, place) + releaseKey + types.slice(place + debugKey.length),
    ].join('buildTypes {')
    return native
  })
export default withUploadKey
