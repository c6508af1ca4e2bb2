/*
 * Reads the demo content from disk once and builds from it a library for each language asked for.
 * `readCollections` gathers the raw sources from JSON files, Markdown folders, pictures,
 * recordings and programme cards; `buildLibrary` repeats, translates and indexes them. References
 * between entries stay `Reference` objects until somebody calls `Library.entry`, so the order in
 * which collections are built doesn't matter to them. Sources and libraries are kept in module
 * variables, so callers share the same entry objects and must not change them.
 */
import { readdirSync, readFileSync } from "node:fs"
import { basename, extname, join } from "node:path"
import { readProgrammeCards } from "../therapies/programmeCards.ts"
import { parseMarkdown } from "./markdownEntry.ts"
import { RECORDINGS } from "./music.ts"
import { inLanguage, type Translated } from "./translations.ts"

export const LANGUAGES = [
  "en",
  "fr",
  "es",
  "pt",
  "it",
  "de",
  "nl",
  "da",
  "pl",
  "sv",
  "no",
  "fi",
  "cs",
  "hu",
  "ro",
] as const
export type Language = (typeof LANGUAGES)[number]

/** A reference to another entry, by collection and key: "@category/sleep". */
export class Reference {
  constructor(
    readonly collection: string,
    readonly key: string,
  ) {}
}

export type Value =
  string | number | boolean | null | undefined | Reference | Value[] | { [field: string]: Value }

export interface Entry {
  id: number
  [field: string]: Value
}

export interface Library {
  collection: (name: string) => Entry[] | undefined
  entry: (reference: Reference) => Entry
}

type Source = Record<string, unknown>

const CONTENT_FOLDER = join(import.meta.dirname, "../demo/content")
const PICTURE_FORMATS: Record<string, string> = { ".webp": "image/webp", ".svg": "image/svg+xml" }
/** Lists with items of several collections, each named in `relationTo`. */
const MIXED_LISTS = ["recommendations", "content"]
/** The date of entries that have none. */
const EDITION = "2026-10-01T08:00:00.000Z"

export const pictureFolder = join(CONTENT_FOLDER, "pictures")

/** The language for a locale such as "fr-CA"; if there is none, that of the next locale. */
export const languageOf = (...locales: (string | undefined)[]): Language => {
  for (const locale of locales) {
    // Just the part before the hyphen counts: "fr-CA" gives "fr". An undefined or unknown locale
    // passes on to the next, and English is the last resort.
    const language = LANGUAGES.find(known => known === locale?.split("-")[0])
    if (language) return language
  }
  return "en"
}

const readCollections = () => {
  const collections = new Map<string, Source[]>()
  for (const file of readdirSync(CONTENT_FOLDER, { withFileTypes: true })) {
    const path = join(CONTENT_FOLDER, file.name)
    if (file.name.endsWith(".json"))
      collections.set(basename(file.name, ".json"), JSON.parse(readFileSync(path, "utf8")))
    else if (file.isDirectory() && path !== pictureFolder)
      collections.set(file.name, readFolder(path))
  }
  // Set after the loop, so these three replace a file or folder of the same name.
  collections.set("picture", readPictures())
  collections.set("audio", RECORDINGS.map(describeRecording))
  collections.set("therapy", readProgrammeCards())
  return collections
}

/**
 * The file name without `.md` is the key, unless the file's own fields contain a `key`. The
 * entries are put in order of id, whatever the files are called.
 */
const readFolder = (folder: string): Source[] =>
  readdirSync(folder)
    .map(
      (name): Source => ({
        key: basename(name, ".md"),
        ...parseMarkdown(readFileSync(join(folder, name), "utf8")),
      }),
    )
    .sort((one, other) => Number(one.id) - Number(other.id))

/**
 * Ids come from the position among the sorted names, so adding or removing a picture shifts the
 * ids of those after it. Keys stay, as they come from the file name.
 */
const readPictures = (): Source[] =>
  readdirSync(pictureFolder)
    .filter(filename => extname(filename) in PICTURE_FORMATS)
    .sort()
    .map((filename, index) => ({
      id: index + 1,
      key: basename(filename, extname(filename)),
      filename,
      mimeType: PICTURE_FORMATS[extname(filename)],
      url: `/files/content/pictures/${filename}`,
      sizes: {},
    }))

const describeRecording = (key: string, index: number): Source => ({
  id: index + 1,
  key,
  filename: `${key}.flac`,
  mimeType: "audio/flac",
  url: `/files/content/audio/${key}.flac`,
})

const isRecord = (value: unknown): value is Source =>
  typeof value === "object" && value !== null && !Array.isArray(value)

type Say = (texts: Translated) => unknown

