import { useMemo, useRef } from "react"
import type { GestureResponderEvent, GestureResponderHandlers } from "react-native"

/** In points. A finger that moves further is scrolling or dragging. */
const TAP_DISTANCE = 16

type Place = { x: number; y: number }

type TouchGesture = {
  /** Called with the place in the view where the finger was lifted. */
  onTouch?: (place: Place) => void
  onStart?: (place: Place) => void
  /** Called when the touch has ended, or is no longer a tap. */
  onEnd?: () => void
}

const placeOf = ({ nativeEvent }: GestureResponderEvent): Place => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
})

/**
 * Touch handlers for a view that reacts to taps and leaves other gestures to its surroundings. The
 * view needs `pointerEvents: "box-only"`, so that positions count from its own corner.
 */
export const useTouchGesture = (gesture: TouchGesture): GestureResponderHandlers => {
  const latest = useRef(gesture)
  latest.current = gesture
  return useMemo(() => {
    let start: Place | undefined
    const end = () => {
      if (start) latest.current.onEnd?.()
      start = undefined
    }
    return {
      onStartShouldSetResponder: () => !!latest.current.onTouch,
      onResponderGrant: event => {
        start = { x: event.nativeEvent.pageX, y: event.nativeEvent.pageY }
        latest.current.onStart?.(placeOf(event))
      },
      onResponderMove: ({ nativeEvent: { pageX, pageY } }) => {
        if (start && Math.hypot(pageX - start.x, pageY - start.y) > TAP_DISTANCE) end()
      },
      onResponderRelease: event => {
        const isTap = !!start
        end()
        if (isTap) latest.current.onTouch?.(placeOf(event))
      },
      onResponderTerminate: end,
    }
  }, [])
}
