/*
 * Shows a loader until the eligibility, the cycles and the current tip have loaded, then decides
 * once where to go. The history gets its tabs from the tip and no offset, so it opens on the last
 * one.
 */
import { useEligibleForFertiTips, useGetCustomFertiTip } from "@/api/content/fertiTips"
import { useCycleDataList } from "@/api/cycleData"
import { getFertiTipsHistoryTabs } from "@/navigation/historyTabs"
import { goBack, replace } from "@/navigation/navigate"
import { HOME_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useRedirection } from "@/navigation/useRedirection"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"

/** Waits for this week's tip and makes way for it, or goes back when there is none. */
const FertiTipRedirectionScreen = () => {
  const { isEligible, isLoading } = useEligibleForFertiTips()
  // Only waited for; its data is not used here.
  const cycles = useCycleDataList()
  const { data: tip, isLoading: isTipLoading } = useGetCustomFertiTip()
  // Deciding earlier would take a tip that is still loading for a missing one, and go back.
  const isReady = !isLoading && !cycles.isLoading && !isTipLoading

  useRedirection(isReady, () => {
    if (!tip || !isEligible) return goBack()
    // Replaces this screen, so that going back from the tip does not lead to the loader again.
    replace(NAVIGATOR_NAMES.HOME_NAVIGATOR, {
      screen: HOME_STACK.FERTI_TIP_HISTORY_SCREEN,
      params: { tabsTArgs: getFertiTipsHistoryTabs(tip) },
    })
  })

  return <LoaderWithStatusComponent />
}

export default FertiTipRedirectionScreen
