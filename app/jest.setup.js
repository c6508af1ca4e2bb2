jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
)

// The analytics log of development builds.
beforeEach(() => jest.spyOn(console, "debug").mockImplementation(() => {}))
