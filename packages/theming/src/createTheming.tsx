import { createContext, type PropsWithChildren, useContext, useMemo } from "react"
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from "react-native"
import { type EdgeInsets, useSafeAreaInsets } from "react-native-safe-area-context"

/** Groups of tokens, such as colours and text styles. */
type ThemeGroups = Record<string, object>
/** A theme whose groups only hold what differs from the default. */
export type PartialTheme<Theme> = { [Group in keyof Theme]?: Partial<Theme[Group]> }

type Sheet = Record<string, ViewStyle | TextStyle | ImageStyle>
/** Styles that are added to those of the same names. */
export type StyleOverrides<Styles> = { [Name in keyof Styles]?: StyleProp<TextStyle> }

export interface Dimensions {
  width: number
  height: number
}

export type ThemeProviderProps<Theme> = PropsWithChildren<{
  theme?: PartialTheme<Theme>
  /** Used instead of the window's size. */
  forcedDimensions?: Dimensions
}>

const mergeTheme = <Theme extends ThemeGroups>(defaults: Theme, theme: PartialTheme<Theme>) => {
  const groups = { ...defaults, ...theme }
  const merged = Object.keys(groups).map(name => [name, { ...defaults[name], ...theme[name] }])
  return Object.fromEntries(merged) as Theme
}

/**
 * Makes a theme with its own hook, provider and styles:
 *
 *   const [useTheme, ThemeProvider, createStyles] = createTheming(defaultTheme)
 *   const useStyles = createStyles(({ colors }) => ({ page: { backgroundColor: colors.page } }))
 */
export const createTheming = <Theme extends ThemeGroups>(defaultTheme: Theme) => {
  const Context = createContext<{ theme: Theme; forcedDimensions?: Dimensions }>({
    theme: defaultTheme,
  })

  // biome-ignore lint/correctness/noComponentHookFactories: made once, for a whole package
  const useTheme = () => useContext(Context).theme

  // biome-ignore lint/correctness/noComponentHookFactories: made once, for a whole package
  const ThemeProvider = ({ theme, forcedDimensions, children }: ThemeProviderProps<Theme>) => {
    const value = useMemo(
      () => ({ theme: theme ? mergeTheme(defaultTheme, theme) : defaultTheme, forcedDimensions }),
      [theme, forcedDimensions],
    )
    return <Context value={value}>{children}</Context>
  }

  /**
   * Creates a hook that returns styles. They can depend on the theme, the window, the safe area and
   * a value of the component.
   */
  const createStyles =
    <Styles extends Sheet, Value = undefined>(
      getSheet: (theme: Theme, dimensions: Dimensions, insets: EdgeInsets, value: Value) => Styles,
    ) =>
    (
      overrides?: StyleOverrides<Styles>,
      ...[value]: undefined extends Value ? [value?: Value] : [value: Value]
    ): Styles => {
      const { theme, forcedDimensions } = useContext(Context)
      const windowDimensions = useWindowDimensions()
      const { width, height } = forcedDimensions ?? windowDimensions
      const insets = useSafeAreaInsets()
      return useMemo(() => {
        const sheet = getSheet(theme, { width, height }, insets, value as Value)
        if (!overrides) return sheet
        const entries = Object.entries(sheet).map(([name, style]) => [
          name,
          StyleSheet.flatten([style, overrides[name]]),
        ])
        return Object.fromEntries(entries)
      }, [theme, width, height, insets, overrides, value])
    }

  return [useTheme, ThemeProvider, createStyles] as const
}
