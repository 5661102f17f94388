const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the app starts: the libraries hold much that we never draw.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
})

// Browsers compile a function in brackets while its file is still arriving, and off the main thread.
config.transformer.minifierConfig.output.wrap_func_args = true

module.exports = config
