/*
 * Sends a read marker and an analytics event for a pregnancy week, from an effect that waits until
 * the week is there.
 */
import { useEffect } from "react"

import { logViewPregnancyWeekDetails } from "@/analytics/contentEvents"
import {
  type PregnancyWeekContent,
  useAddPregnancyWeekContentTrackers,
} from "@/api/content/pregnancyWeeks"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

/** Marks a week as read once its text is there. */
export const useRecordWeekView = (week?: PregnancyWeekContent | null) => {
  const { amenorrheaWeeks } = useSelectCurrentPregnancy()
  const { mutate } = useAddPregnancyWeekContentTrackers()
  // Runs again for each new `week` object, even with the same id, so callers need to keep the
  // object stable between renders.
  useEffect(() => {
    if (!week) return
    mutate({ pregnancyWeekContent: week.id })
    // With the user in week 24, opening week 12 adds `origin_screen`; opening week 24 doesn't, as
    // spreading `false` adds nothing.
    void logViewPregnancyWeekDetails({
      weekNumber: week.amenorrheaWeek,
      ...(week.amenorrheaWeek !== amenorrheaWeeks && { origin_screen: "switch-tab" }),
    })
  }, [week, amenorrheaWeeks, mutate])
}
