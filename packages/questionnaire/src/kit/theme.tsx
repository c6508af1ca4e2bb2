/*
 * Sets the questionnaire's default look and binds the shared theming to it. The hook, the provider
 * and the style factory come from one createTheming call, so the files that import them from here
 * work with the same theme and its types.
 */
import {
  createTheming,
  type PartialTheme as PartialOf,
  type ThemeProviderProps as ProviderPropsOf,
} from "@qel/theming"
import type { TextStyle } from "react-native"

/**
 * The theme's type is taken from this object, so a key added here can be used in the style sheets
 * at once. The cast lets a font carry any TextStyle property and not just the size and weight
 * listed.
 */
export const defaultTheme = {
  content: { primary: "#073735", primaryInverse: "#FFFFFF", secondary: "#839B9A" },
  surface: {
    primary: "#FFFFFF",
    primaryInverse: "#073735",
    background: "#F9F4EF",
    subtle: "#07373512",
    subtleInverse: "#FFFFFF33",
  },
  accent: { primary: "#AB8BE0", secondary: "#DDCAFC", tertiary: "#F1EAFE" },
  fonts: {
    h1: { fontSize: 28, fontWeight: "bold" },
    h2: { fontSize: 22, fontWeight: "bold" },
    xl: { fontSize: 22 },
    xlBold: { fontSize: 22, fontWeight: "bold" },
    md: { fontSize: 14 },
    mdBold: { fontSize: 14, fontWeight: "bold" },
    sm: { fontSize: 12 },
    smMedium: { fontSize: 12, fontWeight: "500" },
  } as Record<FontName, TextStyle>,
  borderRadius: { none: 0, xs: 2, sm: 4, md: 8, lg: 12, xl: 16, round: 9999 },
  spacing: { xxs: 4, xs: 6, sm: 8, mds: 12, md: 16, lg: 24, xl: 32, xxl: 40 },
}

type FontName = "h1" | "h2" | "xl" | "xlBold" | "md" | "mdBold" | "sm" | "smMedium"
type Theme = typeof defaultTheme
export type PartialTheme = PartialOf<Theme>
export type ThemeProviderProps = ProviderPropsOf<Theme>

export const [useTheme, ThemeProvider, createStyles] = createTheming(defaultTheme)
