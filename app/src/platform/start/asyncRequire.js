// The function behind every import().

// A built page parts its scripts in its own way, and sees to it that those which the module needs are
// there (scripts/arrangeScripts.ts). The bundler's own loader would have every module that leads to
// an import() run at the start, as it counts as one that changes something when it runs.
const loadWithScripts = (moduleId, paths, name) =>
  globalThis.__loadScripts(paths?.[moduleId]).then(() => require.importAll(moduleId, name))

if (process.env.EXPO_OS === "web" && !__DEV__) module.exports = loadWithScripts
else {
  // With live reload the scripts come from the bundler, by a loader that starts with Expo.
  if (__DEV__) require("expo")
  module.exports = require("expo/internal/async-require-module")
}
