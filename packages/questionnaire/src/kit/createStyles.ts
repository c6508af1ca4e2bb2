import { useMemo } from "react"
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from "react-native"
import { type EdgeInsets, useSafeAreaInsets } from "react-native-safe-area-context"
import { type Dimensions, type Theme, useThemeValue } from "./theme.tsx"

type Sheet = Record<string, ViewStyle | TextStyle>
/** Laid over the entries of the same names. */
export type StyleOverrides<Styles> = { [Name in keyof Styles]?: StyleProp<TextStyle> }

/** Styles that follow the theme, the window and the phone's edges: a hook that gives the sheet. */
export const createStyles =
  <Styles extends Sheet>(
    getSheet: (theme: Theme, dimensions: Dimensions, insets: EdgeInsets) => Styles,
  ) =>
  (overrides?: StyleOverrides<Styles>): Styles => {
    const { theme, forcedDimensions } = useThemeValue()
    const windowDimensions = useWindowDimensions()
    const { width, height } = forcedDimensions ?? windowDimensions
    const insets = useSafeAreaInsets()
    return useMemo(() => {
      const sheet = getSheet(theme, { width, height }, insets)
      if (!overrides) return sheet
      const entries = Object.entries(sheet).map(([name, style]) => [
        name,
        StyleSheet.flatten([style, overrides[name]]),
      ])
      return Object.fromEntries(entries)
    }, [theme, width, height, insets, overrides])
  }
