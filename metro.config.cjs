const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the app starts: the libraries hold much that we never draw.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
})

// Browsers compile a function in brackets while its file is still arriving, and off the main thread.
config.transformer.minifierConfig.output.wrap_func_args = true

// The stack looks for `InteractionManager`, which phones no longer have and it does without, by importing the whole
// of react-native-web. This can go when @react-navigation/stack drops that file.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && name === '../InteractionManager' && context.originModulePath.includes('@react-navigation')
    ? {type: 'empty'}
    : context.resolveRequest(context, name, platform)

module.exports = config
