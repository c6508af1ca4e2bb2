/*
 * Shows a loader until the family's weekly tips have stopped loading, then moves on to a history
 * or back.
 */
import { useFamilyWeeklyTips } from "@/api/content/weeklyTips"
import { toRoute } from "@/navigation/destinations"
import { goBack, replace } from "@/navigation/navigate"
import { toWeeklyHistory } from "@/navigation/tipHistory"
import { useRedirection } from "@/navigation/useRedirection"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"

/** Opens a child's activities in its own place. Goes back if there are none. */
const WeeklyTipRedirectionScreen = () => {
  const { data, isLoading } = useFamilyWeeklyTips()
  useRedirection(!isLoading, () => {
    // The first entry decides which child is opened. An empty list and a request that ended
    // without data both lead back.
    const child = data?.[0]?.child
    if (child) replace(...toRoute(toWeeklyHistory(child.birthDay)))
    else goBack()
  })
  return <LoaderWithStatusComponent />
}

export default WeeklyTipRedirectionScreen
