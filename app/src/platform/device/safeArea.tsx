import type { PropsWithChildren } from "react"
import { Dimensions } from "react-native"
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context"

// Without initial measures nothing renders until a layout, which never happens in tests.
const firstMeasures = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get("window") },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}

/** Provides the insets of the phone's edges. */
export const SafeArea = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={firstMeasures}>{children}</SafeAreaProvider>
)
