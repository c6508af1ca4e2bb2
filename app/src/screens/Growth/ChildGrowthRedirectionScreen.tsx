/*
 * Passes the user on to the add screen once the child's measures have loaded. It replaces this
 * step rather than collecting input itself.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen } from "@/trackers/child/createChildScreen"
import { TrackerRedirection } from "@/trackers/home/TrackerRedirection"
import { replaceByTool } from "@/trackers/openTool"

import { GROWTH_KINDS } from "./growthKinds"
import { GROWTH_TOOL } from "./register"

/** Loads the latest measure, from which the new one starts. */
export default createChildScreen(GROWTH_TOOL, ({ child }) => {
  const { target = "weight" } = useScreenParams(JOURNALING_STACK.CHILD_GROWTH_REDIRECTION_SCREEN)
  const { data, isLoading } = GROWTH_KINDS[target].useList(child.id)
  // Takes the last list item, so the list must run from oldest to newest. With no data or an empty
  // list, measure is undefined and the form falls back to firstValue.
  const params = { childId: child.id, target, measure: data?.at(-1) }
  return (
    <TrackerRedirection
      isReady={!isLoading}
      redirect={() => replaceByTool(JOURNALING_STACK.ADD_MEASURE_SCREEN, params)}
    />
  )
})
