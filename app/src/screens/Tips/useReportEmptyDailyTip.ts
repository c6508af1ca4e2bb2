/*
 * Sends a message to crash reporting when the daily tips have arrived without one for an active
 * pregnancy.
 */
import { useEffect, useRef } from "react"

import type { FamilyDailyTip } from "@/api/content/dailyTips"
import { captureMessage } from "@/platform/vendors/crashReporting"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

/** Reports once that a pregnancy got no tip. Its due day is nobody's business. */
export const useReportEmptyDailyTip = (dailyTips?: readonly FamilyDailyTip[]) => {
  const today = useRefreshEveryDay()
  const { active, expectedEnd = "" } = useSelectCurrentPregnancy()
  // A ref outlives renders, so the message isn't repeated if the tip appears and goes missing
  // again.
  const hasReported = useRef(false)
  // Undefined tips mean no answer yet, not a missing tip. The due day itself still counts.
  const isMissing =
    !!dailyTips &&
    !!active &&
    expectedEnd >= today &&
    !dailyTips.some(({ type }) => type === "dt-pregnancy")
  useEffect(() => {
    if (!isMissing || hasReported.current) return
    hasReported.current = true
    captureMessage("No daily tip found for pregnancy")
  }, [isMissing])
}
