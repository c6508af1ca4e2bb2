import { useLayoutEffect, useRef, useState } from "react"
import { Animated, PanResponder } from "react-native"

/** How values map to positions on the track. */
export interface SliderScale {
  /** The smallest value and the largest. */
  ends: readonly [number, number]
  /** The position of the thumb's left edge for a value. */
  toPosition: (value: number) => number
  /** The value under a finger. */
  toValue: (touchX: number) => number
}

export type SliderListeners = {
  onValueChange?: (value: number) => void
  onSlidingStart?: () => void
  onSlidingComplete?: (value: number) => void
}

/** A touch that moves less is a tap. */
const TAP_DISTANCE = 4

/**
 * Moves the thumb with the finger, without rendering the slider again, and reports each new step.
 */
export const useSliderTouch = (
  value: number | Animated.Value | undefined,
  scale: SliderScale,
  { onValueChange, onSlidingStart, onSlidingComplete }: SliderListeners,
) => {
  const sharedValue = value instanceof Animated.Value ? value : undefined
  const heldValue = typeof value === "number" ? value : undefined

  const [ownPosition] = useState(() => new Animated.Value(0))
  const thumbX =
    sharedValue?.interpolate({
      inputRange: [...scale.ends],
      outputRange: scale.ends.map(scale.toPosition),
    }) ?? ownPosition

  const touch = useRef({ isSliding: false, startX: 0, value: 0, isReported: false })
  const [isEnding, setIsEnding] = useState(false)

  // After a drag the thumb stays there until the caller passes a value.
  useLayoutEffect(() => {
    if (isEnding && value) {
      touch.current.isSliding = false
      setIsEnding(false)
    }
    if (!touch.current.isSliding) {
      ownPosition.setValue(heldValue ? scale.toPosition(heldValue) : 0)
    }
  })

  const follow = (touchX: number) => {
    const next = scale.toValue(touchX)
    ownPosition.setValue(scale.toPosition(next))
    sharedValue?.setValue(next)
    if (next === touch.current.value) return
    touch.current.value = next
    if (sharedValue) return
    touch.current.isReported = true
    onValueChange?.(next)
  }

  const start = (startX: number) => {
    onSlidingStart?.()
    touch.current = { isSliding: true, startX, value: heldValue ?? Number.NaN, isReported: false }
    setIsEnding(false)
    follow(startX)
  }

  const finish = (isTap: boolean) => {
    const { value: final, isReported } = touch.current
    if (isTap && !isReported) onValueChange?.(final)
    onSlidingComplete?.(final)
    setIsEnding(true)
  }

  /** Lets screen readers change the value. */
  const choose = (change: number) => {
    const next = (heldValue ?? touch.current.value) + change
    if (next < scale.ends[0] || next > scale.ends[1]) return
    touch.current.value = next
    onSlidingStart?.()
    sharedValue?.setValue(next)
    onValueChange?.(next)
    onSlidingComplete?.(next)
  }

  // The responder is created once, so it has to call the latest handlers.
  const handlers = useRef({ start, follow, finish })
  handlers.current = { start, follow, finish }
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: event => handlers.current.start(event.nativeEvent.locationX),
      onPanResponderMove: (_, { dx }) => handlers.current.follow(touch.current.startX + dx),
      onPanResponderRelease: (_, { dx, dy }) =>
        handlers.current.finish(Math.hypot(dx, dy) < TAP_DISTANCE),
      onPanResponderTerminate: () => handlers.current.finish(false),
    }),
  )

  return { thumbX, panHandlers, choose }
}
