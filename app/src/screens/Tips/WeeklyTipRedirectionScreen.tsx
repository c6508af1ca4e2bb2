import { useFamilyWeeklyTips } from "@/api/content/weeklyTips"
import { Loader } from "@/design/Loader"
import { toRoute } from "@/navigation/destinations"
import { goBack, replace } from "@/navigation/navigate"
import { toWeeklyHistory } from "@/navigation/tipHistory"
import { useRedirection } from "@/navigation/useRedirection"

/** Makes way for a child's activities, or goes back when there are none. */
const WeeklyTipRedirectionScreen = () => {
  const { data, isLoading } = useFamilyWeeklyTips()
  useRedirection(!isLoading, () => {
    const child = data?.[0]?.child
    if (child) replace(...toRoute(toWeeklyHistory(child.birthDay)))
    else goBack()
  })
  return <Loader size="lg" style={{ flex: 1 }} />
}

export default WeeklyTipRedirectionScreen
