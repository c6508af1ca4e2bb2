import type { Metrics } from "react-native-safe-area-context"

/** Few browsers have edges to keep free, and those tell after the first draw. */
export const firstSafeArea: Metrics = {
  frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
