/*
 * Shows the feeds on a calendar, with a legend and a card for a chosen feed. `getCalendarData`
 * turns the feeds into marks; a mark leads back to its feed through `dataId`, and that feed is
 * then drawn as a `HistoryCard`.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { ChildFeed } from "@/api/childFeeding"
import type { DateValue } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { CalendarSection } from "@/trackers/home/CalendarSection"
import { getTimeSince } from "@/trackers/home/entryDays"

import { COLOR_CONFIG } from "./colors"
import { getCalendarData } from "./getCalendarData"
import { HistoryCard } from "./HistoryCard"
import { goToEditFeedMeasure } from "./navigation"

interface WeekCalendarSectionProps {
  data: readonly ChildFeed[]
  selectedChild: Kid
  childList: readonly Kid[]
  onSelectedKidChange: (child: Kid) => void
  onDisplayEarlier: (date: DateValue) => void
  onEmptyTilePress: (time: number) => void
}

/**
 * `data` is taken out of the props because the calendar needs the marks under that name, not the
 * feeds.
 */
export const WeekCalendarSection = ({ data: feeds, ...props }: WeekCalendarSectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.LEGEND" })
  // The feeds themselves must be sorted newest first: the card takes the next item as the feed
  // before. The last one has no next item, so its earlier date is undefined. `indexOf` compares by
  // reference, which works because `findEntry` returns an object of this same list.
  const data = useMemo(() => getCalendarData(feeds), [feeds])
  return (
    <CalendarSection
      {...props}
      texts="JOURNALING.FEED"
      data={data}
      legend={[
        { label: t("BABY_BOTTLES"), color: COLOR_CONFIG.BABY_BOTTLE },
        { label: t("BREASTFEED"), color: COLOR_CONFIG.BREASTFEED },
        { label: t("BABY_BOTTLES_BREAST_MILK"), color: COLOR_CONFIG.BABY_BOTTLE_BREAST_MILK },
        { label: t("COMMENT"), icon: "info" },
      ]}
      findEntry={({ dataId }) => feeds.find(({ id }) => id === dataId)}
      renderCard={feed => (
        <HistoryCard
          measure={feed}
          timeSinceLatestMeasure={getTimeSince(feed.date, feeds[feeds.indexOf(feed) + 1]?.date)}
        />
      )}
      onEdit={goToEditFeedMeasure}
    />
  )
}
