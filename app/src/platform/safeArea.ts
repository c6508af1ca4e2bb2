import { initialWindowMetrics } from "react-native-safe-area-context"

/** What the phone tells of its screen's edges before anything is drawn. */
export const firstSafeArea = initialWindowMetrics
