/*
 * Keeps the visible x range of a chart and changes it by dragging, pinching or turning the wheel.
 * The range itself lives in the state of `useDisplayedDomain`; `useZoom` reads it from the chart
 * context and only proposes new ones through `onChange`. A gesture stores the range at its start
 * and computes each move from that, while a turn of the wheel builds on the range displayed at
 * that moment. The returned ref and handlers belong on the same view.
 */
import { useEffect, useRef, useState } from "react"
import { PanResponder, type View } from "react-native"
import { isHorizontalDrag } from "@/design/horizontalDrag"
import { getPinchDistance, getPinchMiddle } from "@/design/pinch"
import type { Range } from "@/domain/numbers"
import type { SkiaChartContext } from "./chartContext"
import { project } from "./geometry"
import { listenToWheel } from "./wheel"
import { pannedRange, zoomedRange } from "./zoomRange"

/** The visible part of the full range. */
export const useDisplayedDomain = (xDomain: Range) => {
  const [full, setFull] = useState(xDomain)
  const [displayed, setDisplayed] = useState(xDomain)
  // Compares the ends, as a new array with the same numbers must not reset the zoom. Setting state
  // while rendering makes React render again at once, before the old range is shown with new data.
  if (full[0] !== xDomain[0] || full[1] !== xDomain[1]) {
    setFull(xDomain)
    setDisplayed(xDomain)
  }
  return [displayed, setDisplayed] as const
}

/**
 * The state at the start of a gesture. All movements are computed from it, so that errors don't add
 * up.
 */
type Start = { range: Range; pinch?: { distance: number; focus: number } }

/** Zooms with two fingers or the mouse wheel, moves with one finger, and reports taps. */
export const useZoom = (
  { xDomain, xDisplayedDomain, plot }: SkiaChartContext,
  onChange: (range: Range) => void,
) => {
  const viewRef = useRef<View>(null)
  const latest = useRef({ xDomain, xDisplayedDomain, plot, onChange })
  // The handlers below are created once, so they have to read current values from this ref. Values
  // they closed over would stay those of the first render.
  latest.current = { xDomain, xDisplayedDomain, plot, onChange }

  // State with an initializer keeps one responder and one `start` for the life of the component; a
  // new responder in the middle of a gesture would lose both.
  const [{ panHandlers, turnWheel }] = useState(() => {
    let start: Start = { range: xDomain }

    const focusAt = (x: number) =>
      project(x, [latest.current.plot.left, latest.current.plot.right], [0, 1])

    const pan = (range: Range, distance: number) => {
      const { plot, xDomain, onChange } = latest.current
      // The width of one point on the x scale: with a range of 2 on a plot of 100 points, a drag
      // of 50 moves it by 1.
      const perPoint = (range[1] - range[0]) / (plot.right - plot.left)
      onChange(pannedRange(range, distance * perPoint, xDomain))
    }

    const zoom = (range: Range, scale: number, focus: number) => {
      const zoomed = zoomedRange(range, scale, focus, latest.current.xDomain)
      // Without a result the range stays as it is.
      if (zoomed) latest.current.onChange(zoomed)
    }

    const { panHandlers } = PanResponder.create({
      // Asks in the capture phase, so before the views inside. Vertical drags with one finger are
      // left to the surroundings.
      onMoveShouldSetPanResponderCapture: ({ nativeEvent }, gesture) =>
        nativeEvent.touches.length > 1 || isHorizontalDrag(gesture),
      onPanResponderGrant: ({ nativeEvent: { touches } }) => {
        start = {
          range: latest.current.xDisplayedDomain,
          pinch:
            touches.length > 1
              ? { distance: getPinchDistance(touches), focus: focusAt(getPinchMiddle(touches)) }
              : undefined,
        }
      },
      onPanResponderMove: ({ nativeEvent: { touches } }, { dx }) => {
        // What the gesture is gets decided at its start. A pinch that loses a finger holds its
        // range, as there is no distance left to measure.
        const { range, pinch } = start
        // Negative, because the data follows the finger: a drag to the right shows what lies
        // further left.
        if (!pinch) pan(range, -dx)
        else if (touches.length > 1) {
          zoom(range, getPinchDistance(touches) / pinch.distance, pinch.focus)
        }
      },
      onPanResponderTerminationRequest: () => false,
    })

    const turnWheel: Parameters<typeof listenToWheel>[1] = ({ x, scale, distance }) => {
      const { xDisplayedDomain } = latest.current
      if (distance) pan(xDisplayedDomain, distance)
      else zoom(xDisplayedDomain, scale, focusAt(x))
    }
    return { panHandlers, turnWheel }
  })

  // `turnWheel` never changes, so this listens once after mounting and stops when the component
  // goes away. The view has to be there by then.
  useEffect(() => listenToWheel(viewRef.current, turnWheel), [turnWheel])

  return { viewRef, panHandlers }
}
