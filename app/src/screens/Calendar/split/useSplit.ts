import { useMemo, useRef, useState } from "react"
import { Animated, PanResponder } from "react-native"

import { clamp } from "@/domain/numbers"
import { NATIVE_DRIVER, spareMotion, useAnimatedValue } from "@/platform/device/motion"

import { findRest, type Share, toHeight } from "./splitSizes"

const SPRING = { damping: 60, stiffness: 500, restDisplacementThreshold: 0.5 }

const TAP_DISTANCE = 4

const SNAP_POINTS: readonly Share[] = ["0%", "50%", "66%", "100%"]

/** The height of a page that slides over another one, moved by its handle or by code. */
export const useSplit = (height: number) => {
  const bottomHeight = useAnimatedValue(0)
  /** The height at which it rests, or to which it is moving. */
  const [restingHeight, setRestingHeight] = useState(0)
  /** Whether the page is hidden. */
  const [isClosed, setIsClosed] = useState(true)
  const target = useRef(0)

  const moves = useMemo(() => {
    const springTo = (toValue: number) => {
      target.current = toValue
      setRestingHeight(toValue)
      if (toValue) setIsClosed(false)
      spareMotion(
        Animated.spring(bottomHeight, { toValue, ...SPRING, useNativeDriver: NATIVE_DRIVER }),
        bottomHeight,
        toValue,
      ).start(({ finished }) => finished && setIsClosed(!toValue))
    }

    let start = 0
    let current = 0
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        start = target.current
        current = start
        bottomHeight.stopAnimation(value => {
          start = value
          current = value
        })
      },
      onPanResponderMove: (_, { dy }) => {
        current = clamp(start - dy, { min: 0, max: height })
        bottomHeight.setValue(current)
      },
      onPanResponderRelease: (_, { dy, vy }) =>
        // A tap hides the lower page.
        springTo(
          Math.abs(dy) < TAP_DISTANCE
            ? 0
            : findRest(SNAP_POINTS, { bottomHeight: current, velocity: vy, height }),
        ),
    })

    return {
      panHandlers,
      /** Raises the lower page to a height, unless it is higher already. */
      openTo: (share: Share) => {
        if (target.current < toHeight(share, height)) springTo(toHeight(share, height))
      },
      closeBottom: () => springTo(0),
    }
  }, [bottomHeight, height])

  return useMemo(
    () => ({ ...moves, height, bottomHeight, restingHeight, isClosed }),
    [moves, height, bottomHeight, restingHeight, isClosed],
  )
}

export type Split = ReturnType<typeof useSplit>
