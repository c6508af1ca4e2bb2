import { useEffect, useRef } from "react"

import { useEligibleForFertiTips, useGetCustomFertiTip } from "@/api/content/fertiTips"
import { useCycleDataList } from "@/api/cycleData"
import { Loader } from "@/design/Loader"
import { getFertiTipsHistoryTabs } from "@/navigation/historyTabs"
import { goBack, replace } from "@/navigation/navigate"
import { HOME_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

/** Waits for this week's tip and makes way for it, or goes back when there is none. */
const FertiTipRedirectionScreen = () => {
  const { isEligible, isLoading } = useEligibleForFertiTips()
  const cycles = useCycleDataList()
  const { data: tip, isLoading: isTipLoading } = useGetCustomFertiTip()
  const isReady = !isLoading && !cycles.isLoading && !isTipLoading

  const leave = () => {
    if (!tip || !isEligible) return goBack()
    replace(NAVIGATOR_NAMES.HOME_NAVIGATOR, {
      screen: HOME_STACK.FERTI_TIP_HISTORY_SCREEN,
      params: { tabsTArgs: getFertiTipsHistoryTabs(tip) },
    })
  }
  const latest = useRef(leave)
  latest.current = leave

  useEffect(() => {
    if (!isReady) return
    // Not in the middle of the move that opens this screen.
    const task = requestIdleCallback(() => latest.current(), { timeout: 1000 })
    return () => cancelIdleCallback(task)
  }, [isReady])

  return <Loader size="lg" style={{ flex: 1 }} />
}

export default FertiTipRedirectionScreen
