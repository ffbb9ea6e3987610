import { spawnSync } from 'node:child_process'
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { quiet, run } from './run'

// The generator edits package.json, so it works in a copy.
const copy = mkdtempSync(join(tmpdir(), 'pewfold-native-'))
const left = ['node_modules', '.git', 'dist', '.expo', 'android', 'ios']
for (const name of readdirSync('.'))
  if (!left.includes(name)) cpSync(name, join(copy, name), { recursive: true })
symlinkSync(resolve('node_modules'), join(copy, 'node_modules'))

const needed = readFileSync('release.env', 'utf8').match(/^\w+(?==)/gm) ?? []
/** A build for the stores, and what its projects must hold. */
const env = {
  ...Object.fromEntries(needed.map(name => [name, 'https://pewfold.example'])),
  ANDROID_GOOGLE_SERVICES: join(copy, 'package.json'),
  APPLE_TEAM_ID: 'TEAM123456',
  BUILD_NUMBER: '7',
  EXPO_PUBLIC_FACEBOOK_CLIENT_ID: '1234',
  EXPO_PUBLIC_GOOGLE_API_KEY: '1234',
  EXPO_PUBLIC_LINK_SERVICE: 'https://links.pewfold.example/to',
  EXPO_PUBLIC_SERVER: 'https://api.pewfold.example/',
}
const held = {
  'android/app/build.gradle': [
    'versionCode 7',
    "apply plugin: 'com.google.gms.google-services'",
    "signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release",
    'outputs.upToDateWhen { false }',
  ],
  'android/app/src/main/AndroidManifest.xml': [
    'android:allowBackup="false"',
    'android:host="links.pewfold.example" android:pathPrefix="/to"',
    'android:name="com.google.android.gms.permission.AD_ID" tools:node="remove"',
    'android:name="android.permission.SYSTEM_ALERT_WINDOW" tools:node="remove"',
    'android:value="insider1"',
    'android:name="com.google.android.geo.API_KEY" android:value="1234"',
  ],
  'android/app/src/main/java/com/pewfold/app/MainActivity.kt': ['getLaunchIntentForPackage'],
  'android/app/src/main/java/com/pewfold/app/MainApplication.kt': ['"Lato-Bold", R.font.'],
  'android/app/src/main/res/values/styles.xml': [
    'name="AppTheme" parent="Theme.AppCompat.Light.NoActionBar"',
  ],
  'android/app/src/main/res/xml/network_security_config.xml': ['>api.pewfold.example<'],
  'ios/Pewfold.xcodeproj/project.pbxproj': ['DEVELOPMENT_TEAM = TEAM123456'],
  'ios/Pewfold/Info.plist': [
    '<string>7</string>',
    '<string>Lato_700Bold.ttf</string>',
    '<key>api.pewfold.example</key>',
    '<key>NSMotionUsageDescription</key>',
    '<string>fil</string>',
    '<key>ITSAppUsesNonExemptEncryption</key>\n    <false/>',
  ],
  'ios/Pewfold/Pewfold.entitlements': ['applinks:links.pewfold.example'],
  'ios/Pewfold/Supporting/es.lproj/InfoPlist.strings': ['NSCameraUsageDescription'],
}

run('Native projects', 'npx', ['expo', 'prebuild', '--no-install'], { cwd: copy, env })
for (const [file, texts] of Object.entries(held)) {
  const text = readFileSync(join(copy, file), 'utf8')
  for (const wanted of texts) if (!text.includes(wanted)) throw new Error(`${file} lacks ${wanted}`)
}

const configWith = (others: object) =>
  spawnSync('npx', ['expo', 'config', '--type', 'introspect', '--json'], {
    ...{ cwd: copy, encoding: 'utf8' },
    env: { ...quiet, ...env, ...others } as NodeJS.ProcessEnv,
  })
for (const [storage, told] of [
  ['', /lacks .*: EXPO_PUBLIC_STORAGE$/m],
  ['files.pewfold.example', /https:.* EXPO_PUBLIC_STORAGE=files.pewfold.example$/m],
] as const) {
  const { status, stderr } = configWith({ EXPO_PUBLIC_STORAGE: storage })
  if (!status || !told.test(stderr))
    throw new Error(`A release with the storage "${storage}" is not refused by the name of that setting`)
}
const forTrying = configWith({ APPLE_TEAM_ID: '', ANDROID_ADS_APP_ID: '', EXPO_PUBLIC_GOOGLE_API_KEY: '' })
for (const [name, value] of [
  ['com.google.android.geo.API_KEY', 'none'],
  ['com.google.android.gms.ads.APPLICATION_ID', 'ca-app-pub-'],
])
  if (!forTrying.stdout.includes(`"${name}","android:value":"${value}`))
    throw new Error(`Android would end an app without ${name}`)
rmSync(copy, { recursive: true })
