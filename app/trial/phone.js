// Replaces the parts that only a phone has.

/** Answers every call with nothing. */
const mockModule = () =>
  new Proxy(
    { getConstants: () => ({}) },
    { get: (known, name) => known[name] ?? (name === "then" ? undefined : async () => undefined) },
  )

// getEnforcing throws on a phone when a native module is absent; here such a module becomes a
// proxy whose methods resolve to undefined. get stays real, so code that asks politely still
// learns that a module is missing.
jest.mock("react-native/Libraries/TurboModule/TurboModuleRegistry", () => {
  const { get } = jest.requireActual("react-native/Libraries/TurboModule/TurboModuleRegistry")
  return { get, getEnforcing: name => get(name) ?? mockModule() }
})

// Starts with the entries of the trial session, so the app finds its stored secrets at launch.
// Writes stay in this map and never reach a disk; a key without an entry gives null.
jest.mock("expo-secure-store", () => {
  const { secure } = JSON.parse(process.env.TRIAL_SESSION)
  const entries = new Map(Object.entries(secure))
  return {
    getItemAsync: async key => entries.get(key) ?? null,
    setItemAsync: async (key, value) => void entries.set(key, value),
    deleteItemAsync: async key => void entries.delete(key),
  }
})

jest.mock("@react-native-community/netinfo", () =>
  require("@react-native-community/netinfo/jest/netinfo-mock.js"),
)

// A build without the push service's files.
jest.mock("@react-native-firebase/app", () => ({ getApps: () => [] }))

jest.mock("react-native-notify-kit", () => {
  const library = require("react-native-notify-kit/jest-mock")
  // Null means that no notification opened the app, so it starts in the ordinary way.
  library.default.getInitialNotification = async () => null
  return library
})

jest.mock("expo-screen-capture", () => ({ addScreenshotListener: () => ({ remove: () => {} }) }))

jest.mock("expo-audio", () => ({
  createAudioPlayer: () => ({ addListener: () => {}, pause: () => {} }),
  setAudioModeAsync: async () => {},
}))

jest.mock("expo-video", () => {
  const player = {
    addListener: (name, listener) => {
      // The timer lets addListener return its subscription first; the listener then runs as if a
      // video of 60 seconds had loaded.
      if (name === "sourceLoad") setTimeout(() => listener({ duration: 60 }), 0)
      return { remove: () => {} }
    },
    play: () => {},
    pause: () => {},
    release: () => {},
    generateThumbnailsAsync: async () => [{}],
  }
  const getPlayer = () => player
  return { createVideoPlayer: getPlayer, useVideoPlayer: getPlayer, VideoView: "VideoView" }
})

jest.mock("expo-speech", () => ({ getAvailableVoicesAsync: async () => [], stop: async () => {} }))

// On a phone the code is there: what fails to load is broken, and trying again helps nobody.
jest.mock("@/navigation/loadPatiently", () => {
  // Both names lead to the real loadPart, so a part that fails to load is reported at once.
  const { loadPart } = jest.requireActual("@/navigation/loadPatiently")
  return { loadPart, loadPatiently: loadPart }
})
