import { useState } from "react"
import { Animated, type GestureResponderEvent, PanResponder } from "react-native"
import { clamp } from "@/domain/numbers"

const MAX_SCALE = 4
const DOUBLE_TAP_SCALE = 2.5
/** A picture that is hardly larger than before was meant to be as before. */
const NEARLY_ONE = 1.05
/** In points; less is a tap. */
const DRAG_START = 6

interface Size {
  width: number
  height: number
}
type Touches = GestureResponderEvent["nativeEvent"]["touches"]

/** The place between the fingers, and how far apart they are. */
const measure = ([first, second = first]: Touches) => ({
  x: (first.pageX + second.pageX) / 2,
  y: (first.pageY + second.pageY) / 2,
  spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
})

/** What is smaller than its frame stays in the middle; what is larger leaves no gap at an edge. */
export const limitMove = (move: number, size: number, frame: number) => {
  const room = Math.max(0, (size - frame) / 2)
  return clamp(move, { min: -room, max: room })
}

interface Options {
  getFrame: () => Size
  getContent: () => Size
  /** While something is zoomed, or two fingers lie on it, nothing else may follow them. */
  onHold: (isHeld: boolean) => void
}

/** Two fingers zoom, and one moves what is zoomed; else a swipe belongs to whatever is around. */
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
        // A finger came or went: what follows is measured from here.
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
      /** For who has one hand free. */
      toggle: () => {
        show({ scale: current.scale > 1 ? 1 : DOUBLE_TAP_SCALE, x: 0, y: 0 })
        onHold(current.scale > 1)
      },
    }
  })
  return zoom
}
