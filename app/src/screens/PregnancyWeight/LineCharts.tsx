/*
 * Draws the weights as a curve over the months of the pregnancy, with a line for today and a
 * selectable point. Dates become months counted from `start`, and the y domain follows from the
 * resulting points. A touch stores the index of the nearest point, which goes back into the
 * computation of the points and into `PointChart`. After a loss, the marks that refer to today and
 * to the end are left out.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import type { UserWeightMeasure } from "@/api/userWeights"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import type { Range } from "@/domain/numbers"
import { useIsAfterLoss } from "@/store/slices/user"
import { axisLabels } from "@/trackers/charts/axisLabels"
import { VerticalLine } from "@/trackers/charts/ChartLines"
import { DomainText } from "@/trackers/charts/DomainText"
import { nearestIndex } from "@/trackers/charts/geometry"
import { LineChart } from "@/trackers/charts/LineChart"
import { PointChart } from "@/trackers/charts/PointChart"
import { getChartScale, getChartStartDate, getDataOnScale } from "@/trackers/charts/timeScale"
import { XAxis } from "@/trackers/charts/XAxis"
import { YAxis } from "@/trackers/charts/YAxis"
import { ZoomContainer } from "@/trackers/charts/ZoomContainer"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { getCurvePoints } from "./weightCurve"

/** In months, from the last period to shortly after the due day. */
const X_DOMAIN: Range = [0, 9.7]
const COLOR = colorTokens.accent.lilac.primary
const TENSION = 0.9

/**
 * The distance of the text "Today" from its line. It stands before the line, or after it early in
 * the pregnancy.
 */
const TODAY_MARGIN = 38
/**
 * In months, like `X_DOMAIN`. With today at 1.5 the text gets a margin of 38, and from 2 on it
 * gets -38.
 */
const EARLY = 2

interface LineChartsProps {
  /** Oldest first. */
  weights: readonly UserWeightMeasure[]
  pregnancyStart: string
  height?: number
}

/** The weight over the months of a pregnancy. */
export const LineCharts = ({ weights, pregnancyStart, height = 200 }: LineChartsProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.WEIGHT.CHART" })
  const isImperial = useIsImperial("kg")
  // An index into `points`, undefined until the first touch. A touch on a chart without points
  // selects nothing.
  const [selected, setSelected] = useState<number>()
  // A number and not a date object, because `useMemo` compares by identity and a fresh object
  // would rebuild the points each time.
  const start = getChartStartDate(pregnancyStart, 3, "weeks").valueOf()
  const points = useMemo(
    () => getCurvePoints(weights, start, isImperial, selected),
    [weights, start, isImperial, selected],
  )
  // Uses the same `height` as the container below; the two must agree for the scale to fit the
  // drawing.
  const yDomain = getChartScale(points, { height, reserved: 90 })
  const isAfterLoss = useIsAfterLoss()
  // Puts the current moment on the same time scale, counted from the same `start`. The value is
  // the upper end of the y domain, which places the text "Today" at the top; the line uses only
  // `x`.
  const [today] = getDataOnScale([{ date: Date.now(), value: yDomain[1] }], start)

  // The text for today is dropped once today lies past 9.7 months, though the line is still
  // rendered. On the x axis the label at 0 gets the start unit, as 0 is falsy, and the one at 9.7
  // the end unit. After a loss only the label at 0 remains.
  return (
    <>
      <Text font="bodySm" color="secondary">
        {t("Y_UNIT")}
      </Text>
      <ZoomContainer
        testID="weightChart"
        height={height}
        xDomain={X_DOMAIN}
        yDomain={yDomain}
        marginLeft={32}
        marginRight={32}
        onTouch={({ x }) => points.length && setSelected(nearestIndex(points, x))}
      >
        <XAxis
          labels={isAfterLoss ? X_DOMAIN.slice(0, 1) : X_DOMAIN}
          labelFormatter={value => t(value ? "X_END_UNIT" : "X_START_UNIT")}
          yCanvasOffset={24}
          yLabelDelta={8}
        />
        <YAxis yValues={axisLabels(...yDomain, 7, 1)} />
        {!isAfterLoss && (
          <VerticalLine
            x={today.x}
            color={colorTokens.content.subtle}
            strokeWidth={2}
            dashed={[6, 4]}
          />
        )}
        {!isAfterLoss && today.x <= X_DOMAIN[1] && (
          <DomainText
            {...today}
            xMargin={today.x < EARLY ? TODAY_MARGIN : -TODAY_MARGIN}
            yMargin={8}
            text={t("TODAY")}
            color={colorTokens.content.secondary}
          />
        )}
        <LineChart data={points} color={COLOR} startOpacity={0.6} tension={TENSION} withAnimation />
        <PointChart data={points} color={COLOR} selectedPoint={selected} />
      </ZoomContainer>
    </>
  )
}
