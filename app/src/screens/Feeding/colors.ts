import { colorTokens } from "@/design/tokens"

const { lilac, mandarin } = colorTokens.accent

/** Each kind of feed on the calendar and in its legend. */
export const COLOR_CONFIG = {
  BREASTFEED: lilac.primary,
  BABY_BOTTLE: mandarin.secondary,
  BABY_BOTTLE_BREAST_MILK: lilac.secondary,
}

/** The bars and lines of the weekly statistics. */
export const CHART_COLORS = {
  breastfeeds: lilac.secondary,
  formulaBottles: mandarin.tertiary,
  breastMilkBottles: lilac.tertiary,
  bottleVolume: mandarin.secondary,
}
