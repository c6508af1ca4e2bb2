/*
 * Lists the guides that are switched on remotely, with their texts translated, and narrows them by
 * a search text. The switches are read on each call of the hook, before anything is translated.
 */
import { useTranslation } from "react-i18next"

import { checkInString, normalizeMyString } from "@/domain/text"
import { JOURNALING_STACK } from "@/navigation/routes"
import { remoteConfig } from "@/store/slices/remoteConfig"

/**
 * The constant assertion keeps the literal types, from which GuideToolType is derived: a new entry
 * here extends that union by itself.
 */
const GUIDES = [
  {
    type: "recipe",
    screen: JOURNALING_STACK.RECIPE_SCREEN,
    remoteSwitch: "recipesEnable",
    title: "RECIPES.TITLE",
    name: "RECIPES.INFO.NAME",
  },
  {
    type: "purchase",
    screen: JOURNALING_STACK.FAQ_PURCHASE,
    remoteSwitch: "faqPurchaseEnable",
    title: "FAQ_PURCHASE.TITLE",
    name: "FAQ_PURCHASE.EXPERT_DETAILS.NAME",
  },
  {
    type: "canI",
    screen: JOURNALING_STACK.FAQ_PREGNANCY,
    remoteSwitch: "canIHaveEnable",
    title: "FAQ_PREGNANCY.TITLE",
    name: "FAQ_PREGNANCY.EXPERT.NAME",
  },
] as const

export type GuideToolType = (typeof GUIDES)[number]["type"]

/** The experts' catalogues that are offered here. With a text, only those that match it. */
export const useGuides = (query = "") => {
  const { t } = useTranslation()
  // An empty needle lets every enabled guide pass. Otherwise a match in either the translated
  // title or the translated name is enough, so results depend on the current language.
  const needle = normalizeMyString(query)
  return GUIDES.filter(({ remoteSwitch }) => remoteConfig().getValue(remoteSwitch).asBoolean())
    .map(({ type, screen, ...keys }) => ({
      type,
      screen,
      title: t(keys.title),
      name: t(keys.name),
    }))
    .filter(({ title, name }) => !needle || [title, name].some(text => checkInString(needle, text)))
}

export type GuideTool = ReturnType<typeof useGuides>[number]
