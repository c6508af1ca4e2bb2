import type { ViewStyle } from "react-native"

/** For a box from which nothing reaches out: phones lay out and draw it by itself anyway. */
export const separateBox: ViewStyle = {}
