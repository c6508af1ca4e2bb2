import { type PropsWithChildren, useEffect, useState } from "react"

import { firstDraw } from "./firstDraw"

let hasDrawn = false
void firstDraw.then(() => {
  hasDrawn = true
})

/** Mounts after the first paint what belongs to no screen. For the app's shell alone. */
export const AfterFirstDraw = ({ children }: PropsWithChildren) => {
  const [isDrawn, setIsDrawn] = useState(hasDrawn)
  useEffect(() => void firstDraw.then(() => setIsDrawn(true)), [])
  return isDrawn && children
}
