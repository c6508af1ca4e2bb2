/*
 * Shows one history entry with its date, its change and its week, and opens the edit form for it
 * when pressed.
 */
import { useTranslation } from "react-i18next"

import { JOURNALING_STACK } from "@/navigation/routes"
import { MeasureRecap } from "@/trackers/measures/MeasureRecap"
import { openTool } from "@/trackers/openTool"

import { displayAmenorrheaText, type WeightHistoryItem } from "./weightHistory"

/** A weight in the history, with its week of pregnancy. */
export const WeightRecap = ({ item }: { item: WeightHistoryItem }) => {
  const { t } = useTranslation()
  // The form expects the number under the name value, so the press handler adds it to the item,
  // whose id and date go along.
  const { weight: value, date, deltaLabel, amenorrheaWeek, startingPoint } = item
  return (
    <MeasureRecap
      value={value}
      unit="kg"
      date={date}
      delta={deltaLabel}
      label={displayAmenorrheaText(amenorrheaWeek, startingPoint, t)}
      onPress={() => openTool(JOURNALING_STACK.EDIT_WEIGHT_SCREEN, { measure: { ...item, value } })}
    />
  )
}
