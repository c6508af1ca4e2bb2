import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { addUnit, type DateValue } from "@/domain/dates"
import type { GraphCaption } from "../charts/WeeklyStatistics/Caption"
import type { GraphWeek } from "../charts/WeeklyStatistics/graphWeek"
import { WeekStatGraph } from "../charts/WeeklyStatistics/WeekStatGraph"
import { MeasureInfoCardUI, type MeasureStat } from "../measures/MeasureInfoCardUI"
import type { TrackerTexts } from "../tracker"
import { SectionTitle } from "./SectionTitle"

interface WeeklySectionProps {
  texts: TrackerTexts
  /** The current week first. */
  data: readonly GraphWeek[]
  captions: readonly GraphCaption[]
  chartKey?: string
  /** Controls above the chart that choose what it shows. */
  children?: ReactNode
  /** The averages of a week, by its index in `data`. */
  getAverages: (weekIndex: number) => MeasureStat[]
  onDisplayEarlier: (date: DateValue) => void
}

/** The weeks of a tracker as charts, with the averages of the visible one. */
export const WeeklySection = ({
  texts,
  data,
  children,
  getAverages,
  onDisplayEarlier,
  ...graph
}: WeeklySectionProps) => {
  const { t } = useTranslation()
  const [weekIndex, setWeekIndex] = useState(0)
  return (
    <Stack gap={16}>
      <SectionTitle>{t(`${texts}.STATISTICS.TITLE`)}</SectionTitle>
      <Text font="h3">{t(`${texts}.STATISTICS.SUB_SECTION.GRAPH`)}</Text>
      {children}
      <WeekStatGraph
        {...graph}
        data={data}
        startAnimation
        onDisplayedWeekChange={({ start }, index) => {
          setWeekIndex(index)
          // Loads one week more, so that it is there when the user swipes to it.
          onDisplayEarlier(addUnit(start, -7, "days"))
        }}
      />
      {weekIndex < data.length && (
        <>
          <Text font="h3">{t(`${texts}.STATISTICS.SUB_SECTION.WEEK_RECAP`)}</Text>
          <MeasureInfoCardUI stats={getAverages(weekIndex)} />
          <Text font="bodySm" color="secondary">
            {t("JOURNALING.WARNING_WEEKLY_STATS")}
          </Text>
        </>
      )}
    </Stack>
  )
}
