import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins'

const start = 'super.onCreate(null)'
const asByItsIcon = `// Android starts an app that it had ended with what first opened it: an old link or message would open again.
    if (savedInstanceState != null) setIntent(packageManager.getLaunchIntentForPackage(packageName))
    `

/** Whoever comes back to the app finds it as it opens by its icon. A new tap on a link or a message follows by itself. */
const withFreshStart: ConfigPlugin = config =>
  withMainActivity(config, native => {
    const { contents } = native.modResults
    if (!contents.includes(start))
      throw new Error('The Android project has changed: old links would open again')
    native.modResults.contents = contents.replace(start, asByItsIcon + start)
    return native
  })
export default withFreshStart
