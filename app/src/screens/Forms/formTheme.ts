/*
 * Hands the app's design tokens to the questionnaire library as a partial theme, so that
 * questionnaires share the app's fonts and its secondary content colour.
 */
import type { PartialTheme } from "@qel/questionnaire"

import { toInk } from "@/design/legible"
import { colorTokens, fontTokens } from "@/design/tokens"

const { h1, h2, bodyXl, bodyXlBold, bodyMd, bodyMdBold, bodySm, bodySmBold } = fontTokens
/**
 * Spread after h1 and h2 so that this family wins, while their other properties stay.
 */
const heading = { fontFamily: bodyMdBold.fontFamily }

/** Each weight of our fonts is a font family. */
export const formTheme: PartialTheme = {
  content: { secondary: toInk(colorTokens.content.secondary) },
  fonts: {
    h1: { ...h1, ...heading },
    h2: { ...h2, ...heading },
    xl: bodyXl,
    xlBold: bodyXlBold,
    md: bodyMd,
    mdBold: bodyMdBold,
    sm: bodySm,
    smMedium: bodySmBold,
  },
}
