import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen } from "@/trackers/child/createChildScreen"
import { MODAL_ORIGIN } from "@/trackers/child/NoChildModal"
import { TrackerRedirection } from "@/trackers/home/TrackerRedirection"
import { replaceByTool } from "@/trackers/openTool"

import { GROWTH_KINDS } from "./growthKinds"
import type { MeasureParams } from "./navigation"

/** Prepares a new measure from the latest one. */
export default createChildScreen(MODAL_ORIGIN.GROWTH, ({ child }) => {
  const { target = "weight" } = useScreenParams<MeasureParams>()
  const { data, isLoading } = GROWTH_KINDS[target].useList(child.id)
  const params: MeasureParams = { childId: child.id, target, measure: data?.at(-1) }
  return (
    <TrackerRedirection
      isReady={!isLoading}
      redirect={() => replaceByTool(JOURNALING_STACK.ADD_MEASURE_SCREEN, params)}
    />
  )
})
