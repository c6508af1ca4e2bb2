import { type PropsWithChildren, useEffect, useState } from "react"

import { firstDraw } from "./firstDraw"

/** For what stands behind the first screen or works without being seen: the screen comes first. */
export const AfterFirstDraw = ({ children }: PropsWithChildren) => {
  const [isDrawn, setIsDrawn] = useState(false)
  useEffect(() => void firstDraw.then(() => setIsDrawn(true)), [])
  return isDrawn && children
}
