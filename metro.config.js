const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// In a browser a module runs when something of it is first used, not when another module imports it: the start
// of the app needs only half of what it imports.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
})

// `x.gallery.ts` stands in for `x.ts` in a build with the gallery. All other files are the same in both, and read once.
if (process.env.EXPO_PUBLIC_GALLERY) config.resolver.sourceExts.unshift('gallery.ts')

// The settings stand in the bundle as they were when a file was first read: with others, files are read anew.
const settings = Object.entries(process.env).filter(([name]) => /^EXPO_PUBLIC_(?!GALLERY)/.test(name))
config.cacheVersion = JSON.stringify([
  settings.sort(),
  require('node:fs').readFileSync(`${__dirname}/app.config.ts`, 'utf8'),
])

module.exports = config
