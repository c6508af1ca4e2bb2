import { type Entry, type Library, Reference, type Value } from "./library.ts"

/**
 * The fields of an answer: `{title: true}` lists those to include, `{tracks: false}` those to leave
 * out.
 */
export interface Selection {
  [field: string]: boolean | Selection
}

export interface Presentation {
  library: Library
  /** How many levels of related entries are included; deeper ones are only ids. */
  depth: number
  /**
   * The origin by which the caller reached the services, as the addresses of files have to work on
   * a phone.
   */
  origin: string
  select?: Selection
  /** The fields of related entries, by collection. */
  populate?: Record<string, Selection>
}

const HIDDEN = ["slugs"]

/** Adds the origin to the address of a file, or to those of pictures in a text. */
export const withOrigin = (text: string, origin: string) =>
  text.startsWith("/files/") ? origin + text : text.replaceAll("](/files/", `](${origin}/files/`)

const isSelected = (field: string, selection: Selection | undefined) => {
  if (!selection || field === "id") return true
  return selection[field] ?? !Object.values(selection).some(Boolean)
}

const presentFields = (
  fields: { [field: string]: Value },
  presentation: Presentation,
  selection?: Selection,
) => {
  const answer: Record<string, unknown> = {}
  for (const [field, value] of Object.entries(fields)) {
    const choice = isSelected(field, selection)
    if (!choice || HIDDEN.includes(field)) continue
    answer[field] = presentValue(value, presentation, choice === true ? undefined : choice)
  }
  return answer
}

const presentValue = (value: Value, presentation: Presentation, selection?: Selection): unknown => {
  if (value instanceof Reference) {
    const entry = presentation.library.entry(value)
    if (presentation.depth === 0) return entry.id
    const below = { ...presentation, depth: presentation.depth - 1 }
    return presentFields(entry, below, presentation.populate?.[value.collection])
  }
  if (Array.isArray(value)) return value.map(part => presentValue(part, presentation, selection))
  if (typeof value === "object" && value !== null)
    return presentFields(value, presentation, selection)
  return typeof value === "string" ? withOrigin(value, presentation.origin) : value
}

/** Converts an entry into the answer of the content service. */
export const presentEntry = (entry: Entry, presentation: Presentation) =>
  presentFields(entry, presentation, presentation.select)
