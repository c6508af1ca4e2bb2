import { getPregnancyAge } from "@/domain/pregnancy"
import { isPregnancy } from "@/domain/user"

import { useSelectCurrentPregnancy } from "./slices/user"
import { useRefreshEveryDay } from "./useRefreshEveryDay"

/** How far the user's pregnancy is today. Updated when the day changes. */
export const usePregnancyAge = () => {
  const today = useRefreshEveryDay()
  const pregnancy = useSelectCurrentPregnancy()
  return isPregnancy(pregnancy) ? getPregnancyAge(pregnancy, today) : undefined
}
