/*
 * Builds the feeding card of the tools: a circle for the feed in progress or the last one, two
 * figures for today and a timeline of today's feeds. The useData hook at the end reads the stored
 * list, and FeedCard derives everything it shows from that list plus the state of the breastfeed
 * timer. Bottles come from the list alone, while a breastfeed can also be in progress, which
 * changes the circle, the figures and what the add button opens.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { type ChildFeed, readFeeds } from "@/api/childFeeding"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { formatDuration, getDurationLabel } from "@/trackers/chronometers/durations"
import {
  useHandlePlayPauseBreastfeed,
  useHasCurrentBreastfeed,
  useIsRunningBreastfeed,
} from "@/trackers/chronometers/useBreastfeedTimer"
import { MeasureText } from "@/trackers/measures/MeasureText"
import { openTool } from "@/trackers/openTool"

import { DetailCircle } from "../Tools/card/DetailCircle"
import { Timeline, type TimelineMark } from "../Tools/card/Timeline"
import { type Figure, Totals } from "../Tools/card/Totals"
import { useTimeSince } from "../Tools/card/timeSince"
import { useTimerButton } from "../Tools/card/useTimerButton"
import { WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { useWithChild } from "../Tools/useWithChild"
import { BreastfeedTimeText } from "./BreastfeedTimeText"
import { FRACTION_DIGITS, FRACTION_DIGITS_IMPERIAL, UNIT } from "./bottle"
import { countBottles, createFeedTotals, type FeedDay, getDurationSeconds } from "./feedTotals"
import { getLastFeed, openAddMeal } from "./navigation"
import { FEED_TOOL } from "./register"

/**
 * One shared array, so that the default for missing data keeps its identity between renders and
 * doesn't make the useMemo in FeedCard run again.
 */
const NO_FEEDS: ChildFeed[] = []
/**
 * A bottle is drawn with this fixed length of half an hour, since its mark is made from a start
 * time alone.
 */
const BOTTLE_TIME = 30 * 60_000
const { lilac, mandarin } = colorTokens.accent

const BREAST = { pictogram: { name: "Breast" } } as const
const BOTTLE = { pictogram: { name: "BabyBottle", accent: "mandarin" } } as const
const NAMES = "JOURNALING.FEED.SUMMARY.LABEL"

/**
 * A breastfeed gets its real length: 300 seconds left and 120 right end the mark 420,000 ms after
 * its start.
 */
const getMark = (feed: ChildFeed): TimelineMark =>
  feed.type === "BREAST"
    ? {
        start: feed.date,
        end: feed.date + getDurationSeconds(feed) * 1000,
        color: lilac.secondary,
      }
    : { start: feed.date, end: feed.date + BOTTLE_TIME, color: mandarin.secondary }

/** The figures to show of a day with breastfeeds, bottles or both. */
export const getFeedFigures = (day: FeedDay, isFeeding: boolean): Figure[] => {
  const bottles = countBottles(day)
  const breastfeeds: Figure = {
    sign: BREAST,
    name: `${NAMES}.BREASTFEED.NUMBER`,
    value: day.breastfeedCount,
  }
  // Also the result for a day without feeds: a count of 0 and an empty duration. A breastfeed in
  // progress skips this, because its time isn't in the totals yet and is already running in the
  // circle.
  if (!bottles && !isFeeding) {
    const value = getDurationLabel(day.breastfeedTimeSeconds * 1000)
    return [
      breastfeeds,
      { sign: { icon: { name: "history" } }, name: `${NAMES}.BREASTFEED.DURATION`, value },
    ]
  }
  const bottleCount: Figure = { sign: BOTTLE, name: `${NAMES}.BABY_BOTTLE.NUMBER`, value: bottles }
  // Two figures are returned in each case, so a mixed day shows both counts and leaves out
  // duration and volume. Two bottles without a breastfeed go on to the volume below.
  if (day.breastfeedCount || isFeeding) return [breastfeeds, bottleCount]
  const volume = (
    <MeasureText
      font="h4"
      value={day.babyBottleQuantityMl}
      unit={UNIT}
      fractionDigits={FRACTION_DIGITS}
      imperialFractionDigits={FRACTION_DIGITS_IMPERIAL}
    />
  )
  return [
    bottleCount,
    {
      sign: { icon: { name: "local_drink", accent: "mandarin" } },
      name: `${NAMES}.BABY_BOTTLE.VOLUME`,
      value: volume,
    },
  ]
}

interface FeedCircleProps {
  childId: number
  lastFeed?: ChildFeed
  isExample: boolean
}

