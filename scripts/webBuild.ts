/** Builds the browser app into app/dist, unless that folder already holds the present sources. */
import { spawnSync } from "node:child_process"
import { createHash } from "node:crypto"
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"

const APP = path.resolve(import.meta.dirname, "../app")
const OUTPUT = path.join(APP, "dist")
const STAMP = path.join(OUTPUT, "sources.sha256")

const SOURCES = ["app/**/*", "packages/*/src/**/*", "package-lock.json", "scripts/webBuild.ts"]
const LEFT_OUT = [
  "**/node_modules",
  "**/*.test.*",
  "app/dist",
  "app/android",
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

/**
 * The bundler puts everything that two screens share into one file and loads it at the start. The
 * first screen needs none of it, so it waits for the first screen that is loaded on demand.
 */
const SHARED_TAG = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/

const postponeSharedCode = (html: string) =>
  html.replace(
    SHARED_TAG,
    (_, address: string) => `<script>
      (() => {
        let load, shared
        const loadShared = () =>
          (shared ??= new Promise((done, fail) => {
            const script = document.createElement("script")
            script.src = ${JSON.stringify(address)}
            script.onload = done
            script.onerror = () => {
              shared = undefined
              script.remove()
              fail(new Error("Failed to load " + script.src))
            }
            document.head.append(script)
          }))
        Object.defineProperty(window, "__loadBundleAsync", {
          get: () => load && (address => loadShared().then(() => load(address))),
          set: value => (load = value),
        })
      })()
    </script>`,
  )

export const expoEnvironment = () => ({
  ...process.env,
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  CI: "1",
})

export const exportApp = (platforms: string[], output: string, folder = APP) => {
  const flags = platforms.flatMap(platform => ["--platform", platform])
  const result = spawnSync("npx", ["expo", "export", ...flags, "--output-dir", output], {
    cwd: folder,
    env: expoEnvironment(),
    encoding: "utf8",
  })
  if (result.status !== 0) throw new Error(`${result.stdout}\n${result.stderr}`)
}

export const buildWebApp = () => {
  const digest = digestOfSources()
  if (existsSync(STAMP) && readFileSync(STAMP, "utf8") === digest) return OUTPUT
  rmSync(OUTPUT, { recursive: true, force: true })
  exportApp(["web"], OUTPUT)
  const page = path.join(OUTPUT, "index.html")
  writeFileSync(page, postponeSharedCode(readFileSync(page, "utf8")))
  writeFileSync(STAMP, digest)
  return OUTPUT
}

if (process.argv[1] === import.meta.filename) console.log(buildWebApp())
