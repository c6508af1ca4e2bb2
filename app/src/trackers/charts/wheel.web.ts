import type { listenToWheel as ListenToWheel } from "./wheel"

/**
 * Zooms with Ctrl and the wheel, or with a pinch on a touchpad. The wheel alone scrolls the page.
 */
export const listenToWheel: typeof ListenToWheel = (view, onTurn) => {
  if (!(view instanceof HTMLElement)) return undefined
  const handleWheel = (event: WheelEvent) => {
    const isZoom = event.ctrlKey || event.metaKey
    if (!isZoom && Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return
    event.preventDefault()
    onTurn({
      x: event.clientX - view.getBoundingClientRect().left,
      scale: isZoom ? Math.exp(-event.deltaY / 200) : 1,
      distance: isZoom ? 0 : event.deltaX,
    })
  }
  // React's own listeners can't stop the page from scrolling or zooming.
  view.addEventListener("wheel", handleWheel, { passive: false })
  return () => view.removeEventListener("wheel", handleWheel)
}
