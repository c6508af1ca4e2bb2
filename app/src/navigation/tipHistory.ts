import { getDayText, getDiff } from "@/domain/dates"
import { clamp } from "@/domain/numbers"
import { getPregnancyStart } from "@/domain/pregnancy"

import type { Destination } from "./destinations"
import { getDtHistoryTabs } from "./historyTabs"
import { COMMON_SCREEN_STACK } from "./routes"

interface TipHistory {
  /** The child's, or the day on which a pregnancy is due: "YYYY-MM-DD". */
  birthday: string
  isPregnancy: boolean
  locale?: string
  /** The tip that is shown first is this day's. */
  day?: string
}

export const toTipHistory = ({
  birthday,
  isPregnancy,
  locale,
  day = getDayText(),
}: TipHistory): Destination => {
  const tabsTArgs = getDtHistoryTabs(
    isPregnancy ? getPregnancyStart({ expectedEnd: birthday, locale }) : birthday,
  )
  const daysAgo = getDiff(getDayText(), day, "days")
  return {
    screen: COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN,
    params: {
      birthday,
      isPregnancy,
      tabsTArgs,
      offset: clamp(daysAgo, { min: 0, max: tabsTArgs.length - 1 }),
    },
  }
}
