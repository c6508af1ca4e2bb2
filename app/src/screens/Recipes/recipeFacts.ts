/*
 * Turns a recipe into two rows of icon and text, one for its season and one for its diets.
 */
import type { TFunction } from "i18next"

import { RECIPE_SEASON, type Recipe } from "@/api/content/recipes"
import type { IconTextRow } from "@/content/lists/IconTextList"
import { capitalize, toMidSentence } from "@/domain/text"
import { defaultLocale } from "@/translations/i18n"

/**
 * A season without an entry falls back to the text for all seasons, so a new season needs a line
 * here to get its own.
 */
const SEASONS: Record<string, string | undefined> = {
  [RECIPE_SEASON.SPRING_SUMMER]: "RECIPES.SEASON.SPRING_SUMMER",
  [RECIPE_SEASON.AUTUMN_WINTER]: "RECIPES.SEASON.AUTUMN_WINTER",
}

/** The season of a recipe, and the diets it suits. */
export const getRecipeFacts = (
  { season, foodRestrictions }: Recipe,
  t: TFunction,
): IconTextRow[] => {
  // Egg free and Vegan become "Egg free, Vegan" before the casing is adapted to the locale.
  const restrictions = foodRestrictions.map(({ name }) => name).join(", ")
  return [
    { iconName: "globe", text: t(SEASONS[season] ?? "RECIPES.SEASON.ALL") },
    { iconName: "check", text: capitalize(toMidSentence(restrictions, defaultLocale())) },
  ]
}
