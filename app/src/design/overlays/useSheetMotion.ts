/*
 * Drives a sheet's vertical offset from its layout, from drags and from requests to close. A
 * measured height makes it spring up, a drag moves it, and `releaseOutcome` decides what follows
 * the release. `onClose` is called only after the slide down has finished. The handlers are
 * created once and share the height, the drag position and the latest options.
 */
import { useEffect, useMemo, useRef } from "react"
import { Animated, PanResponder } from "react-native"
import { NATIVE_DRIVER, spareMotion, useAnimatedValue } from "@/platform/device/motion"
import { OVERDRAG, opensAtHeight, releaseOutcome } from "./sheetRules"

/**
 * Where the sheet waits, in points, until its height is known.
 */
const OUT_OF_SIGHT = 10000
/** More than scroll views wait for, so that content that scrolls keeps its gesture. */
const DRAG_START = 12

// Ends the animation once no movement can be seen, as code waits for its end.
const REST = { restDisplacementThreshold: 0.5, restSpeedThreshold: 5 }
const OPENING_SPRING = { damping: 60, stiffness: 500, ...REST }
const RETURN_SPRING = { damping: 30, stiffness: 300, ...REST }

type SheetMotionOptions = {
  isVisible: boolean
  preventClose: boolean
  closeThresholdPercentage: number
  onClose?: () => void
  onPreventedClose?: () => void
}

/** Moves a sheet. `offset` is how far below its resting place it stands, in points. */
export const useSheetMotion = (options: SheetMotionOptions) => {
  // The memoised handlers outlive many renders; without this ref they would use the options of the
  // first one.
  const latest = useRef(options)
  latest.current = options
  const offset = useAnimatedValue(OUT_OF_SIGHT)
  const height = useRef(0)
  const { isVisible } = options

  useEffect(() => {
    if (isVisible) return
    // Makes the next layout count as a first one: after a height of 0, a sheet of 200 opens again.
    height.current = 0
    offset.setValue(OUT_OF_SIGHT)
  }, [isVisible, offset])

  return useMemo(() => {
    const springTo = (toValue: number, spring = RETURN_SPRING) =>
      spareMotion(
        Animated.spring(offset, { toValue, ...spring, useNativeDriver: NATIVE_DRIVER }),
        offset,
        toValue,
      )

    const slideAway = () =>
      spareMotion(
        Animated.timing(offset, {
          toValue: height.current,
          duration: 250,
          useNativeDriver: NATIVE_DRIVER,
        }),
        offset,
        height.current,
      ).start(({ finished }) => finished && latest.current.onClose?.())

    const closeWithAnimation = () => {
      if (latest.current.preventClose) latest.current.onPreventedClose?.()
      else slideAway()
    }

    const measure = (newHeight: number) => {
      // A browser lays the sheet out once more while its window closes.
      if (!latest.current.isVisible) return
      const opens = opensAtHeight(newHeight, height.current)
      // Stored even if the sheet doesn't slide up, as sliding away and releasing need the current
      // height.
      height.current = newHeight
      if (!opens) return
      offset.setValue(newHeight)
      springTo(0, OPENING_SPRING).start()
    }

    // `dragged` is the offset the finger has led to. `dy` is a running total, so `lastMovement`
    // holds the part already counted.
    let dragged = 0
    let lastMovement = 0

    const release = () => {
      const outcome = releaseOutcome({
        ...latest.current,
        offset: dragged,
        height: height.current,
      })
      if (outcome === "closed") return slideAway()
      // A refusal is reported only once the sheet is back at rest; a new drag that interrupts the
      // spring cancels the report.
      springTo(0).start(({ finished }) => {
        if (finished && outcome === "refused") latest.current.onPreventedClose?.()
      })
    }

    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.abs(dy) > DRAG_START && Math.abs(dy) > Math.abs(dx),
      onPanResponderGrant: () => {
        lastMovement = 0
        // A sheet caught in motion is dragged on from where it stopped.
        offset.stopAnimation(value => {
          dragged = value
        })
      },
      onPanResponderMove: (_, { dy }) => {
        // Movement beyond the limit is dropped: from 0, a `dy` of -40 gives -24. Going back to -30
        // then lowers the sheet at once, to -14.
        dragged = Math.max(dragged + dy - lastMovement, -OVERDRAG)
        lastMovement = dy
        if (dragged > 0) offset.setValue(dragged)
        else springTo(dragged).start()
      },
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    })
    return { offset, panHandlers, measure, closeWithAnimation }
  }, [offset])
}
