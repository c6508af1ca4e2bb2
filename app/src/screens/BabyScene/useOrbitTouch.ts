/*
 * Translates gestures into `turn` and `zoom` of the current orbit and calls `onMove` after each.
 * The responder is created once, so it reads the orbit and the callback through refs to get the
 * latest ones. `last` keeps the previous sample, as the orbit expects steps and the responder
 * reports totals.
 */
import { type RefObject, useEffect, useRef, useState } from "react"
import { PanResponder, type View } from "react-native"
import { getPinchDistance } from "@/design/pinch"

import { DEVICE_CONSTANTS } from "@/design/tokens"
import { listenToWheel } from "@/trackers/charts/wheel"

import type { Orbit } from "./orbit"

/** Turns the scene with one finger, and zooms with two or the mouse wheel. */
export const useOrbitTouch = (orbit: RefObject<Orbit | undefined>, onMove: () => void) => {
  const view = useRef<View>(null)
  const latest = useRef(onMove)
  latest.current = onMove

  const [{ panHandlers, zoom }] = useState(() => {
    let last = { x: 0, y: 0, distance: 0 }
    const zoom = (scale: number) => {
      orbit.current?.zoom(scale)
      latest.current()
    }
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        // `dx` and `dy` begin at zero with each gesture. An old sample would make the scene jump.
        last = { x: 0, y: 0, distance: 0 }
      },
      onPanResponderMove: ({ nativeEvent: { touches } }, { dx, dy }) => {
        const distance = touches.length > 1 ? getPinchDistance(touches) : 0
        // Fingers moving from 100 to 120 apart zoom by 1.2.
        if (distance && last.distance) zoom(distance / last.distance)
        // Ignored when a finger is put down or lifted, which moves the middle between them.
        else if (!distance && !last.distance) {
          // Both directions are divided by the width, so equal distances give equal steps.
          const width = DEVICE_CONSTANTS.WINDOW_WIDTH
          orbit.current?.turn((dx - last.x) / width, (dy - last.y) / width)
          latest.current()
        }
        last = { x: dx, y: dy, distance }
      },
      onPanResponderTerminationRequest: () => false,
    })
    return { panHandlers, zoom }
  })

  useEffect(() => listenToWheel(view.current, ({ scale }) => scale !== 1 && zoom(scale)), [zoom])
  return { ref: view, ...panHandlers }
}
