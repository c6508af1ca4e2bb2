import type { ChildGrowthMeasure } from "@/api/childGrowth"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import type { DisplayedChart } from "./growthKinds"

/** Of the screens that add and edit a measure. */
export interface MeasureParams {
  childId: number
  target: DisplayedChart
  /** To add: the latest one, from which the new one starts. */
  measure?: Omit<ChildGrowthMeasure, "childId">
}

export const goToAddMeasureScreen = (params: MeasureParams) =>
  openTool(JOURNALING_STACK.ADD_MEASURE_SCREEN, params)

export const goToEditChildGrowthMeasure = (target: DisplayedChart, measure: ChildGrowthMeasure) => {
  const params: MeasureParams = { childId: measure.childId, target, measure }
  openTool(JOURNALING_STACK.EDIT_MEASURE_SCREEN, params)
}

export interface GrowthHistoryParams {
  childId: number
  displayedChart: DisplayedChart
}

export const goToHistoryScreen = (params: GrowthHistoryParams) =>
  openTool(JOURNALING_STACK.KID_GROWTH_HISTORY_SCREEN, params)
