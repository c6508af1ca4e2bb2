const { version } = require("./package.json")

/** @type {import("expo/config").ExpoConfig} */
module.exports = {
  name: "Qel",
  slug: "qel",
  version,
  scheme: "qelhub",
  orientation: "portrait",
  userInterfaceStyle: "light",
  platforms: ["android", "ios", "web"],
  web: { bundler: "metro", output: "single" },
}
