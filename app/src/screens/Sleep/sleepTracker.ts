/*
 * Describes sleeps to the shared tracker code: how to load them, place them in time, colour them
 * and open them. The home screen, the history and the source of days build on this one object.
 */
import { type ChildSleep, SLEEP_TYPE, sleepsBetween, useListChildSleep } from "@/api/childSleep"
import { colorTokens } from "@/design/tokens"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createDaySource } from "@/trackers/daySource"
import { openTool } from "@/trackers/openTool"
import type { Tracker } from "@/trackers/tracker"

import { HistoryCard } from "./HistoryCard"
import { SLEEP_TOOL } from "./register"

/**
 * The marks and the legend share these two colours and so can't drift apart.
 */
const { primary: NIGHT, secondary: NAP } = colorTokens.accent.sea

export const sleepTracker: Tracker<ChildSleep> = {
  texts: "JOURNALING.SLEEP",
  tool: SLEEP_TOOL,
  useList: useListChildSleep,
  getTime: ({ start }) => start,
  // The null of a sleep in progress becomes undefined here, whereas getMark passes it on
  // unchanged.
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

export const sleepDays = createDaySource({ between: sleepsBetween, tracker: sleepTracker })
