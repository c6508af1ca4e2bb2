import { type PropsWithChildren, useEffect, useState } from "react"

import { firstDraw } from "./firstDraw"

let hasDrawn = false
void firstDraw.then(() => {
  hasDrawn = true
})

/**
 * Mounts its children after the first paint. Only for parts of the app's shell that belong to no
 * screen.
 */
export const AfterFirstDraw = ({ children }: PropsWithChildren) => {
  const [isDrawn, setIsDrawn] = useState(hasDrawn)
  useEffect(() => void firstDraw.then(() => setIsDrawn(true)), [])
  return isDrawn && children
}
