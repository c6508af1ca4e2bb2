import { createElement, useEffect, useState } from "react"

import { registerRootComponent } from "@/platform/rootComponent"

import type { HeadlessRoot } from "./entry"

// What the first screen is drawn from gets ready while the browser still compiles the components.
void import("./startState").then(({ prepare }) => prepare())
const loading = import("./entry")

/**
 * The app comes in scripts of its own, which the browser compiles while this one makes React ready.
 * React.lazy would hold it back for 300 ms, so that no fallback flashes by, and here there is none.
 */
const PageRoot = () => {
  const [Root, setRoot] = useState<typeof HeadlessRoot>()
  useEffect(() => {
    void loading.then(entry => setRoot(() => entry.HeadlessRoot))
  }, [])
  return Root ? createElement(Root) : null
}

export const registerRoot = () => registerRootComponent(PageRoot)
