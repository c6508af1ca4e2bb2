/*
 * Renders one history row and opens the edit screen for its measure when pressed.
 */
import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"
import { MeasureRecap } from "@/trackers/measures/MeasureRecap"

import type { GrowthHistoryItem } from "./growthHistory"
import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import { goToEditChildGrowthMeasure } from "./navigation"

interface GrowthRecapProps {
  child: Kid
  chart: DisplayedChart
  item: GrowthHistoryItem
}

/** A measure in the history, with the child's age on its day. */
export const GrowthRecap = ({ child, chart, item }: GrowthRecapProps) => {
  const { t } = useTranslation()
  // Separates what the history adds, day and delta, from the measure itself, so the edit screen
  // receives the bare measure. The delta is still shown in the row, and the age is counted to
  // measure.date, not to today.
  const { day: _, delta, ...measure } = item
  return (
    <MeasureRecap
      value={measure.value}
      unit={GROWTH_KINDS[chart].unit}
      date={measure.date}
      delta={delta}
      label={getAgeLabel({ birthDay: child.birthDay, referenceDate: measure.date, t })}
      onPress={() => goToEditChildGrowthMeasure(chart, measure)}
    />
  )
}
