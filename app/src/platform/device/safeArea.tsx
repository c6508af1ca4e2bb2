import type { PropsWithChildren } from "react"
import { Dimensions } from "react-native"
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context"

// Without first measures the content would wait for a layout, which never comes in tests.
const firstMeasures = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get("window") },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}

/** Tells the screens inside how far the phone's edges reach into them. */
export const SafeArea = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={firstMeasures}>{children}</SafeAreaProvider>
)
