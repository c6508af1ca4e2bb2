/*
 * Shows the chart of one week in a card of fixed height under a translated title with its date
 * range. Width and key stay with the card; the other props go on to AnimatedChart unchanged.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { AnimatedChart, type AnimatedChartProps } from "./AnimatedChart"
import type { WeekRange } from "./graphWeek"

const CARD_HEIGHT = 216

/**
 * Finds a day number at either end of a text, with its dot if it has one: "12" in "12 May".
 */
const DAY = /^\d+\.?|\d+\.?$/

/** Names the month once when the whole week lies in it: "12 - 18 May", "május 12. - 18." */
export const formatWeekRange = (range: WeekRange) => {
  const [start, end] = [localDate(range.start), localDate(range.end)]
  const [startDate, endDate] = [start, end].map(date => date.format("D MMMM"))
  if (start.month() !== end.month()) return { startDate, endDate }
  // Where the day comes first, the start loses its month; otherwise the end does.
  return /^\d/.test(startDate)
    ? { startDate: startDate.match(DAY)?.[0], endDate }
    : { startDate, endDate: endDate.match(DAY)?.[0] }
}

type GraphCardProps = AnimatedChartProps & {
  width: number
  /** Change it to draw and animate the chart again. */
  chartKey?: string
}

/**
 * A new chartKey remounts the chart, which drops its state. With a line, the left padding shrinks
 * because the y axis already fills that side.
 */
export const GraphCard = memo(({ width, chartKey, ...chart }: GraphCardProps) => {
  const { t } = useTranslation()
  return (
    <Card width={width} height={CARD_HEIGHT} alignSelf="center" paddingTop={16} gap={16}>
      <Stack paddingHorizontal={16}>
        <Text font="bodyMdBold">
          {t("THERAPY.DEFAULT.DASHBOARD.TABS.TOOLS.PAGINATION", formatWeekRange(chart.weekRange))}
        </Text>
      </Stack>
      <Stack paddingLeft={chart.lineData ? 4 : 16} paddingRight={16}>
        <AnimatedChart key={chartKey} {...chart} />
      </Stack>
    </Card>
  )
})
