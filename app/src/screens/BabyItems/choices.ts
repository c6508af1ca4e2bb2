import {
  type ItemSuggestion,
  SELECTED_ITEM_TYPES,
  type SelectedItemType,
} from "@/api/content/itemSuggestions"
import { toInk } from "@/design/legible"
import { colorTokens } from "@/design/tokens"

const { accent, content } = colorTokens

/**
 * The label of each choice, with a colour on which white can be read. The curator's labels are in
 * French in all languages.
 */
export const ITEM_SLIDER_TYPE: Record<SelectedItemType, { title: string; color: string }> = {
  proSuggestion: { title: "Mon choix n°1", color: toInk(accent.lilac.primary) },
  greenSuggestion: { title: "Le + écolo", color: toInk(accent.sea.primary) },
  economicSuggestion: { title: "Le + économique", color: toInk(content.secondary) },
  practicalSuggestion: { title: "Le + pratique", color: toInk(accent.mandarin.primary) },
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
