import { useChildFeedList } from "@/api/childFeeding"
import type { Kid } from "@/domain/user"
import { useScreenParams } from "@/navigation/useScreenParams"
import { TrackerRedirection } from "@/trackers/home/TrackerRedirection"

import { NoChild } from "../shared/NoChild"
import { useScreenChild } from "../shared/useScreenChild"
import { MODAL_ORIGIN } from "../Tools/NoChildModal"
import { useAddMealRedirection } from "./navigation"

/** Opens the screen that adds a feed, prepared from the child's latest one. */
const ChildFeedRedirectionScreen = () => {
  const { selectedChild } = useScreenParams<{ selectedChild: Kid }>()
  const { child } = useScreenChild(selectedChild?.id)
  const { data: feeds, isLoading } = useChildFeedList(child)
  const openAddMeal = useAddMealRedirection({ method: "replace" })
  if (!child) return <NoChild origin={MODAL_ORIGIN.FEED} />

  const latest = feeds.at(0)
  return (
    <TrackerRedirection
      isReady={!isLoading}
      redirect={() =>
        openAddMeal({
          childId: child.id,
          lastMeasure: latest?.type === "BOTTLE" ? latest : undefined,
          latestMeasure: latest?.type,
        })
      }
    />
  )
}

export default ChildFeedRedirectionScreen
