/** What our packages draw with: a theme of their own, styles that follow it, and what can be pressed. */
export {
  createTheming,
  type Dimensions,
  type PartialTheme,
  type StyleOverrides,
  type ThemeProviderProps,
} from "./createTheming.tsx"
export { Pressable, type PressableProps } from "./Pressable.tsx"
