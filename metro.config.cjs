const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the app starts: the libraries hold much that we never draw.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
})
// With live bindings Expo would still run every default import at once, and most of the libraries' are such. Without
// them an importer may miss a later change of an exported `let`, so `npm run check` allows none.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = '0'

// Browsers compile a function in brackets while its file is still arriving, and off the main thread.
config.transformer.minifierConfig.output.wrap_func_args = true

module.exports = config
