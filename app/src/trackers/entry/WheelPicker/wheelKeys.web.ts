/*
 * Connects the keyboard and mouse wheel to a wheel picker in the browser: keys move by whole rows,
 * while scrolling turns it by fractions. The returned function removes both listeners.
 */
import type { listenToKeysAndWheel as Listen } from "./wheelKeys"

const ROWS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -5,
  PageDown: 5,
  Home: -Infinity,
  End: Infinity,
}

/** One notch of a mouse wheel is one row. */
const POINTS_PER_ROW = 100
/**
 * Three lines make a row, as do 100 pixels.
 */
const POINTS_PER_LINE = 100 / 3

export const listenToKeysAndWheel: typeof Listen = (view, { moveBy, turnBy }) => {
  if (!(view instanceof HTMLElement)) return undefined
  const handleKey = (event: KeyboardEvent) => {
    const rows = ROWS[event.key]
    // Other keys, such as Tab, keep their usual effect.
    if (!rows) return
    event.preventDefault()
    moveBy(rows)
  }
  const handleWheel = (event: WheelEvent) => {
    // With Ctrl held, the mouse wheel zooms the page.
    if (event.ctrlKey || !event.deltaY) return
    event.preventDefault()
    const isInLines = event.deltaMode === WheelEvent.DOM_DELTA_LINE
    turnBy((event.deltaY * (isInLines ? POINTS_PER_LINE : 1)) / POINTS_PER_ROW)
  }
  view.addEventListener("keydown", handleKey)
  // React's own listeners can't stop the page from scrolling.
  view.addEventListener("wheel", handleWheel, { passive: false })
  return () => {
    view.removeEventListener("keydown", handleKey)
    view.removeEventListener("wheel", handleWheel)
  }
}
