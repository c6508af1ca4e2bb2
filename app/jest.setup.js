jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
)

require("react-native-gesture-handler/jestSetup")
jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"))

// The analytics log of development builds.
beforeEach(() => jest.spyOn(console, "debug").mockImplementation(() => {}))

// Motion and touch: made ready when a test first loads them.
jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"))
jest.mock("react-native-reanimated", () => {
  const library = jest.requireActual("react-native-reanimated")
  library.setUpTests()
  return library
})
require("react-native-gesture-handler/jestSetup")
