const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// In a browser a module runs when something of it is first used, not when another module imports it: the start
// of the app needs only half of what it imports.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
})

// `x.gallery.ts` stands in for `x.ts` in a build with the gallery. All other files are the same in both, and read once.
if (process.env.EXPO_PUBLIC_GALLERY) config.resolver.sourceExts.unshift('gallery.ts')

module.exports = config
