import MiniSearch from "minisearch"
import type { SearchDocument } from "./documents.ts"

/** Words are separated by spaces, apostrophes and other signs. */
const WORD = /[\p{L}\p{N}]+/gu

const PLAIN_LETTERS: Record<string, string> = { œ: "oe", æ: "ae", ß: "ss", ł: "l", ø: "o", đ: "d" }

/** Without accents, and as people type without a keyboard for them: "oeuf" finds "Œuf". */
export const normalise = (word: string) =>
  word
    .normalize("NFD")
    .replace(/\p{M}/gu, "")
    .toLowerCase()
    .replace(/[œæßłøđ]/g, letter => PLAIN_LETTERS[letter] ?? letter)

export const wordsOf = (text: string) => (text.match(WORD) ?? []).map(normalise)

const TITLES = ["title", "name"]
const FIELDS = [...TITLES, "altNames", "content", "authorNames"]
const CONTENT_WEIGHT = 0.9
const PREFIX_WEIGHT = 0.95
const TYPO_WEIGHT = 0.7
/** Documents below this only share words such as "the" with the text. */
const LEAST_RELEVANCE = 0.25

export interface Hit {
  document: SearchDocument
  /** From 0 to 1, comparable between indexes. */
  relevance: number
  /** More precise, but only comparable within one index. */
  score: number
  /** The words of the document that the search found. */
  matches: string[]
}

/** How well the matched words fit the searched ones. Long words count more. */
const relevanceOf = (wanted: string[], match: Record<string, string[]>) => {
  let reached = 0
  let possible = 0
  for (const word of wanted) {
    const weights = Object.entries(match).map(([found, fields]) => {
      const place = fields.some(field => TITLES.includes(field)) ? 1 : CONTENT_WEIGHT
      if (found === word) return place
      if (found.startsWith(word)) return place * PREFIX_WEIGHT
      return found[0] === word[0] && word.length >= 5 ? place * TYPO_WEIGHT : 0
    })
    reached += word.length * Math.max(0, ...weights)
    possible += word.length
  }
  return Math.round((100 * reached) / possible) / 100
}

export class SearchIndex {
  private readonly engine = new MiniSearch<SearchDocument>({
    fields: FIELDS,
    tokenize: text => text.match(WORD) ?? [],
    processTerm: normalise,
    extractField: (document, field) => {
      const value = document[field]
      return field === "id" ? document.id : [value ?? ""].flat().join(" ")
    },
    searchOptions: {
      boost: { title: 3, name: 3, altNames: 2 },
      // Only the last word may be incomplete.
      prefix: (_, index, terms) => index === terms.length - 1,
      // Two swapped letters count as two errors.
      fuzzy: term => (term.length >= 7 ? 2 : term.length >= 5 ? 1 : false),
    },
  })
  private readonly byId: Map<number, SearchDocument>

  constructor(documents: SearchDocument[]) {
    this.byId = new Map(documents.map(document => [document.id, document]))
    this.engine.addAll(documents)
  }

  /** Finds documents with all words, or else with some. Without words, finds all. */
  search(text: string, fields: string[] = FIELDS): Hit[] {
    const words = wordsOf(text)
    if (words.length === 0)
      return [...this.byId.values()].map(document => ({
        document,
        relevance: 1,
        score: 0,
        matches: [],
      }))
    const known = fields.filter(field => FIELDS.includes(field))
    const find = (combineWith: "AND" | "OR") =>
      this.engine.search(text, { combineWith, fields: known })
    const complete = find("AND")
    return (complete.length > 0 ? complete : find("OR")).flatMap(({ id, match, score }) => {
      const document = this.byId.get(id)
      const relevance = relevanceOf(words, match)
      if (!document || relevance < LEAST_RELEVANCE) return []
      return { document, relevance, score, matches: Object.keys(match) }
    })
  }
}

/** Puts every found word of a text between two tags. */
export const highlight = (
  text: string,
  wanted: string[],
  matches: string[],
  [before, after]: [string, string],
) =>
  text.replace(WORD, word => {
    const plain = normalise(word)
    if (!matches.includes(plain)) return word
    const beginning = wanted.find(part => plain.startsWith(part))
    const end = beginning && plain.length === word.length ? beginning.length : word.length
    return `${before}${word.slice(0, end)}${after}${word.slice(end)}`
  })
