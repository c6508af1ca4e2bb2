import { useState } from "react"
import { Animated, type GestureResponderEvent, PanResponder } from "react-native"
import { clamp } from "@/domain/numbers"

const MAX_SCALE = 4
const DOUBLE_TAP_SCALE = 2.5
/** A smaller zoom snaps back to none. */
const NEARLY_ONE = 1.05
/** In points. A shorter movement is a tap. */
const DRAG_START = 6

interface Size {
  width: number
  height: number
}
type Touches = GestureResponderEvent["nativeEvent"]["touches"]

/** The middle between the fingers, and their distance. */
const measure = ([first, second = first]: Touches) => ({
  x: (first.pageX + second.pageX) / 2,
  y: (first.pageY + second.pageY) / 2,
  spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
})

/**
 * Limits a movement: small content stays in the middle, and large content leaves no gap at an edge.
 */
export const limitMove = (move: number, size: number, frame: number) => {
  const room = Math.max(0, (size - frame) / 2)
  return clamp(move, { min: -room, max: room })
}

interface Options {
  getFrame: () => Size
  getContent: () => Size
  /**
   * Called with true while the content is zoomed or touched by two fingers. Disable surrounding
   * scroll views then.
   */
  onHold: (isHeld: boolean) => void
}

/**
 * Zooms with two fingers, and moves zoomed content with one. Other gestures are left to the
 * surroundings.
 */
export const usePinchToZoom = ({ getFrame, getContent, onHold }: Options) => {
  const [zoom] = useState(() => {
    const scale = new Animated.Value(1)
    const x = new Animated.Value(0)
    const y = new Animated.Value(0)
    const current = { scale: 1, x: 0, y: 0 }
    let start = { ...current, fingers: 0, at: { x: 0, y: 0, spread: 0 } }

    const show = (next: typeof current) => {
      const frame = getFrame()
      const content = getContent()
      current.scale = clamp(next.scale, { min: 1, max: MAX_SCALE })
      current.x = limitMove(next.x, content.width * current.scale, frame.width)
      current.y = limitMove(next.y, content.height * current.scale, frame.height)
      scale.setValue(current.scale)
      x.setValue(current.x)
      y.setValue(current.y)
    }
    const begin = (touches: Touches) => {
      start = { ...current, fingers: touches.length, at: measure(touches) }
    }
    const finish = () => {
      if (current.scale < NEARLY_ONE) show({ scale: 1, x: 0, y: 0 })
      onHold(current.scale > 1)
    }

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ nativeEvent }) => nativeEvent.touches.length > 1,
      onMoveShouldSetPanResponderCapture: ({ nativeEvent }, { dx, dy }) =>
        nativeEvent.touches.length > 1 || (current.scale > 1 && Math.hypot(dx, dy) > DRAG_START),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        onHold(true)
        begin(nativeEvent.touches)
      },
      onPanResponderMove: ({ nativeEvent: { touches } }) => {
        // The number of fingers has changed, so measuring starts again.
        if (touches.length !== start.fingers) return begin(touches)
        const at = measure(touches)
        show({
          scale: start.scale * (start.at.spread ? at.spread / start.at.spread : 1),
          x: start.x + at.x - start.at.x,
          y: start.y + at.y - start.at.y,
        })
      },
      onPanResponderRelease: finish,
      onPanResponderTerminate: finish,
    })

    return {
      panHandlers,
      transform: [{ translateX: x }, { translateY: y }, { scale }],
      /** Zooms in or out by a double tap. */
      toggle: () => {
        show({ scale: current.scale > 1 ? 1 : DOUBLE_TAP_SCALE, x: 0, y: 0 })
        onHold(current.scale > 1)
      },
    }
  })
  return zoom
}
