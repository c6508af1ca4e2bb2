import { FormMobileProvider as Provider } from "@qel/questionnaire"
import type { PropsWithChildren } from "react"

import { formComponents } from "./formComponents"
import { formTheme } from "./formTheme"

/** Draws questionnaires in the app's own design. */
export const FormMobileProvider = ({ children }: PropsWithChildren) => (
  <Provider theme={formTheme} components={formComponents}>
    {children}
  </Provider>
)
