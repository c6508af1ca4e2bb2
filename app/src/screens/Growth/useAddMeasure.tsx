/*
 * Guards the way to the form for a new measure by the age of the child. The caller must render the
 * returned alert itself, since add only sets the state that makes it visible.
 */
import { useState } from "react"

import type { ChildGrowthMeasure } from "@/api/childGrowth"
import { getDiff } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import { goToAddMeasureScreen } from "./navigation"
import { UnavailableModal } from "./UnavailableModal"

const OLDEST_YEARS = 6

interface MeasuredChild {
  child: Kid
  chart: DisplayedChart
  /** Oldest first. */
  measures: readonly ChildGrowthMeasure[]
}

/**
 * Returns a function that opens the screen that adds a measure, or tells that the child is too old.
 */
export const useAddMeasure = ({ child, chart, measures }: MeasuredChild) => {
  const [isTooOld, setIsTooOld] = useState(false)
  const childAge = getDiff(Date.now(), child.birthDay, "years")
  // The bound is exclusive: access ends on reaching 6 years.
  const hasAccess = childAge < OLDEST_YEARS
  const add = () => {
    if (hasAccess) {
      // With the oldest first, the last measure is the latest one. An empty list gives undefined,
      // and the form then has no measure to start from.
      goToAddMeasureScreen({ childId: child.id, target: chart, measure: measures.at(-1) })
      return
    }
    setIsTooOld(true)
    void GROWTH_KINDS[chart].logUnavailable({ childAge })
  }
  return {
    hasAccess,
    add,
    alert: <UnavailableModal isVisible={isTooOld} onPress={() => setIsTooOld(false)} />,
  }
}
