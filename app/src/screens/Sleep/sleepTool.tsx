/*
 * Builds the sleep tool's card: a circle for the current state, the total of today and a timeline
 * of the day. useData picks the loaded sleeps, and SleepCard derives the total and the marks from
 * them, while the circle and the timer button ask the timer hooks. A sleep in progress therefore
 * shows in the circle, but adds nothing to the total or the timeline before it has an end.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { type ChildSleep, readSleeps } from "@/api/childSleep"
import { colorTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { ChronometerText } from "@/trackers/chronometers/ChronometerText"
import {
  useHandlePlayPauseSleep,
  useHasCurrentSleep,
  useIsRunningSleep,
  useSleepTimer,
} from "@/trackers/chronometers/useSleepTimer"
import { openTool } from "@/trackers/openTool"

import { DetailCircle } from "../Tools/card/DetailCircle"
import { Timeline, type TimelineMark } from "../Tools/card/Timeline"
import { Totals } from "../Tools/card/Totals"
import { useTimeSince } from "../Tools/card/timeSince"
import { useTimerButton } from "../Tools/card/useTimerButton"
import { WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { useWithChild } from "../Tools/useWithChild"
import { SLEEP_TOOL } from "./register"
import { getLastSleep, getSleepSummaryData } from "./sleepTotals"

/**
 * One shared array, so that the default for missing data stays identical between renders and
 * doesn't set off the useMemo in SleepCard.
 */
const NO_SLEEPS: ChildSleep[] = []
const BED = { name: "Bed", accent: "lilac" } as const

/** The parts of finished sleeps that fall on a day, oldest first. */
export const getSleepMarks = (sleeps: readonly ChildSleep[], day: string): TimelineMark[] => {
  // A sleep from 22:00 to 06:00 is clipped to 00:00 to 06:00, and one that ended exactly at
  // midnight is left out. Ends aren't clipped, so a past day would also get the sleeps after it.
  // The reversal needs the sleeps newest first and works on the new array from flatMap, not on the
  // caller's.
  const midnight = localDate(day).valueOf()
  return sleeps
    .flatMap(({ start, end }) =>
      end !== null && end > midnight
        ? [{ start: Math.max(start, midnight), end, color: colorTokens.accent.lilac.secondary }]
        : [],
    )
    .reverse()
}

/**
 * Defined outside the components, so that ChronometerText gets the same hook on each render.
 */
const useSeconds = (childId: number) => useSleepTimer(childId).seconds

interface SleepCircleProps {
  childId: number
  lastSleep?: ChildSleep
  isExample: boolean
}

/** The time of the sleep in progress, or else since the last one. */
const SleepCircle = ({ childId, lastSleep, isExample }: SleepCircleProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.SLEEP" })
  const isRunning = useIsRunningSleep(childId)
  const isSleeping = useHasCurrentSleep(childId)
  const tellTime = useTimeSince()
  const minutes = useTranslation().t("COMMON.UNIT.MINUTE")

  // A current sleep comes first, even on an example card. A paused one still counts as current,
  // but its ring stands still.
  if (isSleeping)
    return (
      <DetailCircle
        variant="lilac"
        pictogram={BED}
        caption={t("SLEEPING.TITLE")}
        value={<ChronometerText childId={childId} useSeconds={useSeconds} font="h3" />}
        ring={isRunning ? "turning" : "still"}
      />
    )
  if (isExample)
    return <DetailCircle pictogram={BED} caption={t("SLEEPING.TITLE")} value="-- : -- : --" />
  // Without a last sleep, or if that one has no end, the circle shows 0 minutes.
  return (
    <DetailCircle
      pictogram={BED}
      caption={t("AWAKENED.TITLE")}
      value={lastSleep?.end ? tellTime(lastSleep.end) : `0 ${minutes}`}
    />
  )
}

const SleepCard = ({ child, data: sleeps = NO_SLEEPS, onDismiss }: ToolCardProps<ChildSleep[]>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.SLEEP" })
  // The hooks below have to run without a child too. The code relies on -1 not being the id of a
  // child.
  const childId = child?.id ?? -1
  // Besides choosing the day of the marks, this renews the total after midnight, although
  // getSleepSummaryData doesn't take the day as an argument.
  const today = useRefreshEveryDay()
  const method = useAppSelector(state => state.sleepPreference.computeMethod)
  const { withChild, noChildAlert } = useWithChild(SLEEP_TOOL, child)
  // holdsTime and isRunning differ while a sleep is paused: its time is kept, but it doesn't run.
  const { iconButton, alert } = useTimerButton({
    type: "sleep",
    childId,
    holdsTime: useHasCurrentSleep(childId),
    isRunning: useIsRunningSleep(childId),
    playPause: useHandlePlayPauseSleep(childId),
    openAdd: withChild(() => openTool(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId })),
  })
  // The first day of the summary is today. After a sleep from 22:00 to 06:00 the timeline shows
  // six hours with either method. The total has them only with HOURS, since DAY counts the whole
  // night on the day before.
  const { total, marks } = useMemo(
    () => ({
      total: getSleepSummaryData(sleeps, method)[0].totalSleepDuration,
      marks: getSleepMarks(sleeps, today),
    }),
    [sleeps, method, today],
  )

  return (
    <WidgetCard
      testID="sleep-widget"
      title={t("TITLE")}
      isHalf
      iconButton={iconButton}
      onDismiss={onDismiss}
      onPress={withChild(() => openTool(JOURNALING_STACK.SLEEP_SCREEN, { childId }))}
    >
      <SleepCircle childId={childId} lastSleep={getLastSleep(sleeps)} isExample={!!onDismiss} />
      <Totals caption={t("DURATION")} figures={[{ sign: { pictogram: BED }, value: total }]} />
      <Timeline marks={marks} />
      {alert}
      {noChildAlert}
    </WidgetCard>
  )
}

export const sleepCard = createToolCard({
  // Gives the sleeps only if the child is sleeping or the tool is in use; SleepCard reads
  // undefined as an empty list. Both hooks stand before the condition, so that they run on each
  // render.
  useData: ({ child, lists, isInUse }) => {
    const sleeps = useMemo(() => readSleeps(lists.childSleep), [lists.childSleep])
    const isSleeping = useHasCurrentSleep(child?.id ?? -1)
    return isSleeping || isInUse ? sleeps : undefined
  },
  Card: SleepCard,
})
