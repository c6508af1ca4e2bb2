import { type PropsWithChildren, useEffect, useState } from "react"

import { firstDraw } from "./firstDraw"

let hasDrawn = false
void firstDraw.then(() => {
  hasDrawn = true
})

/** Whether the first screen stands: what it doesn't need for that is drawn afterwards. */
export const useFirstDraw = () => {
  const [isDrawn, setIsDrawn] = useState(hasDrawn)
  useEffect(() => void firstDraw.then(() => setIsDrawn(true)), [])
  return isDrawn
}

/** For what stands behind the first screen or works without being seen. */
export const AfterFirstDraw = ({ children }: PropsWithChildren) => useFirstDraw() && children
