import { type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins'

/** The app is light, also on a phone that is set to dark: so are the system's dialogs and pickers over it. */
const withLightDialogs: ConfigPlugin = config =>
  withAndroidStyles(config, native => {
    const theme = native.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme')
    if (!theme) throw new Error('The Android project has no theme for the app')
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return native
  })
export default withLightDialogs
