jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
)

require("react-native-gesture-handler/jestSetup")
jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"))

// The analytics log of development builds.
beforeEach(() => jest.spyOn(console, "debug").mockImplementation(() => {}))
