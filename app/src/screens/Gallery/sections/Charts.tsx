/*
 * Shows two line charts and a histogram over fixed sample data. Each keeps its own selection here:
 * the chart reports a choice through onSelect, the state changes, and the next render passes it
 * back as a selected point, a text over the point or a highlighted bar. The data is built on load,
 * apart from the bars, which are rebuilt on each render because their colour and label depend on
 * the selection.
 */
import { useState } from "react"
import { Card } from "@/design/Card"
import { colorTokens, fontTokens } from "@/design/tokens"
import { HorizontalLine, VerticalLine } from "@/trackers/charts/ChartLines"
import { DomainText } from "@/trackers/charts/DomainText"
import { Histogram } from "@/trackers/charts/Histogram"
import { NormalizedSkiaChart } from "@/trackers/charts/NormalizedSkiaChart"
import { Section } from "../Section"

const { lilac } = colorTokens.accent

/**
 * The 25 values 0 to 24, matching the 0 to 24 x domain of the growth chart.
 */
const months = Array.from({ length: 25 }, (_, month) => month)
/**
 * Rises fast, then flattens: the square root is 0 at x 0, 0.5 at x 6 and 1 at x 24. For 5 to 17
 * that gives 5, 11 and 17.
 */
const growthCurve = (start: number, end: number) =>
  months.map(x => ({ x, y: start + (end - start) * Math.sqrt(x / 24) }))

/**
 * Ordered from the highest curve to the lowest. Both ends fall from one entry to the next, so the
 * curves never cross.
 */
const BANDS = [
  { data: growthCurve(5, 17), color: lilac.tertiary },
  { data: growthCurve(4.4, 15.3), color: lilac.tertiaryContrast },
  { data: growthCurve(3.9, 13.7), color: lilac.secondary },
  { data: growthCurve(3.3, 12.2), color: lilac.tertiaryContrast },
  { data: growthCurve(2.9, 10.8), color: lilac.tertiary },
  { data: growthCurve(2.4, 9.7), color: colorTokens.surface.primary },
]

/**
 * Each y takes its x by index, so both lists must keep the same length; an extra weight would get
 * an undefined x.
 */
const WEIGHTS = [3.4, 4.6, 5.5, 6.3, 6.9, 7.8, 8.9, 9.5].map((y, index) => ({
  x: [0, 1, 2.2, 3, 4.1, 6, 9, 12][index],
  y,
}))

/**
 * Days 0 to 14 swing around 36.4 and later ones around 36.9, by at most 0.15, so all stay within
 * the 36 to 38 domain.
 */
const TEMPERATURES = Array.from({ length: 28 }, (_, day) => ({
  x: day + 0.5,
  y: 36.4 + (day > 14 ? 0.5 : 0) + 0.15 * Math.sin(day * 2.3),
}))

/**
 * Nine values, one per unit of the 0 to 9 domain, each bar placed at index + 0.5. The negative one
 * is why the y domain starts below zero.
 */
const GAINS = [0.4, 0.8, 1.2, -0.6, 1.9, 2.1, 1.6, 1.2, 0.5]

export const Charts = () => {
  const [weight, setWeight] = useState<number>()
  const [temperature, setTemperature] = useState<number>()
  // Compared with each bar's index; while undefined it matches none, so no bar is labelled or
  // highlighted.
  const [month, setMonth] = useState<number>()
  // Tested against undefined rather than for truth, since index 0 is a valid choice.
  const chosenTemperature = temperature === undefined ? undefined : TEMPERATURES[temperature]

  return (
    <>
      <Section title="Measures over bands">
        <Card padding={12}>
          <NormalizedSkiaChart
            testID="growthChart"
            height={260}
            referenceData={BANDS}
            plottedData={WEIGHTS}
            xDomain={[0, 24]}
            yDomain={[0, 18]}
            selectedPoint={weight}
            onSelect={setWeight}
          />
        </Card>
      </Section>
      <Section title="Measures with marks of their own">
        <Card padding={12}>
          <NormalizedSkiaChart
            testID="temperatureChart"
            height={240}
            marginLeft={32}
            plottedData={TEMPERATURES}
            xDomain={[0, 28]}
            yDomain={[36, 38]}
            yLabels={{ count: 7, minStep: 0.1 }}
            horizontalGridProps={{ dashed: [12, 8] }}
            font={{ ...fontTokens.tag, fontSize: 11 }}
            tension={0.9}
            selectedPoint={temperature}
            onSelect={setTemperature}
          >
            <HorizontalLine
              y={36.03}
              xMin={0}
              xMax={5}
              color={colorTokens.accent.danger.primary}
              strokeWidth={4}
            />
            <VerticalLine x={14} dashed={[6, 4]} strokeWidth={2} />
            {chosenTemperature && (
              <DomainText
                {...chosenTemperature}
                yMargin={-12}
                text={`${chosenTemperature.y.toFixed(1)}°C`}
                color={colorTokens.content.primary}
              />
            )}
          </NormalizedSkiaChart>
        </Card>
      </Section>
      <Section title="Histogram">
        <Card padding={12}>
          <Histogram
            testID="histogram"
            height={256}
            data={GAINS.map((y, index) => ({
              x: index + 0.5,
              y,
              label: `${y.toFixed(1)} kg`,
              withLabel: index === month,
              color: index === month ? lilac.primary : colorTokens.content.secondary,
            }))}
            xDomain={[0, 9]}
            yDomain={[-1.5, 3]}
            labels={GAINS.map((_, index) => index + 0.5)}
            labelFormatter={(_, index) => `M${index + 1}`}
            onSelect={setMonth}
          />
        </Card>
      </Section>
    </>
  )
}
