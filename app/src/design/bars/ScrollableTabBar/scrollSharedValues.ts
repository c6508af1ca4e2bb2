import { useCallback, useEffect, useMemo, useState } from "react"
import { Animated } from "react-native"
import { useAnimatedValue } from "@/platform/device/motion"

/** Height of the chip row while the header is fully shown. */
export const TAB_HEIGHT = 40

/** The header folds by one point for every two scrolled. */
const DECELERATION_FACTOR = 2

type AnimatedNumber = Animated.Value | Animated.AnimatedInterpolation<number>

export type ScrollSharedValues = {
  /** The travel of the header, from fully shown to fully folded. */
  fullHeight: number
  /** The header position: `fullHeight` when fully shown, 0 when fully folded. */
  scrollY: AnimatedNumber
  /** The scroll offset of the active page. */
  scrollRaw: AnimatedNumber
  /** The bottom edge of the chip row in the pager. */
  tabBarPosition: Animated.Value
  /** What stays of a screen's header when it is folded. */
  outOfScrollbarResidualHeight: number
  changeScrollHandler: (scrollY: AnimatedNumber, scrollRaw: AnimatedNumber) => void
  reset: () => void
}

export const useScrollSharedValues = (
  headerHeightVariation = 0,
  outOfScrollbarResidualHeight = 0,
): ScrollSharedValues => {
  const fullHeight = TAB_HEIGHT + headerHeightVariation
  const shownHeader = useAnimatedValue(fullHeight)
  const noScroll = useAnimatedValue(0)
  const tabBarPosition = useAnimatedValue(TAB_HEIGHT + fullHeight)
  const [active, setActive] = useState<Pick<ScrollSharedValues, "scrollY" | "scrollRaw">>({
    scrollY: shownHeader,
    scrollRaw: noScroll,
  })

  const changeScrollHandler = useCallback(
    (scrollY: AnimatedNumber, scrollRaw: AnimatedNumber) => setActive({ scrollY, scrollRaw }),
    [],
  )
  const reset = useCallback(() => {
    shownHeader.setValue(fullHeight)
    tabBarPosition.setValue(TAB_HEIGHT + fullHeight)
  }, [shownHeader, tabBarPosition, fullHeight])

  return useMemo(
    () => ({
      fullHeight,
      ...active,
      tabBarPosition,
      outOfScrollbarResidualHeight,
      changeScrollHandler,
      reset,
    }),
    [fullHeight, active, tabBarPosition, outOfScrollbarResidualHeight, changeScrollHandler, reset],
  )
}

/**
 * The header position of a page: folds as the page scrolls down and comes back as soon as it
 * scrolls up, wherever it is.
 */
export const headerPosition = (scrollRaw: Animated.Value, fullHeight: number) => {
  const travel = fullHeight * DECELERATION_FACTOR
  const offset = scrollRaw.interpolate({
    inputRange: [0, 1],
    outputRange: [0, 1],
    extrapolateLeft: "clamp",
  })
  return Animated.diffClamp(offset, 0, travel).interpolate({
    inputRange: [0, travel],
    outputRange: [fullHeight, 0],
  })
}

/** The scroll handler of a page, which moves the shared header while the page is the active one. */
export const useScrollHandler = (
  isActive: boolean,
  { fullHeight, changeScrollHandler }: ScrollSharedValues,
) => {
  const scrollRaw = useAnimatedValue(0)
  const scrollY = useMemo(() => headerPosition(scrollRaw, fullHeight), [scrollRaw, fullHeight])

  useEffect(() => {
    if (isActive) changeScrollHandler(scrollY, scrollRaw)
  }, [isActive, scrollY, scrollRaw, changeScrollHandler])

  return useMemo(
    () =>
      // The header changes heights, which only the script thread can animate.
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollRaw } } }], {
        useNativeDriver: false,
      }),
    [scrollRaw],
  )
}
