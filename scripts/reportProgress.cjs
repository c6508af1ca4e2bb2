/**
 * Loaded into the bundler before it begins: tells the process that started it how many files are done,
 * which it says itself only on a terminal.
 */
const { default: Reporter } = require("@expo/metro/metro/lib/TerminalReporter")

const { update } = Reporter.prototype
Reporter.prototype.update = function (event) {
  if (event.type === "bundle_transform_progressed")
    process.send?.({ done: event.transformedFileCount, found: event.totalFileCount })
  return update.call(this, event)
}
