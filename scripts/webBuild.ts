/** Builds the browser app into app/dist, unless that folder already holds the present sources. */
import { spawnSync } from "node:child_process"
import { createHash } from "node:crypto"
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"

const APP = path.resolve(import.meta.dirname, "../app")
const OUTPUT = path.join(APP, "dist")
const STAMP = path.join(OUTPUT, "sources.sha256")

const SOURCES = [
  "app/**/*",
  "packages/*/src/**/*",
  "package-lock.json",
  "scripts/{webBuild.ts,sharedScript.js}",
]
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

/** Every module stands in its script as `__d(function, id, what it uses)`, at the start of a line. */
const splitModules = (script: string) => script.split(/^(?=__d\()/m)

const readModules = (file: string) => {
  const modules = splitModules(readFileSync(file, "utf8"))
    .map(text => text.match(/^__d\([\s\S]*\},(\d+),([[{][\s\S]*?)\);/))
    .filter(match => match !== null)
  return {
    ids: modules.map(([, id]) => id),
    uses: modules.flatMap(([, , used]) => used.match(/\d+/g) ?? []),
  }
}

const SHARED_TAG = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/

/**
 * The bundler puts everything that two screens share into one file and loads it at the start. The
 * first screen needs none of it, so it waits for the first script that does.
 */
const postponeSharedCode = (folder: string) => {
  const page = path.join(folder, "index.html")
  const html = readFileSync(page, "utf8")
  const shared = html.match(SHARED_TAG)?.[1]
  if (!shared) return
  const { ids } = readModules(path.join(folder, shared))
  const users = globSync("_expo/static/js/web/*.js", { cwd: folder })
    .filter(file => readModules(path.join(folder, file)).uses.some(id => ids.includes(id)))
    .map(file => `/${file}`)
  const loader = readFileSync(path.join(import.meta.dirname, "sharedScript.js"), "utf8")
    .replace("SHARED", JSON.stringify(shared))
    .replace("USERS", JSON.stringify(users))
  writeFileSync(
    page,
    html.replace(SHARED_TAG, () => `<script>${loader}</script>`),
  )
}

const ENTRY_TAG = /<script src="([^"]*\/index-[^"]*)" defer><\/script>/
const ENTRY_PARTS = 4

/**
 * Browsers compile scripts while they load, each on a thread of its own, but put off most functions
 * until their first call, on the thread that draws. Nearly all of the entry is called at the start:
 * it goes in equal parts that ask to be compiled whole.
 */
const compileEntryEarly = (folder: string) => {
  const page = path.join(folder, "index.html")
  const html = readFileSync(page, "utf8")
  const entry = html.match(ENTRY_TAG)?.[1]
  if (!entry) throw new Error("The page has no entry script")
  const script = readFileSync(path.join(folder, entry), "utf8")
  const parts = [""]
  for (const line of splitModules(script)) {
    if (parts.at(-1)!.length > script.length / ENTRY_PARTS) parts.push("")
    parts[parts.length - 1] += line
  }
  const tags = parts.map((part, at) => {
    const address = entry.replace(".js", `.${at}.js`)
    writeFileSync(path.join(folder, address), `//# allFunctionsCalledOnLoad\n${part}`)
    return `<script src="${address}" defer></script>`
  })
  rmSync(path.join(folder, entry))
  writeFileSync(
    page,
    html.replace(ENTRY_TAG, () => tags.join("")),
  )
}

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

export const arrangeScripts = (folder: string) => {
  postponeSharedCode(folder)
  compileEntryEarly(folder)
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
