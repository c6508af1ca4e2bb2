import { createContext, type PropsWithChildren, useContext, useMemo } from "react"
import type { TextStyle } from "react-native"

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
export type Theme = typeof defaultTheme
/** Each group holds what differs from the default. */
export type PartialTheme = { [Group in keyof Theme]?: Partial<Theme[Group]> }

export interface Dimensions {
  width: number
  height: number
}

interface ThemeValue {
  theme: Theme
  /** In place of the window's own size. */
  forcedDimensions?: Dimensions
}

const mergeTheme = (theme: PartialTheme): Theme => ({
  content: { ...defaultTheme.content, ...theme.content },
  surface: { ...defaultTheme.surface, ...theme.surface },
  accent: { ...defaultTheme.accent, ...theme.accent },
  fonts: { ...defaultTheme.fonts, ...theme.fonts },
  borderRadius: { ...defaultTheme.borderRadius, ...theme.borderRadius },
  spacing: { ...defaultTheme.spacing, ...theme.spacing },
})

const ThemeContext = createContext<ThemeValue>({ theme: defaultTheme })

export const useThemeValue = () => useContext(ThemeContext)
export const useTheme = () => useThemeValue().theme

export type ThemeProviderProps = PropsWithChildren<{
  theme?: PartialTheme
  forcedDimensions?: Dimensions
}>

export const ThemeProvider = ({ theme, forcedDimensions, children }: ThemeProviderProps) => {
  const value = useMemo(
    () => ({ theme: theme ? mergeTheme(theme) : defaultTheme, forcedDimensions }),
    [theme, forcedDimensions],
  )
  return <ThemeContext value={value}>{children}</ThemeContext>
}
