/**
 * Writes the drawings of the Material Symbols that the app names to design/Icon/: those of the first
 * screens to symbols.ts, the others to lateSymbols.ts. Run it after using a new icon; `--prune` also
 * drops those that no source names any more.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs"
import { basename, dirname, join, relative } from "node:path"
import { fileURLToPath } from "node:url"
import { APP, importsOf, isOwnFile, resolveImport, SOURCE } from "./appImports.ts"
import { FIRST } from "./arrangeScripts.ts"

const FOLDER = join(SOURCE, "design/Icon")
const FIRST_SYMBOLS = join(FOLDER, "symbols.ts")
const LATE_SYMBOLS = join(FOLDER, "lateSymbols.ts")
const SET = join(
  dirname(fileURLToPath(import.meta.resolve("@material-symbols/svg-400/package.json"))),
  "rounded",
)

const fileOf = (name: string) => join(SET, `${name.replace(/_fill$/, "-fill")}.svg`)
const literalsOf = (text: string) =>
  [...text.matchAll(/"([a-z][a-z0-9_]*)"/g)].map(([, name]) => name)

/** Plain English words only count after a property that takes an icon. */
const ICON_PROPERTY = /\b(?:name|icon|iconName|\w+Icon)\??\s*[:=]/g

const namesIn = (file: string) => {
  const source = readFileSync(file, "utf8")
  return [
    ...literalsOf(source).filter(name => name.includes("_")),
    ...[...source.matchAll(ICON_PROPERTY)].flatMap(({ index }) =>
      literalsOf(source.slice(index, index + 120)),
    ),
  ]
}

/** The app's files that are loaded before its first screen in a browser. */
const findFirstFiles = () => {
  const files = new Set([join(APP, "index.ts")])
  for (const file of files)
    for (const { target, kind } of file.endsWith(".json") ? [] : importsOf(file)) {
      const isAtStart = kind === "static" || (kind === "lazy" && FIRST.includes(basename(target)))
      const found = isAtStart && isOwnFile(target) && resolveImport(file, target, true)
      if (found) files.add(found)
    }
  return [...files].filter(file => dirname(file) !== FOLDER)
}

const drawingOf = (name: string) =>
  [...readFileSync(fileOf(name), "utf8").matchAll(/ d="([^"]+)"/g)].map(([, path]) => path).join("")

const knownIn = (file: string) =>
  existsSync(file)
    ? [...readFileSync(file, "utf8").matchAll(/^ {2}"?(\w+)"?:/gm)].map(([, name]) => name)
    : []

const write = (constant: string, names: string[]) =>
  [
    "// Written by scripts/icons.ts: use an icon's name anywhere, then run `npm run icons`.",
    "// biome-ignore format: one drawing a line",
    `export const ${constant} = {`,
    ...names.map(name => `  ${name}: "${drawingOf(name)}",`),
    "}",
    "",
  ].join("\n")

/** The text of each file of symbols, by its path. */
export const drawSymbols = (options: string[] = []) => {
  const known = options.includes("--prune") ? [] : [FIRST_SYMBOLS, LATE_SYMBOLS].flatMap(knownIn)
  const used = readdirSync(SOURCE, { recursive: true, encoding: "utf8" })
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.|[sS]ymbols\.ts$/.test(file))
    .flatMap(file => namesIn(join(SOURCE, file)))
  const names = [...new Set([...known, ...used, ...options])]
    .filter(name => /^\w+$/.test(name) && existsSync(fileOf(name)))
    .sort()

  const firstFiles = findFirstFiles()
  const tooEarly = firstFiles.find(file => readFileSync(file, "utf8").includes('"custom:'))
  if (tooEarly)
    throw new Error(`${relative(SOURCE, tooEarly)}: our own icons come after the first screens`)
  const first = new Set(firstFiles.flatMap(namesIn))
  return {
    [FIRST_SYMBOLS]: write(
      "symbols",
      names.filter(name => first.has(name)),
    ),
    [LATE_SYMBOLS]: write(
      "lateSymbols",
      names.filter(name => !first.has(name)),
    ),
  }
}

if (process.argv[1] === import.meta.filename)
  for (const [file, text] of Object.entries(drawSymbols(process.argv.slice(2)))) {
    writeFileSync(file, text)
    console.log(`${relative(SOURCE, file)}: ${knownIn(file).length} icons`)
  }
