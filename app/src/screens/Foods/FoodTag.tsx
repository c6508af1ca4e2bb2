/*
 * Turns a fact about a food or a tasting into a coloured label, with the look taken from a table
 * and the text from the type.
 */
import { useTranslation } from "react-i18next"

import { FOOD_SEASON, type FoodSeason } from "@/api/foods"
import { Tag, type TagProps } from "@/design/Tag"

/**
 * The union ties each extra value to its type, so fromMonth can't be left out where the label
 * counts with it.
 */
type FoodTagProps =
  | { type: "introduced" | "allergic" | "allergen" }
  | { type: "fromMonth"; fromMonth: number }
  | { type: "season"; season?: FoodSeason }

const SEASONS: Record<string, string> = {
  [FOOD_SEASON.WINTER]: "COMMON.SEASON.WINTER",
  [FOOD_SEASON.SPRING]: "COMMON.SEASON.SPRING",
  [FOOD_SEASON.SUMMER]: "COMMON.SEASON.SUMMER",
  [FOOD_SEASON.AUTUMN]: "COMMON.SEASON.AUTUMN",
}

const LOOKS: Record<FoodTagProps["type"], Pick<TagProps, "accent" | "leftComponent">> = {
  fromMonth: { accent: "mandarin" },
  season: { accent: "sea" },
  introduced: { accent: "sea", leftComponent: { type: "icon", name: "check_circle_fill" } },
  allergic: { accent: "danger" },
  allergen: { accent: "lilac" },
}

export const FoodTag = (props: FoodTagProps) => {
  const { t } = useTranslation()
  const getLabel = () => {
    if (props.type === "fromMonth")
      return t("FOOD_DIVERSIFICATION.TAGS.FROM_MONTH", { count: props.fromMonth })
    // A missing season, or one without an entry in SEASONS, gets the all-season label.
    if (props.type === "season")
      return t(SEASONS[props.season ?? ""] ?? "FOOD_DIVERSIFICATION.DETAIL.ALL_SEASON")
    // The remaining types name their own text: allergic reads TAGS.ALLERGIC.
    return t(`FOOD_DIVERSIFICATION.TAGS.${props.type.toUpperCase()}`)
  }
  return <Tag {...LOOKS[props.type]} alignSelf="flex-start" label={getLabel()} />
}
