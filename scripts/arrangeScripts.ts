/**
 * Arranges the scripts of a browser build so that the first screen comes early.
 *
 * The bundler leaves a script that starts the app, one for each import(), and one that holds whatever
 * two of those share, which it would load at the start. Here that one is parted: what the first screen
 * needs gets a script together with the import()s that it stands behind, the rest waits for the first
 * import() that uses it (see pageScripts.js for the page's side).
 */
import { createHash } from "node:crypto"
import { readFileSync, rmSync, writeFileSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"

/** The import()s that the first screen stands behind. */
const FIRST = ["startState", "entry"]

interface Module {
  id: string
  text: string
  /** What it requires when it runs; not what it imports later. */
  uses: string[]
}

/** Every module stands as `__d(function, id, what it uses)` at the start of a line. */
const readModules = (script: string): Module[] =>
  script.split(/^(?=__d\()/m).flatMap(text => {
    const [, id, used] = text.match(/^__d\([\s\S]*\},(\d+),([[{][\s\S]*?)\);/) ?? []
    if (!id) return []
    const { paths: _, ...ids } = JSON.parse(used)
    const later = [...text.matchAll(/\(d\[(\d+)\],d\.paths/g)].map(([, at]) => at)
    const uses = Object.entries(ids).filter(([at]) => !later.includes(at))
    return [{ id, text, uses: uses.map(([, usedId]) => String(usedId)) }]
  })

/** Longer than any other module by far is the one that draws the page. */
const HUGE = 100_000

/**
 * A browser reads a function twice, when its script loads and when it first runs, but one in
 * parentheses only while the script loads. For small ones that takes longer than it saves.
 */
const readOnce = (module: Module): Module => {
  if (module.text.length < HUGE) return module
  const text = module.text.replace(/^__d\((function[\s\S]*\})(,\d+,[[{])/, "__d(($1)$2")
  return { ...module, text }
}

/** The modules that some need, themselves included, as far as they stand among `known`. */
const withNeeded = (starts: Module[], known: Map<string, Module>) => {
  const needed = new Set(starts)
  for (const { uses } of needed)
    for (const id of uses) {
      const used = known.get(id)
      if (used) needed.add(used)
    }
  return needed
}

/** `HOME:i(d[30])`, a part of a catalog as the bundler writes it. */
const CATALOG_PART = /([A-Z\d_]+):(\w\(\w\[\d+\]\))/g

/** Has each part of a catalog read when its first text is wanted: a screen needs a few of fifty. */
const readWhenWanted = (catalog: string) =>
  catalog.replace(/^.*_TRANSLATIONS=/m, line => line.replace(CATALOG_PART, "get $1(){return $2}"))

/** The scripts of the languages, by tag: the page knows which one will be asked for. */
const findCatalogs = (
  scripts: string[],
  read: (address: string) => string,
): Record<string, string> => {
  const catalogs = scripts.flatMap(address => {
    const name = read(address).match(/\.([A-Z]{2}(?:_[A-Z]{2})?)_TRANSLATIONS=/)?.[1]
    if (!name) return []
    const [language, region] = name.split("_")
    return [[[language.toLowerCase(), region].filter(Boolean).join("-"), address]]
  })
  if (!catalogs.length) throw new Error("The build has no texts")
  return Object.fromEntries(catalogs)
}

const SCRIPT_TAG = /<script src="([^"]+)" defer><\/script>/g

export const arrangeScripts = (folder: string) => {
  const read = (address: string) => readFileSync(path.join(folder, address), "utf8")
  const scripts = globSync("_expo/static/js/web/*.js", { cwd: folder }).map(file => `/${file}`)
  const find = (name: string) => {
    const address = scripts.find(script => path.basename(script).startsWith(`${name}-`))
    if (!address) throw new Error(`The build has no script ${name}`)
    return address
  }

  const runtime = find("__expo-metro-runtime")
  const shared = find("__common")
  const page = path.join(folder, "index.html")
  const html = readFileSync(page, "utf8")
  const [main] = [...html.matchAll(SCRIPT_TAG)]
    .map(([, address]) => address)
    .filter(address => address !== runtime && address !== shared)

  /** Browsers keep a script for ever, so that its name has to change with what is in it. */
  const replace = (addresses: string[], modules: Iterable<Module>) => {
    const text = [...modules].map(module => module.text).join("")
    const digest = createHash("md5").update(text).digest("hex")
    const replacement = addresses[0].replace(/[0-9a-f]{32}/, digest)
    for (const address of addresses) rmSync(path.join(folder, address))
    writeFileSync(path.join(folder, replacement), text)
    return replacement
  }

  const known = new Map(readModules(read(shared)).map(module => [module.id, module]))
  const first = FIRST.map(find)
  const needed = withNeeded(
    first.flatMap(address => readModules(read(address))),
    known,
  )
  for (const { id } of needed) known.delete(id)

  const others = scripts.filter(script => script !== shared && !first.includes(script))
  const settings = {
    first,
    firstScript: replace(first, needed),
    shared: replace([shared], known.values()),
    users: others.filter(script =>
      readModules(read(script)).some(({ uses }) => uses.some(id => known.has(id))),
    ),
    catalogs: findCatalogs(others, read),
  }

  for (const address of Object.values(settings.catalogs))
    writeFileSync(path.join(folder, address), readWhenWanted(read(address)))

  // The calls that start the app stand apart: whenever an error is made, the browser reads the whole
  // script again from which it was called.
  const [modules, ...calls] = read(main).split(/^(?=__r\()/m)
  const starter = replace([main], readModules(modules).map(readOnce))
  const loader = readFileSync(path.join(import.meta.dirname, "pageScripts.js"), "utf8")
  const head = [read(runtime), loader.replace("SETTINGS", () => JSON.stringify(settings))]
  const arranged = html
    .replace(SCRIPT_TAG, "")
    .replace("<head>", () => `<head><script src="${starter}" defer></script>`)
    .replace("</head>", () => `${head.map(text => `<script>${text}</script>`).join("")}</head>`)
    .replace("</body>", () => `<script type="module">${calls.join("")}</script></body>`)
  writeFileSync(page, arranged)
  rmSync(path.join(folder, runtime))
}
