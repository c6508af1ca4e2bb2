/*
 * Writes the target values straight into the style and leaves the way there to a CSS transition,
 * so it needs neither state nor effects.
 */
import type { CSSProperties } from "react"

import { EASING_TIME, type EasedViewProps } from "./easedView.types"

const style: CSSProperties = {
  display: "flex",
  flexDirection: "column",
  transition: `opacity ${EASING_TIME}ms, transform ${EASING_TIME}ms`,
}

/** Animated by the browser itself. */
export const EasedView = ({ opacity = 1, translateY = 0, scale = 1, children }: EasedViewProps) => (
  <div style={{ ...style, opacity, transform: `translateY(${translateY}px) scale(${scale})` }}>
    {children}
  </div>
)
