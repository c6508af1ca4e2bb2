/*
 * Draws one cycle's temperatures as a curve over day numbers, with coloured strips near the bottom
 * for the period, the fertile days and ovulation. The measures go through getPoints, which keeps
 * those between start and end and puts them in the shown unit, and the result is both plotted and
 * used to resolve taps. The selection is held here as an index into that array, while the parent
 * hears only the measure's id.
 */
import { useEffect, useMemo, useState } from "react"

import type { BaseTemperatureMeasure } from "@/api/cycleTemperatures"
import {
  FERTILITY_BASE_COLOR,
  MENSTRUATION_BASE_COLOR,
  OVULATION_COLOR,
} from "@/design/cycleColors"
import { colorTokens, fontTokens } from "@/design/tokens"
import { differenceInDays } from "@/domain/calendarDays"
import { CYCLE_DURATION_DEFAULT } from "@/domain/cycle"
import { formatNumber, type Range } from "@/domain/numbers"
import { HorizontalLine } from "@/trackers/charts/ChartLines"
import { DomainText } from "@/trackers/charts/DomainText"
import { NormalizedSkiaChart } from "@/trackers/charts/NormalizedSkiaChart"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { getMarks, getPoints, SCALES } from "./chartData"

const AXIS_FONT = { ...fontTokens.tag, fontSize: 11 }
const GRID = { color: colorTokens.content.secondary, dashed: [12, 8] } as const
const Y_LABELS = { count: 7, minStep: 0.1 }
/** What is shown without a cycle. */
const USUAL_LAST_DAY = CYCLE_DURATION_DEFAULT - 1
/**
 * One shared array, because a new [] on each render would recompute the points and so run the
 * effect that clears the selection.
 */
const NO_MEASURES: BaseTemperatureMeasure[] = []

interface MarkProps {
  range?: Range
  y: number
  color: string
  strokeWidth: number
}

/**
 * The ranges that getMarks leaves undefined, as it does when fertility is hidden, draw nothing.
 */
const Mark = ({ range, ...line }: MarkProps) =>
  range ? <HorizontalLine xMin={range[0]} xMax={range[1]} {...line} /> : null

interface TemperatureChartProps {
  data?: readonly BaseTemperatureMeasure[]
  /** The first and the last day of the cycle, "YYYY-MM-DD". */
  start: string
  end: string
  height: number
  /** The cycle's length, or the one that is expected of it. */
  durationDays: number
  /**
   * The default applies only when the prop is left out: a 0 is kept and gives the period the range
   * [0, 0].
   */
  menstruationDurationDays?: number
  withFertility: boolean
  onSelected: (id: BaseTemperatureMeasure["id"]) => void
}

/** The temperatures of a cycle over its days; a tap tells the nearest one. */
export const TemperatureChart = ({
  data = NO_MEASURES,
  start,
  end,
  height,
  durationDays,
  menstruationDurationDays = 3,
  withFertility,
  onSelected,
}: TemperatureChartProps) => {
  const isImperial = useIsImperial("°C")
  const { unit, yDomain } = SCALES[isImperial ? "imperial" : "metric"]
  const points = useMemo(
    () => getPoints(data, { start, end }, isImperial),
    [data, start, end, isImperial],
  )
  // A place in points and not an id, so it means nothing once the array is another one.
  const [selected, setSelected] = useState<number>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another point has that place now
  useEffect(() => setSelected(undefined), [points])

  // From 2024-03-03 to 2024-03-30 this is 27. It is 0 when both dates are the same, and the axis
  // then ends at USUAL_LAST_DAY, since a domain from 0 to 0 has no width.
  const lastDay = differenceInDays(start, end)
  const marks = getMarks(durationDays, menstruationDurationDays, withFertility)
  // Just above the lower edge of either scale: 36.001 in °C, 96.501 in °F. Ovulation overrides the
  // width with 10.
  const mark = { y: yDomain[0] + 0.001, strokeWidth: 6 }
  // Compared with undefined because index 0 is a valid choice. When the points have just become
  // fewer, at() can give undefined until the effect has run, and the label is then left out.
  const chosen = selected === undefined ? undefined : points.at(selected)
  return (
    <NormalizedSkiaChart
      testID="temperatureChart"
      height={height}
      plottedData={points}
      xDomain={[0, lastDay || USUAL_LAST_DAY]}
      yDomain={yDomain}
      horizontalGridProps={GRID}
      yLabels={Y_LABELS}
      marginLeft={32}
      font={AXIS_FONT}
      tension={0.9}
      selectedPoint={selected}
      onSelect={index => {
        setSelected(index)
        onSelected(points[index].id)
      }}
    >
      <Mark {...mark} range={marks.period} color={MENSTRUATION_BASE_COLOR} />
      <Mark {...mark} range={marks.fertile} color={FERTILITY_BASE_COLOR} />
      <Mark {...mark} range={marks.ovulation} color={OVULATION_COLOR} strokeWidth={10} />
      {chosen && (
        <DomainText
          x={chosen.x}
          y={chosen.y}
          yMargin={-10}
          text={`${formatNumber(chosen.y.toFixed(1))}${unit}`}
        />
      )}
    </NormalizedSkiaChart>
  )
}
