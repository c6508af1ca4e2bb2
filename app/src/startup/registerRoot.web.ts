import { createElement } from "react"

import { createPageRoot } from "@/platform/page/pageRoot"

// The app comes in scripts of its own, which the browser compiles while this one makes React ready.
const preparing = import("./startState").then(({ prepare }) => prepare())
const loading = import("./entry")

/** Renders once, when all that the first screen needs is there. */
export const registerRoot = async () => {
  const root = createPageRoot()
  const [{ SplashRoot }] = await Promise.all([loading, preparing])
  root.render(createElement(SplashRoot))
}
