/*
 * Turns the entries of the content library into documents that can be searched, filtered and
 * sorted. A table names the collection behind each index and the extra fields to read from it. For
 * each entry, searchDocuments lays the presented entry, the common fields and those extra fields
 * over one another, and later ones win. References between entries are followed on the way, so a
 * document holds plain values such as the names of its authors.
 */
import {
  type Entry,
  type Language,
  type Library,
  openLibrary,
  Reference,
  type Value,
} from "../content/library.ts"
import { presentEntry } from "../content/present.ts"

export interface SearchDocument {
  id: number
  [field: string]: unknown
}

type Fields = { [field: string]: Value }

/** Reads a field, also of a referenced entry: `at("cover", "url")` is the address of the cover. */
const reader =
  (library: Library, entry: Entry) =>
  (...path: string[]): Value => {
    // Walks one step of the path at a time. References and lists use up no step: for ("authors",
    // "name") each reference in the list is replaced by its entry, and the name is then read from
    // each, which gives a list of names. They come before the check for the end of the path, so a
    // reference at the end is resolved too.
    const follow = (value: Value, [name, ...rest]: string[]): Value => {
      if (value instanceof Reference)
        return follow(library.entry(value), name ? [name, ...rest] : [])
      if (Array.isArray(value)) return value.map(part => follow(part, name ? [name, ...rest] : []))
      if (name === undefined) return value
      // A path through a missing field gives undefined instead of throwing.
      if (typeof value !== "object" || value === null) return undefined
      return follow(value[name], rest)
    }
    return follow(entry, path)
  }

type Read = ReturnType<typeof reader>

const authors = (read: Read): Fields => ({
  authorNames: read("authors", "name"),
  authorImages: read("authors", "image", "url"),
})

/**
 * The collection behind each index, and the fields that its documents have besides the common ones.
 */
const INDEXES: Record<string, { collection: string; fields: (read: Read) => Fields }> = {
  "daily-tips": {
    collection: "daily-tip",
    fields: read => ({ dailyTipTypeLabel: read("label") }),
  },
  "ferti-tips": {
    collection: "ferti-tip",
    fields: read => ({ thumbnail: read("thumbnail", "url"), ...authors(read) }),
  },
  foods: {
    collection: "food",
    // Keeps the nesting of the categories, because filters name these fields by paths such as
    // foodCategory.id. The two helpers only prepend the steps that lead there.
    fields: read => {
      const category = (...path: string[]) => read("foodCategory", ...path)
      const metaCategory = (...path: string[]) => category("foodMetaCategory", ...path)
      return {
        image: read("image", "url"),
        foodCategory: {
          id: category("id"),
          name: category("name"),
          order: category("order"),
          foodMetaCategory: {
            id: metaCategory("id"),
            order: metaCategory("order"),
            image: metaCategory("image", "url"),
          },
        },
      }
    },
  },
  guides: {
    collection: "guide",
    fields: read => ({ cover: read("cover", "url"), ...authors(read) }),
  },
  masterclasses: {
    collection: "masterclass",
    fields: read => ({
      expertImageThumbnailUrl: read("masterclass_expert", "photo", "url"),
      content: read("summary"),
    }),
  },
  "item-suggestions": {
    collection: "item-suggestion",
    fields: read => ({
      title: read("name"),
      cover: read("cover", "url"),
      content: read("intro"),
      categoryIds: read("categories", "id"),
    }),
  },
  "partner-videos": {
    collection: "partner-video",
    fields: read => ({ cover: read("cover", "url"), content: read("scenes") }),
  },
  posts: {
    collection: "post",
    fields: read => ({ coverThumbnailUrl: read("cover", "url"), ...authors(read) }),
  },
  "pregnancy-questions": {
    collection: "pregnancy-question",
    // A question has a single category. It is wrapped in a list and replaces the common
    // categoryIds.
    fields: read => ({ categoryIds: [read("category", "id")] }),
  },
  programs: {
    collection: "program",
    fields: read => ({ cover: read("cover", "url"), content: read("summary") }),
  },
  recipes: {
    collection: "recipe",
    fields: read => ({
      cover: read("cover", "url"),
      photo: read("photo", "url"),
      foodRestrictions: read("foodRestrictions", "name"),
      content: read("ingredients"),
    }),
  },
  "weekly-tips": {
    collection: "weekly-tip",
    fields: read => ({
      type: read("weeklyTipType", "label"),
      weeklyTipIllustrationThumbnailUrl: read("weeklyTipType", "illustration", "url"),
    }),
  },
}

/**
 * Looks at own keys only, so that a name every object inherits, such as "constructor", doesn't
 * pass for an index.
 */
export const isIndex = (name: string) => Object.hasOwn(INDEXES, name)

/**
 * A random number that is always the same for a text, so that lists keep their order from page to
 * page.
 */
const lot = (text: string) => {
  let hash = 2_166_136_261
  // Math.imul keeps the low 32 bits exactly, where a plain product could be rounded. The shift by
  // 0 makes the result unsigned, so the remainder lies between 0 and 999,999.
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16_777_619) >>> 0
  return hash % 1_000_000
}

/**
 * Makes a list of anything: 3 becomes [3], [1, null, 2] becomes [1, 2], and a missing value
 * becomes an empty list.
 */
const listed = (value: Value) => [value].flat().filter(part => part !== undefined && part !== null)

export const searchDocuments = (index: string, language: Language): SearchDocument[] => {
  const definition = INDEXES[index]
  if (!definition) return []
  const library = openLibrary(language)
  const entries = library.collection(definition.collection) ?? []
  // Keeps the first entry for each id. With the ids 4, 9, 4, the last one finds itself at place 0
  // instead of 2 and is dropped.
  return entries
    .filter(({ id }, place) => entries.findIndex(entry => entry.id === id) === place)
    .map(entry => {
      const read = reader(library, entry)
      const levels = listed(read("age_levels", "id"))
      // The order of the spreads decides: common fields replace those of the presented entry, the
      // index's own fields replace both, and the id comes last so that nothing can change it. The
      // two lots use different texts, so one order doesn't follow from the other.
      return {
        access: "free",
        excludeFromSelected: false,
        // Paths of files, which get their origin when they are answered.
        ...presentEntry(entry, { library, depth: 2, origin: "" }),
        categoryIds: listed(read("categories", "id")),
        ageLevelIds: levels,
        searchParentAgeLevelIds: levels,
        subAgeMonth: listed(read("months")),
        randomOrder: lot(`${index}/${entry.id}`),
        recentViews: lot(`views/${index}/${entry.id}`) % 5000,
        ...definition.fields(read),
        id: entry.id,
        entryId: entry.id,
      }
    })
}
