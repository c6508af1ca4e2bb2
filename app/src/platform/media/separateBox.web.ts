import type { ViewStyle } from "react-native"

/**
 * For boxes whose content stays inside them: the browser then leaves the rest of a long list alone
 * when one comes or goes.
 */
export const separateBox = { contain: "content" } as ViewStyle