/** The time of the breastfeed in progress, or else since the last feed. */
const FeedCircle = ({ childId, lastFeed, isExample }: FeedCircleProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.MEAL" })
  const isFeeding = useHasCurrentBreastfeed(childId)
  const isRunning = useIsRunningBreastfeed(childId)
  const tellTime = useTimeSince()
  // A second, unprefixed translator, as this key lies outside the widget's prefix. It has to stay
  // above the early returns like the other hooks, because React needs the same hooks in the same
  // order on each render.
  const minutes = useTranslation().t("COMMON.UNIT.MINUTE")

  if (isFeeding)
    return (
      <DetailCircle
        variant="lilac"
        {...BREAST}
        caption={t("BREASTFEEDING.TITLE")}
        value={<BreastfeedTimeText childId={childId} font="h3" />}
        ring={isRunning ? "turning" : "still"}
      />
    )
  if (lastFeed?.type === "BOTTLE")
    return (
      <DetailCircle
        variant="mandarin"
        {...BOTTLE}
        caption={t("LAST_BOTTLE.TITLE")}
        value={tellTime(lastFeed.date)}
      />
    )
  // What is left here is a breastfeed or no feed at all. Without a feed both sides fall back to 0
  // and the time is shown as dashes.
  const { leftBreastDurationSecond: left = 0, rightBreastDurationSecond: right = 0 } =
    lastFeed ?? {}
  return (
    <DetailCircle
      variant="lilac"
      {...BREAST}
      caption={t("LAST_BREASTFEED.TITLE")}
      value={lastFeed ? tellTime(lastFeed.date) : `-- ${minutes}`}
    >
      {!isExample && (
        <Text font="bodySm" color="secondary">
          {t("BREAST_DURATION.LEFT", { count: formatDuration(left) as unknown as number })} -{" "}
          {t("BREAST_DURATION.RIGHT", { count: formatDuration(right) as unknown as number })}
        </Text>
      )}
    </DetailCircle>
  )
}

const FeedCard = ({ child, data: feeds = NO_FEEDS, onDismiss }: ToolCardProps<ChildFeed[]>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.MEAL" })
  // Hooks can't be skipped when there is no child, so they get -1 as an id instead.
  const childId = child?.id ?? -1
  // As a dependency of the useMemo below, a new day recomputes the figures and marks even if the
  // list stays the same.
  const today = useRefreshEveryDay()
  const isFeeding = useHasCurrentBreastfeed(childId)
  const { withChild, noChildAlert } = useWithChild(FEED_TOOL, child)
  const { iconButton, alert } = useTimerButton({
    type: "breastfeed",
    childId,
    holdsTime: isFeeding,
    isRunning: useIsRunningBreastfeed(childId),
    playPause: useHandlePlayPauseBreastfeed(childId),
    openAdd: withChild(owner =>
      openAddMeal(owner, feeds, isFeeding ? { latestMeasure: "BREAST" } : undefined),
    ),
  })
  // The list is expected newest first, as getLastFeed relies on too, so reversing puts the marks
  // in order of time. It reverses the array made by filter and map, not the shared feeds.
  const { figures, marks } = useMemo(
    () => ({
      figures: getFeedFigures(createFeedTotals(feeds)(today), isFeeding),
      marks: feeds
        .filter(({ day }) => day === today)
        .map(getMark)
        .reverse(),
    }),
    [feeds, today, isFeeding],
  )

  return (
    <WidgetCard
      testID="meal-widget"
      title={t("TITLE")}
      isHalf
      iconButton={iconButton}
      onDismiss={onDismiss}
      onPress={withChild(() => openTool(JOURNALING_STACK.CHILD_FEED_SCREEN, { childId }))}
    >
      <FeedCircle childId={childId} lastFeed={getLastFeed(feeds)} isExample={!!onDismiss} />
      <Totals caption={t("TOTAL_DAY")} figures={figures} />
      <Timeline marks={marks} />
      {alert}
      {noChildAlert}
    </WidgetCard>
  )
}

export const feedCard = createToolCard({
  useData: ({ child, lists, isInUse }) => {
    const feeds = useMemo(() => readFeeds(lists.childFeeding), [lists.childFeeding])
    const isFeeding = useHasCurrentBreastfeed(child?.id ?? -1)
    // Undefined stands for a tool that isn't in use. A breastfeed in progress counts as use even
    // before the first feed is saved.
    return isFeeding || isInUse ? feeds : undefined
  },
  Card: FeedCard,
})
