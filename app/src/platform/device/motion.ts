import { useState } from "react"
import { Animated, Platform } from "react-native"

/** The browser has no second thread for animations and complains when asked for it. */
export const NATIVE_DRIVER = Platform.OS !== "web"

export const useAnimatedValue = (initial: number): Animated.Value =>
  useState(() => new Animated.Value(initial))[0]
