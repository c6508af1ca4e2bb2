/*
 * Builds the diaper card of the tools. `useData` reads the entries from the stored lists, and the
 * card derives today's counts, the marks on the day's line and the time since the last diaper from
 * them. When `onDismiss` is given, dashes take the place of the counts. Presses go through
 * `withChild`, which supplies the child whose id the opened screen receives.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { type DiaperEntry, readDiapers } from "@/api/diapers"
import type { ToolRoute } from "@/navigation/routeParams"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { openTool } from "@/trackers/openTool"

import { DetailCircle } from "../Tools/card/DetailCircle"
import { Timeline } from "../Tools/card/Timeline"
import { type Figure, Totals } from "../Tools/card/Totals"
import { useTimeSince } from "../Tools/card/timeSince"
import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { useWithChild } from "../Tools/useWithChild"
import { DIAPER_CONTENTS } from "./diaperContents"
import { createDiaperTotals, getLastDiaper } from "./diaperTotals"
import { DIAPER_TOOL } from "./register"

/**
 * Shared by all renders: a new array as the default would change the dependencies of the `useMemo`
 * below each time.
 */
const NO_DIAPERS: DiaperEntry[] = []
/** In ms, the length of a diaper's mark on the day's line. */
const MARK_TIME = 90 * 60_000

const NAMES = "JOURNALING.DIAPER.SUMMARY.LABEL"
const DIAPER = { pictogram: { name: "Diaper", accent: "neutral" } } as const
const URINES = { sign: { pictogram: { name: "Urine" } }, name: `${NAMES}.URINE` } as const
const STOOLS = { sign: { pictogram: { name: "Stool" } }, name: `${NAMES}.STOOL` } as const
const DIAPERS = { sign: DIAPER, name: `${NAMES}.TOTAL` } as const
const EXAMPLE: Figure[] = [URINES, STOOLS, DIAPERS].map(figure => ({ ...figure, value: "-" }))

/**
 * Urine and stool are left out at zero but the total stays, so a day without diapers gives the
 * single figure 0. One diaper with both and one with urine give urine 2, stool 1 and total 2.
 */
const getFigures = (diapers: readonly DiaperEntry[], today: string): Figure[] => {
  const { urine, stool, total } = createDiaperTotals(diapers)(today)
  return [
    ...(urine ? [{ ...URINES, value: urine }] : []),
    ...(stool ? [{ ...STOOLS, value: stool }] : []),
    { ...DIAPERS, value: total },
  ]
}

const DiaperCard = ({
  child,
  data: diapers = NO_DIAPERS,
  onDismiss,
}: ToolCardProps<DiaperEntry[]>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.DIAPER" })
  const today = useRefreshEveryDay()
  const tellTime = useTimeSince()
  const minutes = useTranslation().t("COMMON.UNIT.MINUTE")
  const { withChild, noChildAlert } = useWithChild(DIAPER_TOOL, child)
  // `today` is a dependency too, so a change of day renews the counts and marks even if the list
  // stays the same.
  const { figures, marks } = useMemo(
    () => ({
      figures: getFigures(diapers, today),
      marks: diapers
        .filter(({ day }) => day === today)
        .map(({ date, content }) => {
          // An entry has only one moment, so its end is made up: a diaper at 08:00 is drawn until
          // 09:30.
          const start = Date.parse(date)
          return { start, end: start + MARK_TIME, color: DIAPER_CONTENTS[content].color }
        })
        .reverse(),
    }),
    [diapers, today],
  )
  const last = getLastDiaper(diapers)
  const open = (screen: ToolRoute) => withChild(({ id: childId }) => openTool(screen, { childId }))

  return (
    <WidgetCard
      testID="diaper-widget"
      title={t("TITLE")}
      isHalf
      iconButton={{
        name: "add",
        "aria-label": useAddLabel(),
        onPress: open(JOURNALING_STACK.ADD_DIAPER_SCREEN),
      }}
      onDismiss={onDismiss}
      onPress={open(JOURNALING_STACK.DIAPER_SCREEN)}
    >
      <DetailCircle
        {...DIAPER}
        caption={t("LAST_ENTRY")}
        value={last ? tellTime(Date.parse(last.date)) : `${onDismiss ? "--" : 0} ${minutes}`}
      />
      <Totals caption={t("TOTAL_DAY")} figures={onDismiss ? EXAMPLE : figures} />
      <Timeline marks={marks} />
      {noChildAlert}
    </WidgetCard>
  )
}

export const diaperCard = createToolCard({
  useData: ({ lists, isInUse }) => {
    // Read before `isInUse` is looked at, as a hook must not be called conditionally. For
    // `undefined` the card has its empty default.
    const diapers = useMemo(() => readDiapers(lists.diaperTracker), [lists.diaperTracker])
    return isInUse ? diapers : undefined
  },
  Card: DiaperCard,
})
