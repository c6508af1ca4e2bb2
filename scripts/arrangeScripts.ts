/**
 * Arranges the scripts of a browser build so that the first screen comes early.
 *
 * The bundler leaves a script that starts the app, one for each import(), and one that holds whatever
 * two of those share, which it would load at the start. Here that one is parted: what the first screen
 * needs gets a script together with the import()s that it stands behind, the rest waits for the first
 * import() that uses it (see pageScripts.js for the page's side).
 *
 * All of this reads what the bundler writes. Whatever looks different from what is expected here ends
 * the build: a module that is left out would only be missed by the user who opens its screen.
 */
import { createHash } from "node:crypto"
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"

/** The import()s that lead to the first screen. */
export const FIRST = ["startState", "entry"]

const LANGUAGES = path.resolve(import.meta.dirname, "../app/src/translations")

const fail = (message: string): never => {
  throw new Error(`${message}. Has the bundler changed? See scripts/arrangeScripts.ts`)
}

/** Like `String.replace`, but throws if there is nothing to replace. */
const substitute = (
  text: string,
  place: string | RegExp,
  replacement: (...found: string[]) => string,
) => {
  const replaced = text.replace(place, replacement)
  return replaced === text
    ? fail(`Nothing in "${text.slice(0, 60)}..." matches ${place}`)
    : replaced
}

interface Module {
  id: string
  text: string
  /** The modules that it requires when it runs; not those that it imports later. */
  uses: string[]
}

const MODULE = /^__d\([\s\S]*\},(\d+),([[{][\s\S]*?)\);\s*$/

const readModule = (text: string): Module => {
  const [, id, used] = text.match(MODULE) ?? fail(`No module: "${text.slice(0, 60)}..."`)
  const { paths = {}, ...ids }: Record<string, number> & { paths?: object } = JSON.parse(used)
  const later = [...text.matchAll(/\(d\[(\d+)\],d\.paths/g)].map(([, at]) => at)
  const imported = later.map(at => String(ids[at]))
  const missed = Object.keys(paths).find(importedId => !imported.includes(importedId))
  if (missed) fail(`Module ${id} imports ${missed} in an unknown way`)
  const uses = Object.entries(ids).filter(([at]) => !later.includes(at))
  return { id, text, uses: uses.map(([, usedId]) => String(usedId)) }
}

/** Reads the modules, each of which starts a line: `__d(function, id, what it uses)`. */
const readModules = (script: string): Module[] => script.split(/^(?=__d\()/m).map(readModule)

/** In characters. Only the renderer is that long. */
const HUGE = 100_000

/**
 * Puts a module's function in parentheses, so that browsers compile it with the script instead of
 * once more when it runs. Not worth it for small ones.
 */
const readOnce = (module: Module): Module => {
  if (module.text.length < HUGE) return module
  const text = substitute(
    module.text,
    /^__d\((function[\s\S]*\})(,\d+,[[{])/,
    (_, factory, rest) => `__d((${factory})${rest}`,
  )
  return { ...module, text }
}

/** These modules and all that they need, as far as they are in `known`. */
const withNeeded = (starts: Module[], known: Map<string, Module>) => {
  const needed = new Set(starts)
  for (const { uses } of needed)
    for (const id of uses) {
      const used = known.get(id)
      if (used) needed.add(used)
    }
  return needed
}

/** The scripts of the languages, by tag, which the page loads ahead. */
const findCatalogs = (scripts: string[]) => {
  const folders = readdirSync(LANGUAGES, { withFileTypes: true }).filter(file => file.isDirectory())
  const found = folders.map(({ name }) => {
    const script = scripts.find(
      file => path.basename(file).replace(/-[0-9a-f]{32}\.js$/, "") === name,
    )
    return [name, script ?? fail(`The build has no texts for ${name}`)]
  })
  return Object.fromEntries(found)
}

const SCRIPT_TAG = /<script src="([^"]+)" defer><\/script>/g

export const arrangeScripts = (folder: string) => {
  const read = (address: string) => readFileSync(path.join(folder, address), "utf8")
  const scripts = globSync("_expo/static/js/web/*.js", { cwd: folder }).map(file => `/${file}`)
  const find = (name: string) =>
    scripts.find(script => path.basename(script).startsWith(`${name}-`)) ??
    fail(`The build has no script ${name}`)

  const runtime = find("__expo-metro-runtime")
  const shared = find("__common")
  const page = path.join(folder, "index.html")
  const html = readFileSync(page, "utf8")
  const [main, ...unknown] = [...html.matchAll(SCRIPT_TAG)]
    .map(([, address]) => address)
    .filter(address => address !== runtime && address !== shared)
  if (!main || unknown.length) fail(`The page starts with ${[main, ...unknown]}, not one script`)

  /** Writes a script under a new name, as browsers cache scripts for good. */
  const replace = (addresses: string[], modules: Iterable<Module>) => {
    const text = [...modules].map(module => module.text).join("")
    const digest = createHash("md5").update(text).digest("hex")
    const replacement = addresses[0].replace(/[0-9a-f]{32}/, digest)
    if (!replacement.includes(digest)) fail(`${addresses[0]} isn't named after its content`)
    for (const address of addresses) rmSync(path.join(folder, address))
    writeFileSync(path.join(folder, replacement), text)
    return replacement
  }

  // The calls that start the app get a script of their own: for each error, the browser reads the
  // whole script again from which the app was started.
  const [startingText, ...calls] = read(main).split(/^(?=__r\()/m)
  if (!calls.length) fail(`${main} starts nothing`)
  const starting = readModules(startingText)

  const known = new Map(readModules(read(shared)).map(module => [module.id, module]))
  const first = FIRST.map(find)
  const needed = withNeeded(
    first.flatMap(address => readModules(read(address))),
    known,
  )
  for (const { id } of needed) known.delete(id)

  const others = scripts.filter(script => ![runtime, shared, main, ...first].includes(script))
  const atStart = new Set([...starting, ...needed].map(({ id }) => id))
  const users = others.filter(script => {
    const modules = readModules(read(script))
    const own = new Set(modules.map(({ id }) => id))
    const foreign = modules
      .flatMap(({ uses }) => uses)
      .filter(id => !own.has(id) && !atStart.has(id))
    const lost = foreign.find(id => !known.has(id))
    if (lost) fail(`${script} uses module ${lost}, which no script brings along`)
    return foreign.length > 0
  })
  const catalogs: Record<string, string> = findCatalogs(others)
  const late = Object.keys(catalogs).find(tag => users.includes(catalogs[tag]))
  if (late)
    fail(`The first screen would wait for all screens, as the texts for ${late} use modules`)
  const settings = {
    first,
    firstScript: replace(first, needed),
    shared: replace([shared], known.values()),
    users,
    catalogs,
  }

  const starter = replace([main], starting.map(readOnce))
  const loader = readFileSync(path.join(import.meta.dirname, "pageScripts.js"), "utf8")
  const head = [read(runtime), substitute(loader, "SETTINGS", () => JSON.stringify(settings))]
  const parts: [string | RegExp, string][] = [
    [SCRIPT_TAG, ""],
    ["<head>", `<head><script src="${starter}" defer></script>`],
    ["</head>", `${head.map(text => `<script>${text}</script>`).join("")}</head>`],
    ["</body>", `<script type="module">${calls.join("")}</script></body>`],
  ]
  writeFileSync(
    page,
    parts.reduce((text, [place, part]) => substitute(text, place, () => part), html),
  )
  rmSync(path.join(folder, runtime))
}
