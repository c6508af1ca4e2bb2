const { testTimeout: _, ...unit } = require("./jest.config")

const { transform } = require("jest-expo/jest-preset")

const PICTURE = require.resolve("jest-expo/src/preset/assetFileTransformer.js")
/** On a phone a packaged picture is a number. */
const asNumbers = Object.fromEntries(
  Object.keys(transform)
    .filter(pattern => pattern.includes("png"))
    .map(pattern => [pattern, PICTURE]),
)

/** Every screen as one of the phones draws it, against running services. */
const phone = platform => ({
  ...unit,
  preset: `jest-expo/${platform}`,
  roots: ["<rootDir>/trial"],
  testMatch: ["**/*.trial.tsx"],
  transform: asNumbers,
  setupFilesAfterEnv: ["<rootDir>/jest.setup.js", "<rootDir>/trial/phone.js"],
})

module.exports = {
  // A busy machine is slow; a screen that is stuck fails long before.
  testTimeout: 180_000,
  // The running app leaves timers behind.
  forceExit: true,
  silent: true,
  projects: [phone("ios"), phone("android")],
  globalSetup: "<rootDir>/trial/startServices.js",
  globalTeardown: "<rootDir>/trial/stopServices.js",
}
