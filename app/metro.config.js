const { getDefaultConfig } = require("expo/metro-config")

const config = getDefaultConfig(__dirname)

// A module runs when its first value is used, not when the app starts.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (...parameters) => {
  const options = await getTransformOptions?.(...parameters)
  return { ...options, transform: { ...options?.transform, inlineRequires: true } }
}

// Animated brings lists along that nothing here uses: a tenth of what a browser's first screen needs.
const ANIMATED_LISTS = /^\.\/components\/Animated(Flat|Section)List$/
config.resolver.resolveRequest = (context, name, platform) =>
  platform === "web" && ANIMATED_LISTS.test(name)
    ? { type: "empty" }
    : context.resolveRequest(context, name, platform)

config.transformer.asyncRequireModulePath = require.resolve("./asyncRequire.js")

module.exports = config
