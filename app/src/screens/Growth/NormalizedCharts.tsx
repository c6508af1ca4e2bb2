/*
 * Draws a child's measures over the reference curves for the same sex and kind, with a caption for
 * one measure. The reference table and the measures are both metric; they are put on one age scale
 * and converted to one unit before the y range is taken from them together. The Skia chart counts
 * the points it draws, while callers count the measures in `data`, so indexes are translated on
 * the way in and on the way out.
 */
import { memo, useMemo } from "react"
import { useTranslation } from "react-i18next"

import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import type { Gender } from "@/domain/user"
import { NormalizedSkiaChart } from "@/trackers/charts/NormalizedSkiaChart"
import { getDataOnScale } from "@/trackers/charts/timeScale"
import { MeasureText } from "@/trackers/measures/MeasureText"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import {
  getOMSDataType,
  getOMSReferenceData,
  type OMSCurve,
  orderedOMSCurve,
  useReferenceTable,
} from "./growthReference"
import { getAgeScale, getChartUnit, getRoundDomain } from "./growthScale"

const { lilac } = colorTokens.accent

/**
 * The colours of the areas. Each covers those above it, so that bands remain: the darker, the more
 * common.
 */
const BANDS: Record<OMSCurve, string> = {
  SD3: "#EADDFF",
  SD2: "#C5AAF2",
  SD1: lilac.primary,
  SD0: lilac.primary,
  SD1neg: "#C5AAF2",
  SD2neg: "#EADDFF",
  SD3neg: colorTokens.primitives.white,
}
/**
 * From the highest curve to the lowest, the order of painting that the colours rely on. `reverse`
 * changes its array in place, hence the copy, which leaves the shared order as it is.
 */
const reversedOrderedOMSCurve = [...orderedOMSCurve].reverse()

interface DatedValue {
  date: string
  /** In kilograms or centimetres. */
  value: number
}

interface NormalizedChartsProps {
  /** Oldest first. */
  data?: readonly DatedValue[]
  chart: DisplayedChart
  sex: Gender
  /** The day of birth. */
  initialDate: string
  maximumMonths?: number
  /** The index in `data` of the measure in the caption: the last one when absent. */
  selected?: number
  /**
   * Receives an index in `data`, not one among the drawn points.
   */
  onChangeSelected?: (index: number) => void
  height?: number
}

/**
 * One shared array, so that a missing `data` is the same value on each render and the memos below
 * keep their results.
 */
const NO_DATA: readonly DatedValue[] = []

/** A child's measures, over bands that show those of other children. */
export const NormalizedCharts = memo(
  ({
    data = NO_DATA,
    chart,
    sex,
    initialDate,
    maximumMonths = 6,
    selected = -1,
    onChangeSelected,
    height,
  }: NormalizedChartsProps) => {
    const { t } = useTranslation()
    const { unit: metricUnit, fractionDigits } = GROWTH_KINDS[chart]
    const isImperial = useIsImperial(metricUnit)
    const reading = useReferenceTable(getOMSDataType(chart, sex))
    const table = reading.data
    // Up to 6 months the axis counts five weeks to a month, so 6 gives a span of 30 weeks; 7 gives
    // 7 months. The curves and the points must use the same unit, or they wouldn't line up.
    const { unit, span } = getAgeScale(maximumMonths)
    const { label } = getChartUnit(chart, isImperial)

    // Empty until the table has loaded. `convert` is fetched inside the callback because
    // `getChartUnit` makes a new function at each call, which as a dependency would run this on
    // each render.
    const referenceData = useMemo(() => {
      if (!table) return []
      const { convert } = getChartUnit(chart, isImperial)
      const curves = getOMSReferenceData(table, initialDate, span, unit)
      return reversedOrderedOMSCurve.map(curve => ({
        color: BANDS[curve],
        data: curves[curve].map(({ x, y }) => ({ x, y: convert(y) })),
      }))
    }, [table, chart, isImperial, initialDate, span, unit])

    // The positions in `points` are used below as positions in `data`, so this has to keep one
    // point for each measure, in the same order.
    const points = useMemo(() => {
      const { convert } = getChartUnit(chart, isImperial)
      const measures = data.map(({ date, value }) => ({ date, value: convert(value) }))
      return getDataOnScale(measures, initialDate, unit)
    }, [data, chart, isImperial, initialDate, unit])

    /** The points that are drawn; the chart's indexes refer to them. */
    const drawn = useMemo(
      () => points.flatMap(({ x }, index) => (x >= 0 && x <= span ? [index] : [])),
      [points, span],
    )
    // Curves and points both count, so a child far outside the bands still fits. Values from 2.1
    // to 10.9 span 2 to 11 in whole numbers; widening these 9 to a multiple of 6 gives an axis
    // from 0 to 12.
    const [yStart, yEnd] = useMemo(() => {
      const values = [...referenceData.map(({ data }) => data), points].flat().map(({ y }) => y)
      return getRoundDomain(Math.min(...values), Math.max(...values))
    }, [referenceData, points])

    // The default of -1 finds nothing in `data`, so the last measure is shown.
    const shown = data[selected] ?? data.at(-1)
    // From an index in `data` to one among the drawn points. If the first of four measures lies
    // before birth, `drawn` is [1, 2, 3]: a selection of 2 is point 1, and a press on point 1 goes
    // back out as 2. A measure that isn't drawn gives -1, which marks no point.
    const selectedPoint = drawn.indexOf(selected)

    // The caption lies over the canvas and ignores pointers, so points beneath it can still be
    // pressed. Labels on the y axis may be 0.2 apart when it spans less than 3, as from 1.2 to
    // 2.4, and otherwise at least 1.
    return (
      <Stack minHeight={height}>
        <Loaded reading={reading}>
          <Text font="bodySm" color="secondary">
            {label}
          </Text>
          <Stack>
            <NormalizedSkiaChart
              testID="growthChart"
              height={height}
              referenceData={referenceData}
              plottedData={points}
              xDomain={[0, span]}
              yDomain={[yStart, yEnd]}
              yLabels={{ minStep: yEnd - yStart < 3 ? 0.2 : 1 }}
              lineColor={colorTokens.content.primary}
              selectedPoint={selectedPoint < 0 ? undefined : selectedPoint}
              onSelect={index => onChangeSelected?.(drawn[index])}
            />
            <Stack
              align="flex-end"
              style={{ position: "absolute", right: 20, bottom: 28, pointerEvents: "none" }}
            >
              <Text font="bodySm">{localDate(shown?.date).format("ddd D MMM")}</Text>
              <MeasureText
                value={shown?.value}
                unit={metricUnit}
                font="bodyMdBold"
                fractionDigits={fractionDigits}
                imperialFractionDigits={0}
              />
            </Stack>
          </Stack>
          <Text font="bodySm" color="secondary" align="right">
            {t(unit === "week" ? "COMMON.WEEK_plural" : "COMMON.MONTH_plural")}
          </Text>
        </Loaded>
      </Stack>
    )
  },
)
