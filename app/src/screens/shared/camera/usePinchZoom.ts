/*
 * Turns a two-finger pinch into a zoom, measured against the zoom and finger distance at its
 * start. From zoom 0.2, fingers moving from 100 to 144 apart give 0.2 + 1.2 - 1 = 0.4.
 */
import { useState } from "react"
import { PanResponder } from "react-native"
import { getPinchDistance } from "@/design/pinch"

import { getPinchedZoom } from "./cameraRules"

/** A camera's zoom, from 0 to 1, with the touch handlers that change it. */
export const usePinchZoom = () => {
  const [zoom, setZoom] = useState(0)
  // Created once, so its handlers can't see later `zoom` states; `current` carries the value from
  // one pinch to the next.
  const [{ panHandlers }] = useState(() => {
    let current = 0
    let start = { zoom: 0, distance: 1 }
    return PanResponder.create({
      onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length === 2,
      onPanResponderGrant: ({ nativeEvent: { touches } }) => {
        start = { zoom: current, distance: getPinchDistance(touches) }
      },
      onPanResponderMove: ({ nativeEvent: { touches } }) => {
        if (touches.length !== 2) return
        current = getPinchedZoom(start.zoom, getPinchDistance(touches) / start.distance)
        setZoom(current)
      },
    })
  })
  return { zoom, panHandlers }
}
