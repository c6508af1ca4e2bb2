/*
 * Draws one chart from 2,000 fixed points.
 */
import { Card } from "@/design/Card"
import { NormalizedSkiaChart } from "@/trackers/charts/NormalizedSkiaChart"
import { Section } from "../Section"

/**
 * Built once on load, so each render passes the same array. y stays between 8 and 92, inside the 0
 * to 100 domain.
 */
const POINTS = Array.from({ length: 2000 }, (_, index) => ({
  x: index,
  y: 50 + 30 * Math.sin(index / 90) + 12 * Math.sin(index * 1.7),
}))

/** A long history, to measure how a chart opens and moves. */
export const BigChart = () => (
  <Section title="2,000 points">
    <Card padding={12}>
      <NormalizedSkiaChart
        testID="bigChart"
        plottedData={POINTS}
        xDomain={[0, 1999]}
        yDomain={[0, 100]}
      />
    </Card>
  </Section>
)
