// Dates are computed in the device's zone: tests run in one with summer time.
process.env.TZ = "Europe/Paris"

const { transformIgnorePatterns } = require("jest-expo/jest-preset")

/** Packages that publish modules which Jest can't read as they are. */
const TO_TRANSFORM = [
  "immer",
  "react-redux",
  "redux",
  "reselect",
  "@reduxjs",
  "@segment",
  "uuid",
  "@noble",
  "three",
  "opentok-react-native",
]

const PACKAGES = require("node:path").resolve(__dirname, "../packages")

module.exports = {
  preset: "jest-expo",
  // Whole forms are filled in, often while the browser tests take the machine.
  testTimeout: 30_000,
  roots: ["<rootDir>/src", PACKAGES],
  testMatch: ["**/src/**/*.test.ts", "**/src/**/*.test.tsx"],
  moduleNameMapper: { "^@/(.*)$": "<rootDir>/src/$1" },
  setupFilesAfterEnv: ["<rootDir>/jest.setup.js"],
  transformIgnorePatterns: transformIgnorePatterns.map(pattern =>
    pattern.replace("(?!", `(?!${TO_TRANSFORM.join("|")}|`),
  ),
}
