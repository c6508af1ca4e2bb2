import { ComponentsProvider, type ComponentsProviderProps } from "./components.tsx"
import { ThemeProvider, type ThemeProviderProps } from "./theme.tsx"

/** Gives questionnaires inside it a look of their own. */
export const FormMobileProvider = ({
  components,
  ...themeProps
}: ThemeProviderProps & ComponentsProviderProps) => (
  <ThemeProvider {...themeProps}>
    <ComponentsProvider components={components}>{themeProps.children}</ComponentsProvider>
  </ThemeProvider>
)
