import { useFamilyDailyTips } from "@/api/content/dailyTips"
import { toRoute } from "@/navigation/destinations"
import { goBack, replace } from "@/navigation/navigate"
import { toTipHistory } from "@/navigation/tipHistory"
import { useRedirection } from "@/navigation/useRedirection"
import { useLocale } from "@/store/localeHooks"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { chooseTipOwner } from "./tips"

/**
 * Opens the tips for the pregnancy or the youngest child in its own place. Goes back if there are
 * none.
 */
const DailyTipRedirectionScreen = () => {
  const { locale } = useLocale()
  const { data, isLoading } = useFamilyDailyTips()
  useRedirection(!isLoading, () => {
    const owner = chooseTipOwner(data)
    if (owner) replace(...toRoute(toTipHistory({ ...owner, locale })))
    else goBack()
  })
  return <LoaderWithStatusComponent />
}

export default DailyTipRedirectionScreen
