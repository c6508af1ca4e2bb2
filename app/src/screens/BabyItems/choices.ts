import {
  type ItemSuggestion,
  SELECTED_ITEM_TYPES,
  type SelectedItemType,
} from "@/api/content/itemSuggestions"
import { toInk } from "@/design/legible"
import { colorTokens } from "@/design/tokens"

const { accent, content } = colorTokens

/** The ground for the white letters that tell what a choice is praised for: `FAQ_PURCHASE.CHOICE`. */
export const CHOICE_COLORS: Record<SelectedItemType, string> = {
  proSuggestion: toInk(accent.lilac.primary),
  greenSuggestion: toInk(accent.sea.primary),
  economicSuggestion: toInk(content.secondary),
  practicalSuggestion: toInk(accent.mandarin.primary),
}

/** The choices with all data that their card and page need. */
export const getChoices = (item: ItemSuggestion, current?: SelectedItemType) =>
  SELECTED_ITEM_TYPES.flatMap(type => {
    const title = item[`${type}ShortTitle`]
    const picture = item[`${type}Image`]?.url
    const isWhole =
      item[type] && item[`${type}Title`] && title && picture && item[`${type}ImageCover`]?.url
    return type !== current && isWhole ? [{ type, title, picture }] : []
  })
