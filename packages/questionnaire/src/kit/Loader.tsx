/*
 * Spins in the theme's primary content colour unless the props set a color.
 */
import { ActivityIndicator } from "react-native"
import type { LoaderProps } from "./components.tsx"
import { useTheme } from "./theme.tsx"

export const Loader = (props: LoaderProps) => (
  <ActivityIndicator color={useTheme().content.primary} {...props} />
)
