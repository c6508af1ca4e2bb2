import type { ViewStyle } from "react-native"

/**
 * For a box from which nothing reaches out: when it comes or goes in a long list, the browser leaves
 * the others as they are.
 */
export const separateBox = { contain: "content" } as ViewStyle
