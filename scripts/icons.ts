/**
 * Writes the drawings of the Material Symbols that the app names to design/Icon/symbols.ts.
 * Run it after using a new icon; `--prune` also drops those that no source names any more.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs"
import { dirname, join } from "node:path"
import { fileURLToPath } from "node:url"

const APP = join(import.meta.dirname, "../app/src")
const OUTPUT = join(APP, "design/Icon/symbols.ts")
const SET = join(
  dirname(fileURLToPath(import.meta.resolve("@material-symbols/svg-400/package.json"))),
  "rounded",
)

const fileOf = (name: string) => join(SET, `${name.replace(/_fill$/, "-fill")}.svg`)
const literalsOf = (text: string) =>
  [...text.matchAll(/"([a-z][a-z0-9_]*)"/g)].map(([, name]) => name)

/** Plain English words only count after a property that takes an icon. */
const ICON_PROPERTY = /\b(?:name|icon|iconName|\w+Icon)\??\s*[:=]/g

const namesIn = (source: string) => [
  ...literalsOf(source).filter(name => name.includes("_")),
  ...[...source.matchAll(ICON_PROPERTY)].flatMap(({ index }) =>
    literalsOf(source.slice(index, index + 120)),
  ),
]

const drawingOf = (name: string) =>
  [...readFileSync(fileOf(name), "utf8").matchAll(/ d="([^"]+)"/g)].map(([, path]) => path).join("")

const options = process.argv.slice(2)
const isPruning = options.includes("--prune")
const known =
  existsSync(OUTPUT) && !isPruning
    ? [...readFileSync(OUTPUT, "utf8").matchAll(/^ {2}"?(\w+)"?:/gm)].map(([, name]) => name)
    : []
const used = readdirSync(APP, { recursive: true, encoding: "utf8" })
  .filter(file => /\.tsx?$/.test(file) && !/\.test\.|symbols\.ts$/.test(file))
  .flatMap(file => namesIn(readFileSync(join(APP, file), "utf8")))

const names = [...new Set([...known, ...used, ...options])]
  .filter(name => /^\w+$/.test(name) && existsSync(fileOf(name)))
  .sort()

writeFileSync(
  OUTPUT,
  [
    "// Written by scripts/icons.ts: use an icon's name anywhere, then run `npm run icons`.",
    "// biome-ignore format: one drawing a line",
    "export const symbols = {",
    ...names.map(name => `  ${name}: "${drawingOf(name)}",`),
    "}",
    "",
  ].join("\n"),
)
console.log(`${names.length} icons`)
