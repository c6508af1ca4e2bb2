/*
 * Describes diapers to the shared tracker code: how they are loaded, placed in time, drawn and
 * opened. The same description, joined with `diapersBetween`, makes the source of days.
 */
import { type DiaperEntry, diapersBetween, useDiaperList } from "@/api/diapers"
import { colorTokens } from "@/design/tokens"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createDaySource } from "@/trackers/daySource"
import { openTool } from "@/trackers/openTool"
import type { Tracker } from "@/trackers/tracker"

import { DIAPER_CONTENTS, DIAPER_STOOL_COLOR, DIAPER_URINE_COLOR } from "./diaperContents"
import { HistoryCard } from "./HistoryCard"
import { DIAPER_TOOL } from "./register"

const { primary, primaryInverse } = colorTokens.content

export const diaperTracker: Tracker<DiaperEntry> = {
  texts: "JOURNALING.DIAPER",
  tool: DIAPER_TOOL,
  useList: useDiaperList,
  getTime: ({ date }) => Date.parse(date),
  // There is no end, as a diaper is a single moment. A single colour is passed as `color` and a
  // pair as `colors`, so `both` yields `colors` with straw and hazel. Marks that contain the stool
  // colour get the inverse icon.
  getMark: ({ date, content }) => {
    const { color } = DIAPER_CONTENTS[content]
    return {
      start: Date.parse(date),
      ...(typeof color === "string" ? { color } : { colors: color }),
      commentIconColor: content === "urine" ? primary : primaryInverse,
    }
  },
  legend: {
    URINE: DIAPER_URINE_COLOR,
    STOOL: DIAPER_STOOL_COLOR,
    BOTH: DIAPER_CONTENTS.both.color,
  },
  HistoryCard,
  openEntry: measure => openTool(JOURNALING_STACK.EDIT_DIAPER_SCREEN, { measure }),
  historyScreen: JOURNALING_STACK.DIAPER_HISTORY_SCREEN,
}

export const diaperDays = createDaySource({ between: diapersBetween, tracker: diaperTracker })
