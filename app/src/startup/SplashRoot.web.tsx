import { useEffect, useState } from "react"

import type { RootComponent } from "./RootComponent"

/**
 * A page has no launch screen to take over from: the app stands there as soon as it can. It comes in
 * scripts of its own, which the browser compiles while the entry runs. React.lazy would hold it back
 * for 300 ms, so that no fallback flashes by, and here there is none.
 */
export const SplashRoot = () => {
  const [Root, setRoot] = useState<typeof RootComponent>()
  useEffect(() => {
    import("./RootComponent").then(loaded => setRoot(() => loaded.RootComponent))
  }, [])
  return Root && <Root splashFadedOut splashAnimationDone />
}
