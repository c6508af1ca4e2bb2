import { readdirSync, readFileSync } from "node:fs"
import { join, relative } from "node:path"
import { fileURLToPath } from "node:url"

/*
 * Checks the texts: every English text that the app asks for in every language, with the same
 * placeholders, and every key that the app asks for in the catalogs; then what the local services
 * say in the user's language. One line per finding.
 */
const root = fileURLToPath(new URL("..", import.meta.url))
const source = join(root, "app/src")
const translations = join(source, "translations")

type Node = string | { [name: string]: Node }
type Texts = Map<string, string>

const findings: string[] = []

const collect = (node: Node, path: string, texts: Texts) => {
  if (typeof node === "string") texts.set(path, node)
  else for (const name in node) collect(node[name], `${path}.${name}`, texts)
}

const readTexts = (tag: string) => {
  const texts: Texts = new Map()
  for (const file of readdirSync(join(translations, tag))) {
    if (!file.endsWith(".json")) continue
    collect(
      JSON.parse(readFileSync(join(translations, tag, file), "utf8")),
      file.slice(0, -5),
      texts,
    )
  }
  return texts
}

const placeholders = (text: string) =>
  [...new Set(Array.from(text.matchAll(/\{\{\s*([^,{}\s]+)/g), mark => mark[1]))].sort().join(", ")

const tags = readdirSync(translations, { withFileTypes: true }).flatMap(entry =>
  entry.isDirectory() ? entry.name : [],
)
const catalogs = new Map(tags.map(tag => [tag, readTexts(tag)]))
const english = catalogs.get("en") ?? new Map<string, string>()
/** A variant such as en-US only holds what differs from its language. */
const languages = tags.filter(tag => !tags.includes(tag.replace(/-.*/, "")) || !tag.includes("-"))

for (const [tag, texts] of catalogs) {
  for (const [key, text] of texts) {
    const expected = english.get(key)
    if (!text) findings.push(`${tag}: ${key} is empty`)
    else if (expected !== undefined && placeholders(text) !== placeholders(expected)) {
      findings.push(
        `${tag}: ${key} has {{${placeholders(text)}}}, English has {{${placeholders(expected)}}}`,
      )
    }
  }
}

// All paths that the app can ask for: texts, nodes, and texts without their plural or context
// suffix.
const known = new Set<string>()
for (const key of english.keys()) {
  known.add(key.replace(/_(?:[a-z]\w*|\d+)$/, ""))
  for (let end = key.length; end > 0; end = key.lastIndexOf(".", end - 1))
    known.add(key.slice(0, end))
}
const keys = [...english.keys()]
const namespaces = new Set(keys.map(key => key.split(".")[0]))
const isKnown = (key: string, isBeginning: boolean) =>
  isBeginning ? keys.some(one => one.startsWith(key)) : known.has(key)

for (const [tag, texts] of catalogs) {
  for (const [key, text] of texts) {
    for (const [, nested] of text.matchAll(/\$t\(\s*([^,()\s]+)/g)) {
      if (!isKnown(nested, false))
        findings.push(`${tag}: ${key} nests ${nested}, which has no text`)
    }
  }
}

// Literals passed to t() or i18nKey, and all others that look like "NAMESPACE.KEY".
const ASKED =
  /(?:\b(?:t|deprecatedT)\(\s*|\bi18nKey=\{?\s*)(["'`])([^"'`\n]+)\1|(["'`])([A-Z][A-Z0-9_]*\.[A-Z0-9][\w.@/]*(?:\$\{[^\n]*?)?)\3/g
const PREFIX = /\bkeyPrefix\b["']?\s*[:=]\s*(?:["']([^"'\n]+)["']|`([^`]+)`|([\w.]+)(?=\s*[,}]))/g
const NAMED_UNION = /\btype (\w+) =((?:\s*\|?\s*"[^"\n]+")+)/g
const DECLARED = /\b(\w+)\??: (\w+|"[^"\n]+"(?:\s*\|\s*"[^"\n]+")*)/g

const sources = new Map(
  readdirSync(source, { withFileTypes: true, recursive: true })
    .map(entry => join(entry.parentPath, entry.name))
    .filter(file => /(?<!\.test)\.tsx?$/.test(file) && !file.startsWith(translations))
    .map(file => [file, readFileSync(file, "utf8")]),
)

const unions = new Map(
  [...sources.values()].flatMap(code =>
    Array.from(code.matchAll(NAMED_UNION), ([, name, union]): [string, string] => [name, union]),
  ),
)

const interfaces = new Map(
  [...sources.values()].flatMap(code =>
    Array.from(
      code.matchAll(/\binterface (\w+)[^{]*\{(.*?)\n\}/gs),
      ([, name, members]): [string, string] => [name, members],
    ),
  ),
)

/** The declared type of a variable, or of a member as in `tracker.texts`. */
const getType = (expression: string, code: string): string => {
  const [owner, member] = expression.split(".")
  const type = [...code.matchAll(DECLARED)].find(([, name]) => name === owner)?.[2] ?? ""
  return member ? getType(member, interfaces.get(type) ?? "") : type
}

/** The values of `flag ? "A" : "B"`, or of a variable whose type is a union of texts. */
const getValues = (expression: string, code: string) => {
  const choice = expression.match(/^[^?]+\? ("[^"]+" : "[^"]+")$/)?.[1]
  const type = getType(expression, code)
  const union = choice ?? unions.get(type) ?? type
  return Array.from(union.matchAll(/"([^"]+)"/g), text => text[1])
}

/** The possible prefixes of a template; empty if they can't be found out. */
const getPrefixes = (template: string, code: string) =>
  template
    .split(/\$\{([^}]*)\}/)
    .map((part, at) => (at % 2 ? getValues(part, code) : [part]))
    .reduce((beginnings, parts) => beginnings.flatMap(text => parts.map(part => text + part)), [""])

/** The keys that the app asks for: whole ones, nodes, and the beginnings of templates. */
const askedKeys = new Set<string>()
const askedBeginnings = new Set<string>()

const checkFile = (file: string, code: string) => {
  const report = (index: number, problem: string) => {
    const line = code.slice(0, index).split("\n").length
    findings.push(`${relative(root, file)}:${line} ${problem}`)
  }

  // A key has to exist with each of these prefixes.
  const prefixes = [[""]]
  for (const { index, 0: found, 1: text, 2: template, 3: variable } of code.matchAll(PREFIX)) {
    const possible = getPrefixes(text ?? template ?? `\${${variable}}`, code)
    if (possible.length) prefixes.push(possible.map(prefix => `${prefix}.`))
    else report(index, `has a prefix that can't be checked: ${found}`)
  }

  for (const match of code.matchAll(ASKED)) {
    const asked = match[2] ?? match[4]
    const isDirect = match[2] !== undefined
    if (!isDirect && !namespaces.has(asked.split(".")[0])) continue
    const end = asked.indexOf("${")
    const key = end < 0 ? asked : asked.slice(0, end)
    const groups = prefixes.filter(group => group.every(prefix => isKnown(prefix + key, end >= 0)))
    for (const prefix of groups.flat())
      if (prefix + key) (end < 0 ? askedKeys : askedBeginnings).add(prefix + key)
    if (key && !groups.length) report(match.index, `asks for ${asked}, which has no text`)
  }
}

for (const [file, code] of sources) checkFile(file, code)

const isAskedFor = (key: string) => {
  const plain = key.replace(/_(?:[a-z]\w*|\d+)$/, "")
  for (let end = plain.length; end > 0; end = plain.lastIndexOf(".", end - 1))
    if (askedKeys.has(plain.slice(0, end))) return true
  return [...askedBeginnings].some(beginning => key.startsWith(beginning))
}

for (const key of [...english.keys()].filter(isAskedFor)) {
  for (const tag of languages) {
    if (!catalogs.get(tag)?.has(key)) findings.push(`${tag}: ${key} has no text`)
  }
}

// The other languages' texts of the local services, by collection, each under its English one.
const demo = join(root, "server/src/demo")
const readJson = (...path: string[]) => JSON.parse(readFileSync(join(demo, ...path), "utf8"))

const getEnglishTexts = (value: unknown, field = ""): string[] => {
  if (typeof value !== "object" || value === null || /^(slugs?|tags)$/.test(field)) return []
  if ("en" in value) return [value.en].flat().filter(text => typeof text === "string")
  return Object.entries(value).flatMap(([name, part]) => getEnglishTexts(part, name))
}

for (const file of readdirSync(join(demo, "languages"))) {
  const {
    consultation: _,
    ...collections
  }: Record<string, Record<string, string>> = readJson("languages", file)
  for (const [name, texts] of Object.entries(collections)) {
    const source =
      name === "forms"
        ? readdirSync(join(demo, name)).map(form => readJson(name, form))
        : readJson("content", `${name}.json`)
    const asked = new Set(getEnglishTexts(source))
    for (const text of asked)
      if (!texts[text]) findings.push(`${file}: ${name} lacks "${text}"`)
      else if (
        placeholders(texts[text]).replace(/^her, /, "") !== placeholders(text).replace(/^her, /, "")
      )
        findings.push(`${file}: ${name} has other placeholders in "${texts[text]}"`)
    for (const text of Object.keys(texts))
      if (!asked.has(text)) findings.push(`${file}: ${name} no longer asks for "${text}"`)
  }
}

for (const finding of findings) console.log(finding)
console.log(
  findings.length
    ? `${findings.length} findings`
    : `Texts are complete: ${keys.length} in ${languages.join(", ")}`,
)
process.exitCode = findings.length ? 1 : 0
