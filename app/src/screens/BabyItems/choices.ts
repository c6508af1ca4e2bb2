import {
  type ItemSuggestion,
  SELECTED_ITEM_TYPES,
  type SelectedItemType,
} from "@/api/content/itemSuggestions"
import { toInk } from "@/design/legible"
import { colorTokens } from "@/design/tokens"

const { accent, content } = colorTokens

/** What each choice is praised for, on a ground for white letters; the curator says it in French everywhere. */
export const ITEM_SLIDER_TYPE: Record<SelectedItemType, { title: string; color: string }> = {
  proSuggestion: { title: "Mon choix n°1", color: toInk(accent.lilac.primary) },
  greenSuggestion: { title: "Le + écolo", color: toInk(accent.sea.primary) },
  economicSuggestion: { title: "Le + économique", color: toInk(content.secondary) },
  practicalSuggestion: { title: "Le + pratique", color: toInk(accent.mandarin.primary) },
}

/** The choices that have all that their card and their page show. */
export const getChoices = (item: ItemSuggestion, current?: SelectedItemType) =>
  SELECTED_ITEM_TYPES.flatMap(type => {
    const title = item[`${type}ShortTitle`]
    const picture = item[`${type}Image`]?.url
    const isWhole =
      item[type] && item[`${type}Title`] && title && picture && item[`${type}ImageCover`]?.url
    return type !== current && isWhole ? [{ type, title, picture }] : []
  })
