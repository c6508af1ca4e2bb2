import { useMemo } from "react"

import type { CycleData } from "@/domain/cycle"
import { getCycleOutlook } from "@/domain/cycleOutlook"
import { useSelectAllPregnancies } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

/** What can be told today of the user's cycle, `newest` being the last one that was entered. */
export const useCycleOutlook = (newest?: CycleData, lastDay?: string) => {
  const today = useRefreshEveryDay()
  const pregnancies = useSelectAllPregnancies()
  return useMemo(
    () => getCycleOutlook(newest, { pregnancies, today, lastDay }),
    [newest, pregnancies, today, lastDay],
  )
}
