/*
 * Keeps a wheel's position and turns all kinds of input into movements of one animated offset.
 * Dragging and the mouse wheel move the offset directly through `turnTo`; every movement ends in
 * `settle`, which picks a row, reports its value and animates the rest of the way. A listener on
 * the offset feeds the animation back into `current` and `middle`, so that a new touch can start
 * from wherever the wheel is.
 */
import { useEffect, useMemo, useRef, useState } from "react"
import { AccessibilityInfo, Animated, Easing, PanResponder, type View } from "react-native"

import { clamp } from "@/domain/numbers"
import { playSelection } from "@/platform/device/haptics"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

import { listenToKeysAndWheel } from "./wheelKeys"
import { findStart, findTarget, findTurnTarget, type WheelValue } from "./wheelMath"

const SNAP_MS = 1000
/** In ms. A finger that has rested this long releases the wheel without speed. */
const REST_MS = 60
/** In points. A touch that moves less is a press. */
const PRESS_DISTANCE = 4
/** In ms. A mouse wheel has stopped turning after this pause. */
const TURN_PAUSE_MS = 150

type WheelOptions<Value> = {
  values: readonly Value[]
  defaultValue?: Value
  onChange: (value: Value) => void
  height: number
}

/**
 * Turns a wheel by finger, keys and mouse wheel. `offset` is how far it has turned, in points;
 * `middle` is the index in the middle, `selected` the one where it rests or will come to rest.
 */
export const useWheelMotion = <Value extends WheelValue>(options: WheelOptions<Value>) => {
  // The gesture handlers are created once, but read the values, height and callback of the latest
  // render through this reference.
  const latest = useRef(options)
  latest.current = options

  const [start] = useState(() => findStart(options.values, options.defaultValue))
  const [selected, setSelected] = useState(start)
  const [middle, setMiddle] = useState(start)
  const offset = useAnimatedValue(start * options.height)
  const view = useRef<View>(null)
  const isStill = useRef(false)
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(isEnabled => {
      isStill.current = isEnabled
    })
  }, [])

  // The variables inside live as long as this memo. Building it again would put `current` and
  // `target` back to the start while the offset stays turned.
  const motion = useMemo(() => {
    let current = start * latest.current.height
    let target = start
    let touchStart = 0
    let lastMove = 0
    let turnEnd: ReturnType<typeof setTimeout> | undefined

    const getLast = () => latest.current.values.length - 1
    const follow = (points: number) => {
      current = points
      setMiddle(Math.floor(points / latest.current.height))
    }

    // Stays within the list and gives a tick when the nearest row changes: at a height of 32,
    // going from 47 to 49 points passes from row 1 to row 2.
    const turnTo = (points: number) => {
      const { height } = latest.current
      const next = clamp(points, { min: 0, max: getLast() * height })
      if (Math.round(next / height) !== Math.round(current / height)) playSelection()
      offset.setValue(next)
      follow(next)
    }

    // The value is reported before the animation ends. An infinite `place` is clamped to the first
    // or last row; an empty list has no index to report, so `onChange` isn't called.
    const settle = (place: number) => {
      const { values, height, onChange } = latest.current
      target = clamp(place, { min: 0, max: getLast() })
      setSelected(target)
      if (target in values) onChange(values[target])
      Animated.timing(offset, {
        toValue: target * height,
        duration: isStill.current ? 0 : SNAP_MS,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: NATIVE_DRIVER,
      }).start()
    }

    // With rows of 32 points, letting go at 320 with a speed of -1000 aims at 420 points, which is
    // row 13.
    const release = (speed: number) => {
      const { height, values } = latest.current
      settle(findTarget({ offset: current, speed, height, count: values.length }))
    }

    /** The rows above and below the middle one answer to a press. */
    const press = (y: number) => {
      // At a height of 32, a press at 70 is in row 2, one below the middle, and moves on by one.
      // The clamp covers touches in the margin that `hitSlop` adds around the box.
      const row = clamp(Math.floor(y / latest.current.height), { min: 0, max: 2 }) - 1
      settle(Math.round(current / latest.current.height) + row)
    }

    let pressY = 0
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // Keeps a surrounding scroll view from taking over a drag that has begun.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        // `dy` counts from the start of the gesture, so each move is applied to this fixed
        // position and not to the last one.
        touchStart = current
        pressY = nativeEvent.locationY
      },
      onPanResponderMove: (_, { dy }) => {
        lastMove = Date.now()
        turnTo(touchStart - dy)
      },
      onPanResponderRelease: (_, { dx, dy, vy }) => {
        // `vy` is in points per millisecond, while `release` expects points per second.
        if (Math.hypot(dx, dy) < PRESS_DISTANCE) press(pressY)
        else release(Date.now() - lastMove > REST_MS ? 0 : vy * 1000)
      },
      // A gesture that is cut off still has to end on a row.
      onPanResponderTerminate: () => release(0),
    })

    return {
      panHandlers,
      follow,
      // Counts from the target and not from the moving position, so two quick steps from row 2
      // lead to row 4 even during the animation.
      moveBy: (rows: number) => settle(target + rows),
      turnBy: (rows: number) => {
        turnTo(current + rows * latest.current.height)
        // Each notch starts the pause anew, so that a series of them settles and reports once.
        clearTimeout(turnEnd)
        turnEnd = setTimeout(
          () => settle(findTurnTarget(current / latest.current.height, rows)),
          TURN_PAUSE_MS,
        )
      },
      // Keeps a pending pause from reporting a value after the wheel is gone.
      stop: () => clearTimeout(turnEnd),
    }
  }, [offset, start])

  useEffect(() => {
    const listener = offset.addListener(({ value }) => motion.follow(value))
    const stopListening = listenToKeysAndWheel(view.current, motion)
    return () => {
      offset.removeListener(listener)
      stopListening?.()
      motion.stop()
    }
  }, [offset, motion])

  return { view, offset, middle, selected, panHandlers: motion.panHandlers, moveBy: motion.moveBy }
}
