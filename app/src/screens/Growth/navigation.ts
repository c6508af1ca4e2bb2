/*
 * Opens the growth screens for adding a measure, editing one and looking back at the history, all
 * through openTool with params typed here. The add screen gets its child as childId, which is why
 * its starting measure comes without one, while the edit screen gets a whole stored measure.
 */
import type { ChildGrowthMeasure } from "@/api/childGrowth"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { AddEntryParams } from "@/trackers/entry/createAddScreen"
import { openTool } from "@/trackers/openTool"

import type { DisplayedChart } from "./growthKinds"

export interface AddMeasureParams extends AddEntryParams {
  target: DisplayedChart
  /** The latest measure, from which the new one starts. */
  measure?: Omit<ChildGrowthMeasure, "childId">
}

export const goToAddMeasureScreen = (params: AddMeasureParams & { childId: number }) =>
  openTool(JOURNALING_STACK.ADD_MEASURE_SCREEN, params)

export const goToEditChildGrowthMeasure = (target: DisplayedChart, measure: ChildGrowthMeasure) =>
  openTool(JOURNALING_STACK.EDIT_MEASURE_SCREEN, { target, measure })

export interface GrowthHistoryParams {
  childId: number
  displayedChart: DisplayedChart
}

export const goToHistoryScreen = (params: GrowthHistoryParams) =>
  openTool(JOURNALING_STACK.KID_GROWTH_HISTORY_SCREEN, params)
