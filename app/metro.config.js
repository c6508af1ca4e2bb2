const { getDefaultConfig } = require("expo/metro-config")

/** Marks a script and its map as one pair, by which crash reports find their lines. */
const getReportedConfig = () =>
  require("@sentry/react-native/metro").getSentryExpoConfig(__dirname, {
    getDefaultConfig,
    injectReleaseForWeb: false,
  })

const config = process.env.SENTRY_ORG ? getReportedConfig() : getDefaultConfig(__dirname)

// A module runs when its first value is used, not when the app starts.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (...parameters) => {
  const options = await getTransformOptions?.(...parameters)
  return { ...options, transform: { ...options?.transform, inlineRequires: true } }
}

config.transformer.asyncRequireModulePath = require.resolve("./src/platform/start/asyncRequire.js")

// The browser's player of animations.
config.resolver.assetExts.push("wasm")

// In the browser's styles: texts follow the size that its settings ask for, as they do on phones.
const styleValue = require.resolve("./src/platform/page/styleValue.js")
config.resolver.resolveRequest = (context, name, platform) => {
  const isReplaced = /^\..*\/normalizeValueWithProperty$/.test(name)
  return context.resolveRequest(context, isReplaced ? styleValue : name, platform)
}

module.exports = config
