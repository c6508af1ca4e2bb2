import { createElement } from "react"

import { createPageRoot } from "@/platform/page/pageRoot"

// Loads the app's own scripts while this one starts React.
const preparing = import("./startState").then(({ prepare }) => prepare())
const loading = import("./entry")

/** Renders once everything that the first screen needs is loaded. */
export const registerRoot = async () => {
  const root = createPageRoot()
  const [{ SplashRoot }] = await Promise.all([loading, preparing])
  root.render(createElement(SplashRoot))
}
