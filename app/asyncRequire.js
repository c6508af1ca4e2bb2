// Stands behind every import(). What several screens share comes in a script of its own, which a
// page loads when it is first needed (scripts/sharedScript.js); the bundler takes it for loaded.
const load = require("expo/internal/async-require-module")

const loadWithShared = (moduleId, paths, name) => {
  const loadShared = globalThis.__loadSharedScript
  if (paths?.[moduleId] || !loadShared) return load(moduleId, paths, name)
  return loadShared().then(() => load(moduleId, paths, name))
}

module.exports = Object.assign(loadWithShared, load)
