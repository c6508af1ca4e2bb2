/*
 * Draws one sleep of the history: its times of day, its length and whether it was a night or a
 * nap. Both times lose their seconds before they are subtracted, so the length agrees with the
 * clock times shown next to it.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import { type ChildSleep, SLEEP_TYPE } from "@/api/childSleep"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { HistoryCardUI } from "@/trackers/home/HistoryCardUI"
import type { HistoryCardProps } from "@/trackers/tracker"

import { cutToMinute } from "./sleepTotals"

export const HistoryCard = memo((card: HistoryCardProps<ChildSleep>) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP.LEGEND" })
  const { type, start, end } = card.measure
  // A sleep without an end uses its start twice, so its length comes out as zero.
  const times = [start, end ?? start]
  // The length between the times as they are shown.
  const length = getDurationLabel(cutToMinute(times[1]) - cutToMinute(times[0]), "MINUTE_SHORT")
  return (
    <HistoryCardUI
      {...card}
      pictogram={{ name: type === SLEEP_TYPE.NIGHT ? "Moon" : "Sun", accent: "sea" }}
      time={times.map(time => localDate(time).format("HH:mm")).join(" - ")}
      measureLabel={`${length}, ${t(type)}`}
    >
      <Text font="bodyMdBold">{length}</Text>
    </HistoryCardUI>
  )
})
