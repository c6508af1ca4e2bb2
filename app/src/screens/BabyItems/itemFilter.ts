import {
  type ItemSuggestion,
  type ItemSuggestionByCategory,
  SELECTED_ITEM_TYPES,
} from "@/api/content/itemSuggestions"
import { checkInString, normalizeMyString } from "@/domain/text"

const getSearchedTexts = (item: ItemSuggestion) => [
  item.type,
  item.intro,
  item.name,
  ...SELECTED_ITEM_TYPES.flatMap(type => [item[`${type}Title`], item[`${type}ShortTitle`]]),
]

interface ItemFilter {
  text: string
  /** Ids of age levels; an empty list matches all. */
  ageLevels: readonly number[]
}

/**
 * Filters the items of each category, and drops empty categories. Only an item's first age level
 * counts.
 */
export const filterItems = (
  categories: readonly ItemSuggestionByCategory[],
  { text, ageLevels }: ItemFilter,
): ItemSuggestionByCategory[] => {
  const needle = normalizeMyString(text)
  const isWanted = (item: ItemSuggestion) =>
    (!ageLevels.length || ageLevels.includes(item.age_levels[0]?.id)) &&
    (!needle || getSearchedTexts(item).some(searched => checkInString(needle, searched)))
  return categories
    .map(category => ({ ...category, items: category.items.filter(isWanted) }))
    .filter(({ items }) => items.length)
}
