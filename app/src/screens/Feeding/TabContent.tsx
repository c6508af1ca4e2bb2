/*
 * Wraps the content of a tab and animates its entry, moving it into place while it fades in.
 */
import { type PropsWithChildren, useEffect } from "react"
import { Animated } from "react-native"

import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { NATIVE_DRIVER, spareMotion, useAnimatedValue } from "@/platform/device/motion"

/** The content of a tab; it slides in when the user has changed tabs. */
export const TabContent = ({
  entersFrom,
  children,
}: PropsWithChildren<{ entersFrom?: "left" | "right" }>) => {
  const width = DEVICE_CONSTANTS.WINDOW_WIDTH
  // Starts one window width to the side: on a window 400 wide, "left" begins at -400. Without a
  // side it is already in place.
  const offset = useAnimatedValue({ left: -width, right: width, none: 0 }[entersFrom ?? "none"])
  const opacity = useAnimatedValue(entersFrom ? 0 : 1)

  useEffect(() => {
    const options = { useNativeDriver: NATIVE_DRIVER }
    // Both start together, the slide taking 200 ms and the fade 300. Without `entersFrom` the
    // values already equal their targets, so nothing visibly moves.
    Animated.parallel([
      spareMotion(Animated.timing(offset, { ...options, toValue: 0, duration: 200 }), offset, 0),
      Animated.timing(opacity, { ...options, toValue: 1, duration: 300 }),
    ]).start()
  }, [offset, opacity])

  return (
    <Stack.Animated gap={24} style={{ opacity, transform: [{ translateX: offset }] }}>
      {children}
    </Stack.Animated>
  )
}
