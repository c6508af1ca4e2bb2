import type { AgeLevel, ContentCategory } from "@/api/content/contentFormatters"
import type { Persona } from "@/api/content/personas"
import { checkInString, normalizeMyString } from "@/domain/text"

/** Shown to families without children or a pregnancy. */
const FIRST_CATEGORIES = [14, 4, 7, 1]
const FIRST_COUNT = 4

interface Item {
  id: number
  name?: string
}

const mark = <Filter extends Item>(filters: readonly Filter[], selected: boolean) =>
  filters.map(filter => ({ ...filter, selected }))

/** Puts these filters first and marks them. */
const putFirst = <Filter extends Item>(
  filters: readonly Filter[],
  ids: readonly number[],
  fallback: readonly Filter[],
) => {
  const wanted = [...new Set(ids)].flatMap(id => filters.find(filter => filter.id === id) ?? [])
  const first = wanted.length ? wanted : fallback
  return [
    ...mark(first, true),
    ...mark(
      filters.filter(filter => !first.includes(filter)),
      false,
    ),
  ]
}

interface Library {
  ageLevels: readonly AgeLevel[] | null
  categories: readonly ContentCategory[] | null
}

/** The family's ages and themes first, then the others, which are shown on request. */
export const selectFilters = (personas: readonly Persona[], library: Library) => {
  const ageLevels = library.ageLevels ?? []
  const categories = library.categories ?? []
  return {
    ageLevels: putFirst(
      ageLevels,
      personas.map(({ id }) => id),
      ageLevels.slice(0, FIRST_COUNT),
    ),
    categories: putFirst(
      categories,
      personas.flatMap(persona => persona.categories?.map(({ id }) => id) ?? []),
      categories.filter(({ id }) => FIRST_CATEGORIES.includes(id)),
    ),
  }
}

/** The categories whose name contains the text; without a text all, with the first few marked. */
export const filterCategories = <Filter extends Item>(
  query: string,
  filters?: readonly Filter[] | null,
): (Filter & { selected?: boolean })[] => {
  if (!filters) return []
  if (!query) return filters.map((filter, place) => ({ ...filter, selected: place < FIRST_COUNT }))
  const needle = normalizeMyString(query)
  return filters.filter(({ name }) => checkInString(needle, name))
}