/** The value in one language: `say` chooses from `{"en": "Apple", "fr": "Pomme"}`. */
const translate = (value: unknown, say: Say, field = ""): Value => {
  if (Array.isArray(value)) {
    const list = value.map(element => translate(element, say))
    if (!MIXED_LISTS.includes(field)) return list
    return list.map(element =>
      element instanceof Reference ? { relationTo: element.collection, value: element } : element,
    )
  }
  if (isRecord(value)) {
    // Must precede the general branch below, which would keep all languages as fields. The chosen
    // value is translated again, as it may itself be a reference or a list.
    if ("en" in value) return translate(say(value as Translated), say, field)
    return Object.fromEntries(
      Object.entries(value).map(([name, part]) => [name, translate(part, say, name)]),
    )
  }
  if (typeof value === "string") {
    // The whole text must have this form, so an @ within a sentence stays text.
    const reference = value.match(/^@([a-z-]+)\/([\w-]+)$/)
    if (reference?.[1] && reference[2]) return new Reference(reference[1], reference[2])
    return value
  }
  return typeof value === "number" || typeof value === "boolean" ? value : null
}

/**
 * Repeats an entry in later weeks: `"repeat": {"field": "weekNumber", "every": 12, "until": 320}`.
 * It keeps its id, so that favourites and read marks stay.
 */
const repeated = (source: Source): Source[] => {
  const { repeat, ...entry } = source
  if (!isRecord(repeat)) return [source]
  const field = String(repeat.field)
  const [first, every, until] = [entry[field], repeat.every, repeat.until].map(Number)
  // NaN and 0 both fail here; with `every` at 0 the loop below would never end.
  if (!first || !every || !until) throw new Error(`Entry ${entry.id} repeats wrongly.`)
  const turns: Source[] = []
  // `until` is included: from 5, every 12, until 30 gives 5, 17 and 29.
  for (let value = first; value <= until; value += every) turns.push({ ...entry, [field]: value })
  return turns
}

const WORDS_A_MINUTE = 200

/**
 * Rounds up, so 450 words give "3 min". A value that isn't text gives undefined.
 */
const readingTime = (text: Value) =>
  typeof text === "string"
    ? `${Math.ceil(text.split(/\s+/).length / WORDS_A_MINUTE)} min`
    : undefined

/** An entry's slugs in all languages, so that links work in any of them. */
const slugsOf = (slug: unknown, others: unknown): string[] => {
  const slugs = isRecord(slug) ? Object.values(slug) : [slug]
  const known = [...slugs, ...(Array.isArray(others) ? others : [])].map(String)
  // Chat messages have slugs without capitals and apostrophes.
  return [...known, ...known.map(name => name.replaceAll("'", "").toLowerCase())]
}

const buildLibrary = (sources: Map<string, Source[]>, language: Language): Library => {
  const collections = new Map<string, Entry[]>()
  const entries = new Map<string, Entry>()
  for (const [name, list] of sources) {
    const collection: Entry[] = []
    const say = (texts: Translated) => inLanguage(texts, language, name)
    // `key` and `otherSlugs` serve lookup and links alone, so they don't become fields of the
    // entry.
    for (const { key, otherSlugs, ...fields } of list.flatMap(repeated)) {
      // The edition's date is a default, which the loop below overwrites when the source has its
      // own `updatedAt`.
      const entry: Entry = { id: Number(fields.id), updatedAt: EDITION }
      for (const [field, value] of Object.entries(fields))
        entry[field] = translate(value, say, field)
      entry.readingTime = readingTime(entry.content ?? entry.guideContent)
      if (fields.slug) entry.slugs = slugsOf(fields.slug, otherSlugs)
      collection.push(entry)
      // The turns of a repeated entry share id and key, so the last turn answers to both.
      entries.set(`${name}/${entry.id}`, entry)
      if (key) entries.set(`${name}/${key}`, entry)
    }
    collections.set(name, collection)
  }
  return {
    collection: name => collections.get(name),
    entry: ({ collection, key }) => {
      const entry = entries.get(`${collection}/${key}`)
      // A wrong reference is a mistake in the content, so it throws, whereas an unknown collection
      // name gives undefined.
      if (!entry) throw new Error(`The content names @${collection}/${key}, which does not exist.`)
      return entry
    },
  }
}

let sources: Map<string, Source[]> | undefined
const libraries = new Map<Language, Library>()

/** The demo content in one language. The files are read at the first call. */
export const openLibrary = (language: Language): Library => {
  sources ??= readCollections()
  // Building once for each language keeps entries identical between calls, on which comparisons by
  // identity rely.
  const library = libraries.get(language) ?? buildLibrary(sources, language)
  libraries.set(language, library)
  return library
}
