// Stands behind every import(). A built page parts its scripts in its own way, and sees to it that
// those which the module needs are there (scripts/arrangeScripts.ts).
const load = require("expo/internal/async-require-module")

// With live reload the scripts come from the bundler, by a loader that starts with Expo.
if (__DEV__) require("expo")

const loadWithScripts = (moduleId, paths, name) => {
  const loadScripts = globalThis.__loadScripts
  if (!loadScripts) return load(moduleId, paths, name)
  // Without the paths nothing is loaded a second time.
  return loadScripts(paths?.[moduleId]).then(() => load(moduleId, undefined, name))
}

module.exports = Object.assign(loadWithScripts, load)
