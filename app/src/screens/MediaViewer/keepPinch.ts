import type { View } from "react-native"

/** Has a browser leave two fingers to the view; phones do so anyway. Returns a function that ends it. */
export const keepPinch = (_view: View | null): (() => void) | undefined => undefined
