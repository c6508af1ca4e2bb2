import { useMemo, useRef } from "react"
import type { GestureResponderEvent, GestureResponderHandlers } from "react-native"

/** A finger that moves further scrolls or drags. */
const TAP_DISTANCE = 16

type Place = { x: number; y: number }

type TouchGesture = {
  /** Called with the place in the view where the finger was lifted. */
  onTouch?: (place: Place) => void
  onStart?: (place: Place) => void
  /** Called when the touch is over, or is no tap any more. */
  onEnd?: () => void
}

const placeOf = ({ nativeEvent }: GestureResponderEvent): Place => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
})

/**
 * Handlers of a view that answers taps and leaves every other movement to what lies around it. The
 * view needs `pointerEvents: "box-only"`, so that places count from its own corner.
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
