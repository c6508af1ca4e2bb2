/** Builds the browser app into app/dist, unless that folder already holds the present sources. */
import { spawnSync } from "node:child_process"
import { createHash } from "node:crypto"
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"
import { arrangeScripts } from "./arrangeScripts.ts"

const APP = path.resolve(import.meta.dirname, "../app")
const OUTPUT = path.join(APP, "dist")
const STAMP = path.join(OUTPUT, "sources.sha256")

const SOURCES = [
  "app/**/*",
  "packages/*/src/**/*",
  "package-lock.json",
  "scripts/{webBuild,arrangeScripts,pageScripts}.*",
]
const LEFT_OUT = [
  "**/node_modules",
  "**/*.test.*",
  "app/dist",
  "app/android",
  "app/trial",
  "app/ios",
  "app/.expo",
]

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

const LEAN = {
  // Removes unused modules. The second setting needs the first.
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: "1",
  EXPO_UNSTABLE_TREE_SHAKING: "1",
  // Off: with it, a module would load all its default imports as soon as it runs.
  EXPO_UNSTABLE_LIVE_BINDINGS: "0",
}

export const exportApp = (platforms: string[], output: string, folder = APP) => {
  const flags = platforms.flatMap(platform => ["--platform", platform])
  const result = spawnSync("npx", ["expo", "export", ...flags, "--output-dir", output], {
    cwd: folder,
    env: { ...expoEnvironment(), ...LEAN },
    encoding: "utf8",
  })
  if (result.status !== 0) throw new Error(`${result.stdout}\n${result.stderr}`)
}

export const buildWebApp = () => {
  const digest = digestOfSources()
  if (existsSync(STAMP) && readFileSync(STAMP, "utf8") === digest) return OUTPUT
  rmSync(OUTPUT, { recursive: true, force: true })
  exportApp(["web"], OUTPUT)
  arrangeScripts(OUTPUT)
  writeFileSync(STAMP, digest)
  return OUTPUT
}

if (process.argv[1] === import.meta.filename) console.log(buildWebApp())
