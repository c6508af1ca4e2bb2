import { type ChildSleep, SLEEP_TYPE, useListChildSleep } from "@/api/childSleep"
import { colorTokens } from "@/design/tokens"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"
import type { Tracker } from "@/trackers/tracker"

import { HistoryCard } from "./HistoryCard"

const { primary: NIGHT, secondary: NAP } = colorTokens.accent.sea

export const sleepTracker: Tracker<ChildSleep> = {
  texts: "JOURNALING.SLEEP",
  origin: "sleep",
  useList: useListChildSleep,
  getTime: ({ start }) => start,
  getEnd: ({ end }) => end ?? undefined,
  getMark: ({ type, start, end }) => ({
    start,
    end,
    color: type === SLEEP_TYPE.NIGHT ? NIGHT : NAP,
  }),
  legend: { NIGHT, NAP },
  tileBackground: "sea",
  HistoryCard,
  openEntry: measure => openTool(JOURNALING_STACK.EDIT_SLEEP_SCREEN, { measure }),
  historyScreen: JOURNALING_STACK.SLEEP_HISTORY_SCREEN,
}
