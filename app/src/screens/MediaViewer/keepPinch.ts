import type { View } from "react-native"

/**
 * Keeps a browser from handling gestures of two fingers itself. Not needed on phones. Returns a
 * function that ends it.
 */
export const keepPinch = (_view: View | null): (() => void) | undefined => undefined
