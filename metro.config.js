const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// In a browser a module runs when something of it is first used, not when another module imports it: the start
// of the app needs only half of what it imports.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
})

module.exports = config
