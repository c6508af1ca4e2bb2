import { colorTokens } from "@/design/tokens"

const { lilac, mandarin } = colorTokens.accent

/** Each kind of feed on the calendar and in its legend. */
export const COLOR_CONFIG = {
  BREASTFEED: lilac.primary,
  BABY_BOTTLE: mandarin.primary,
  BABY_BOTTLE_BREAST_MILK: lilac.secondary,
}
