/** Themes, styles that follow them, and a pressable, for our other packages. */
export {
  createTheming,
  type Dimensions,
  type PartialTheme,
  type StyleOverrides,
  type ThemeProviderProps,
} from "./createTheming.tsx"
export { Pressable, type PressableProps } from "./Pressable.tsx"
