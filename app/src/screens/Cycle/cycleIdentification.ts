import { type CyclePreferences, CyclePreferencesPurpose } from "@/domain/cycle"
import { analyticsCreators } from "@/store/slices/analytics"

/** Tells the analytics, where the user allows it, how the cycle is followed. */
export const identifyCycle = (userId: number, preferences?: CyclePreferences | null) => {
  const { purpose, mode, cycleNumber = null } = preferences ?? {}
  const isTrying = purpose === CyclePreferencesPurpose.CONCEPTION
  return analyticsCreators.requestIdentification({
    id: String(userId),
    CycleTrackingGoal: isTrying ? "Conception" : "Tracking",
    CycleTrackingMode: mode,
    ConceptionCycleNumber: String(cycleNumber),
  })
}
