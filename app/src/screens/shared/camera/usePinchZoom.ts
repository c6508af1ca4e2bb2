import { useState } from "react"
import { type NativeTouchEvent, PanResponder } from "react-native"

import { getPinchedZoom } from "./cameraRules"

const distanceBetween = ([first, second]: readonly NativeTouchEvent[]) =>
  Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY)

/** A camera's zoom, from 0 to 1, and the handlers of the view on which it is pinched. */
export const usePinchZoom = () => {
  const [zoom, setZoom] = useState(0)
  const [{ panHandlers }] = useState(() => {
    let current = 0
    let start = { zoom: 0, distance: 1 }
    return PanResponder.create({
      onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length === 2,
      onPanResponderGrant: ({ nativeEvent: { touches } }) => {
        start = { zoom: current, distance: distanceBetween(touches) }
      },
      onPanResponderMove: ({ nativeEvent: { touches } }) => {
        if (touches.length !== 2) return
        current = getPinchedZoom(start.zoom, distanceBetween(touches) / start.distance)
        setZoom(current)
      },
    })
  })
  return { zoom, panHandlers }
}
