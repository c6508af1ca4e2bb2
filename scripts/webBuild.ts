/** Builds the browser app into app/dist, unless that folder already holds the present sources. */
import { spawn } from "node:child_process"
import { createHash } from "node:crypto"
import { once } from "node:events"
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import path from "node:path"
import { globSync } from "tinyglobby"
import { arrangeScripts } from "./arrangeScripts.ts"

const APP = path.resolve(import.meta.dirname, "../app")
const OUTPUT = path.join(APP, "dist")
const STAMP = path.join(OUTPUT, "sources.sha256")

/**
 * The scripts that shape the result count as sources too, so a change to how the app is built also
 * leads to a new build.
 */
const SOURCES = [
  "app/**/*",
  "packages/*/src/**/*",
  "package-lock.json",
  "scripts/{webBuild,arrangeScripts,pageScripts}.*",
]
/**
 * The output folder has to be left out: it lies under app, and a build would otherwise change the
 * digest that is meant to describe it.
 */
const LEFT_OUT = [
  "**/node_modules",
  "**/*.test.*",
  "app/dist",
  "app/android",
  "app/trial",
  "app/ios",
  "app/.expo",
]

/**
 * One digest stands for all that goes into a build. Both lists are sorted, as the order of the
 * environment or of the file search must not change the result.
 */
const digestOfSources = () => {
  const root = path.dirname(APP)
  const digest = createHash("sha256")
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith("EXPO_PUBLIC_")) digest.update(`${name}=${value}\n`)
  }
  for (const file of globSync(SOURCES, { cwd: root, ignore: LEFT_OUT, dot: true }).sort()) {
    digest.update(file).update(readFileSync(path.join(root, file)))
  }
  return digest.digest("hex")
}

export const expoEnvironment = () => ({
  ...process.env,
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  CI: "1",
})

/**
 * These settings are spread after expoEnvironment() in exportApp, so they win over the same names
 * in the caller's environment.
 */
const LEAN = {
  // Removes unused modules. The second setting needs the first.
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: "1",
  EXPO_UNSTABLE_TREE_SHAKING: "1",
  // Off: with it, a module would load all its default imports as soon as it runs.
  EXPO_UNSTABLE_LIVE_BINDINGS: "0",
}

const PROGRESS = path.join(import.meta.dirname, "reportProgress.cjs")
/** In ms: often enough to see that it moves. */
const REPORT_EVERY = 3_000

/** About as many files as the app is made of: the bundler finds them only while it works. */
const FILES = 3_900

/** Says how far the bundler is. */
const createReporter = () => {
  // The highest percentage printed so far. As it starts at 0, "0 %" is never printed, and the
  // figure can't go backwards.
  let told = 0
  let toldAt = 0
  let pause: ReturnType<typeof setTimeout> | undefined
  const stop = () => clearTimeout(pause)
  const hear = ({ done, found }: { done: number; found: number }) => {
    stop()
    // All found files may be read for a moment while more are still to be found. The message
    // therefore waits, and the next report from the bundler cancels it.
    if (done === found)
      pause = setTimeout(
        () => console.log("  All are read. Joining them takes half a minute ..."),
        REPORT_EVERY,
      )
    // With 1950 files read of 2000 found, this gives 50 % of 3900, not 97 %. Once more than 3900
    // are found, the real number counts.
    const percent = Math.floor((100 * done) / Math.max(found, FILES))
    if (percent <= told || Date.now() - toldAt < REPORT_EVERY) return
    told = percent
    toldAt = Date.now()
    console.log(`  ${percent} % of its files`)
  }
  return { hear, stop }
}

export const exportApp = async (platforms: string[], output: string, folder = APP) => {
  const flags = platforms.flatMap(platform => ["--platform", platform])
  // Resolved from the folder's own package.json, so that the expo installed for that app runs, not
  // one that this script would find.
  const expo = createRequire(path.join(folder, "package.json")).resolve("expo/bin/cli")
  // PROGRESS is loaded into the bundler's process before expo, and the "ipc" entry opens the
  // channel on which report.hear gets its messages.
  const bundler = spawn(
    process.execPath,
    ["--require", PROGRESS, expo, "export", ...flags, "--output-dir", output],
    {
      cwd: folder,
      env: { ...expoEnvironment(), ...LEAN },
      stdio: ["ignore", "pipe", "pipe", "ipc"],
    },
  )
  const report = createReporter()
  bundler.on("message", report.hear)
  let log = ""
  for (const stream of [bundler.stdout, bundler.stderr])
    stream?.setEncoding("utf8").on("data", text => {
      // The output is kept back and only shown as the error's message if the export fails.
      log += text
    })
  // "close" comes after both streams have ended, so the log is complete by then. A bundler killed
  // by a signal has the code null, which counts as a failure below.
  const [code] = await once(bundler, "close")
  report.stop()
  if (code !== 0) throw new Error(log)
}

export const buildWebApp = async () => {
  const digest = digestOfSources()
  // The stamp lies in the folder it describes, so removing the folder removes it as well.
  if (existsSync(STAMP) && readFileSync(STAMP, "utf8") === digest) return OUTPUT
  rmSync(OUTPUT, { recursive: true, force: true })
  console.log("Building the app for the browser: a minute or two, and only after a change.")
  await exportApp(["web"], OUTPUT)
  arrangeScripts(OUTPUT)
  // Written last: a build that fails or is interrupted leaves no stamp, and the next call starts
  // afresh. The digest was taken before the build, so a source edited meanwhile causes another
  // one.
  writeFileSync(STAMP, digest)
  return OUTPUT
}

// Builds only when run as a script; an import just gets the functions.
if (process.argv[1] === import.meta.filename) console.log(await buildWebApp())
