import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins'

const always = `
// Texts and settings go into the bundle, too, and Gradle does not see when they change.
tasks.matching { it.name ==~ /createBundle.*JsAndAssets/ }.configureEach { outputs.upToDateWhen { false } }
`

/** Bundles the app anew for each build, or it would keep the server's address of the one before. */
const withNewBundle: ConfigPlugin = config =>
  withAppBuildGradle(config, native => {
    native.modResults.contents += always
    return native
  })
export default withNewBundle
