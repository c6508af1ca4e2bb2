/** Finds the Chromium that browser tests drive, or installs one. */
import { execFileSync, spawnSync } from "node:child_process"
import { existsSync } from "node:fs"
import path from "node:path"
import { chromium } from "playwright-core"

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"]

const onPath = () =>
  (process.env.PATH ?? "")
    .split(path.delimiter)
    .flatMap(folder => NAMES.map(name => path.join(folder, name)))
    .find(existsSync)

const inPlaywrightFolder = () => {
  // Playwright names the place where its browser belongs, installed or not, so the file itself has
  // to be looked for.
  const file = chromium.executablePath()
  return file && existsSync(file) ? file : undefined
}

/**
 * A command that doesn't exist gives a null status instead of an exception, so it counts as failed
 * like one that exits with an error.
 */
const runs = (command: string, ...flags: string[]) =>
  spawnSync(command, flags, { stdio: "ignore" }).status === 0

const install = () => {
  console.error("No Chromium found: installing one")
  if (runs("npx", "playwright-core", "install", "chromium")) return inPlaywrightFolder()
  const rootOnDebian = process.getuid?.() === 0 && existsSync("/etc/debian_version")
  if (rootOnDebian && runs("apt-get", "update")) runs("apt-get", "install", "-y", "chromium")
  return onPath()
}

export const findChromium = () => {
  const set = process.env.CHROMIUM_PATH
  if (set && !existsSync(set)) throw new Error(`CHROMIUM_PATH names no file: ${set}`)
  // An empty CHROMIUM_PATH counts as unset. Installing comes last, when neither PATH nor
  // Playwright's folder has a browser.
  const found = set || onPath() || inPlaywrightFolder() || install()
  if (!found) {
    throw new Error("Browser tests need Chromium: install it, or name its file in CHROMIUM_PATH")
  }
  // Throws here if the file exists but can't be started.
  execFileSync(found, ["--version"], { stdio: "ignore" })
  return found
}

if (process.argv[1] === import.meta.filename) console.log(findChromium())
