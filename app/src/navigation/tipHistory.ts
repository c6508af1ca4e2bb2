import { getDayText, getDiff } from "@/domain/dates"
import { clamp } from "@/domain/numbers"
import { getPregnancyStart } from "@/domain/pregnancy"

import { type Destination, inHome } from "./destinations"
import {
  getDtHistoryTabs,
  getFertiTipsHistoryTabs,
  getWeeklyActivityHistoryTabs,
} from "./historyTabs"
import { COMMON_SCREEN_STACK, HOME_STACK } from "./routes"

interface TipHistory {
  /** The birthday of the child, or the due day of a pregnancy: "YYYY-MM-DD". */
  birthday: string
  isPregnancy: boolean
  locale?: string
  /** The day whose tip is shown first. */
  day?: string
}

/** The place of a day's tab, counted back from the newest one. */
const getOffset = (periodsAgo: number, tabs: readonly unknown[]) =>
  clamp(periodsAgo, { min: 0, max: tabs.length - 1 })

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
      offset: getOffset(daysAgo, tabsTArgs),
    },
  }
}

/** A child's weekly activities, opened at the one of a day. */
export const toWeeklyHistory = (birthDay: string, day = getDayText()): Destination => {
  const tabsTArgs = getWeeklyActivityHistoryTabs(birthDay)
  const weeksAgo = Math.floor(getDiff(getDayText(), day, "days") / 7)
  return inHome(HOME_STACK.WEEKLY_ACTIVITIES_HISTORY_SCREEN, {
    birthDay,
    tabsTArgs,
    offset: getOffset(weeksAgo, tabsTArgs),
  })
}

/** The tips for conceiving up to this one. */
export const toFertiTipHistory = (tip: Parameters<typeof getFertiTipsHistoryTabs>[0]) =>
  inHome(HOME_STACK.FERTI_TIP_HISTORY_SCREEN, { tabsTArgs: getFertiTipsHistoryTabs(tip) })
