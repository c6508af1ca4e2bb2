import type { ViewStyle } from "react-native"

/** For boxes whose content stays inside them. Only browsers need it. */
export const separateBox: ViewStyle = {}
