import { ComponentsProvider, type ComponentsProviderProps } from "./components.tsx"
import { ThemeProvider, type ThemeProviderProps } from "./theme.tsx"

/** Sets the theme of the questionnaires inside it. */
export const FormMobileProvider = ({
  components,
  ...themeProps
}: ThemeProviderProps & ComponentsProviderProps) => (
  <ThemeProvider {...themeProps}>
    <ComponentsProvider components={components}>{themeProps.children}</ComponentsProvider>
  </ThemeProvider>
)
