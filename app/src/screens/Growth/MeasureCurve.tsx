/*
 * Joins a caption with the date, age and value of one measure to the chart in which that measure
 * can be pressed. A press comes back from the chart as an index in `measures`; it is stored here,
 * and returns to the chart as `selected`. Without a valid selection both captions fall back to the
 * latest measure.
 */
import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"

import type { ChildGrowthMeasure } from "@/api/childGrowth"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"
import { MeasureText } from "@/trackers/measures/MeasureText"

import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import { getMaximumMonths } from "./growthScale"
import { NormalizedCharts } from "./NormalizedCharts"

const CHART_HEIGHT = 306

interface MeasureCurveProps {
  child: Kid
  chart: DisplayedChart
  /** Oldest first. */
  measures: readonly ChildGrowthMeasure[]
}

/** A child's curve, with the measure that was pressed above it, or else the latest one. */
export const MeasureCurve = ({ child, chart, measures }: MeasureCurveProps) => {
  const { t } = useTranslation()
  // The index is kept with the list it belongs to, since it means nothing in another one. Say
  // index 1 was pressed in a list of three: when a list of four arrives, the two lists differ,
  // `selected` becomes -1 and the caption moves to the last measure.
  const [touched, setTouched] = useState({ measures, index: -1 })
  // Resets the selection when a measure is added.
  const selected = touched.measures === measures ? touched.index : -1
  // Stays the same function for the same list, so that it doesn't by itself make the memoised
  // chart render again.
  const select = useCallback((index: number) => setTouched({ measures, index }), [measures])
  const { unit, fractionDigits } = GROWTH_KINDS[chart]
  // Index -1 reads as undefined, which leads to the last measure. An empty list gives undefined
  // here too, and then the date and age are left out.
  const shown = measures[selected] ?? measures.at(-1)
  return (
    <Stack gap={16}>
      <Stack.Row align="center" gap={8}>
        <Stack grow gap={4} style={{ flexShrink: 1 }}>
          {shown && (
            <>
              <Text font="bodyMdBold">
                {t("JOURNALING.KID_GROWTH.DATE", {
                  date: localDate(shown.date).format("DD MMM YYYY"),
                })}
              </Text>
              <Text color="secondary">
                {getAgeLabel({ birthDay: child.birthDay, referenceDate: shown.date, t })}
              </Text>
            </>
          )}
        </Stack>
        <MeasureText
          value={shown?.value}
          unit={unit}
          fractionDigits={fractionDigits}
          imperialFractionDigits={0}
        />
      </Stack.Row>
      <Card padding={12}>
        <NormalizedCharts
          data={measures}
          chart={chart}
          sex={child.sex}
          initialDate={child.birthDay}
          maximumMonths={getMaximumMonths(child.birthDay)}
          selected={selected}
          onChangeSelected={select}
          height={CHART_HEIGHT}
        />
      </Card>
    </Stack>
  )
}
