/*
 * Plots one line per mood over the weeks, with axes, count labels and week labels. The layout
 * event supplies the size, from which the scales are made, and from these come the points of the
 * lines and the places of the labels. Each line sits in its own wipe, driven by the playback
 * clock, so lines can be revealed one after another. The chart is hidden from screen readers, so
 * its user has to give the same facts in another way.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { Path, Svg } from "@/platform/media/svg"

import { Story } from "../../Stories/player/Story"
import type { AnimationWindow } from "../kit/motion"
import { Wipe } from "../kit/Reveal"
import { computeYTicks, type MoodSeries } from "./moodData"

/**
 * The left margin holds the count labels and the bottom one the week labels, so a larger label
 * needs a larger margin.
 */
const MARGIN = { top: 8, bottom: 32, left: 32, right: 24 }
const LINE = 3
const LABEL = { width: 56, height: 20 }
const { white, opacity } = colorTokens.primitives

interface Size {
  width: number
  height: number
}

interface Point {
  x: number
  y: number
}

const getScales = (data: readonly MoodSeries[], { width, height }: Size) => {
  const points = data.flatMap(({ evolution }) => evolution)
  // Several moods can share a week, so the set keeps one label for each. The comparison is numeric
  // because the default sort compares text and would put 10 before 9.
  const weeks = [...new Set(points.map(({ week }) => week))].sort((one, other) => one - other)
  // Without data both ends fall back to 0, which leads to the same branch as a single week.
  const [first = 0] = weeks
  const last = weeks.at(-1) ?? first
  // The minimum of 1 keeps `y` from dividing by zero when there are no counts or all are 0.
  const highest = Math.max(1, ...points.map(({ count }) => count))
  const plot = width - MARGIN.left - MARGIN.right
  const high = height - MARGIN.top - MARGIN.bottom
  return {
    weeks,
    highest,
    // A single week goes to the middle, as the division would be 0 / 0. Otherwise weeks are spaced
    // by their number, so a skipped week leaves a wider step. With a width of 296 the plot is 240,
    // and week 12 between 10 and 14 lands at 32 + 120 = 152.
    x: (week: number) =>
      MARGIN.left + (last === first ? plot / 2 : ((week - first) / (last - first)) * plot),
    // Screen coordinates grow downwards, so the share is inverted. With a height of 140 there are
    // 100 to fill, and a count of 3 out of 4 lands at 8 + 25 = 33.
    y: (count: number) => MARGIN.top + (1 - count / highest) * high,
  }
}

/** A curve that is horizontal at every point. */
const drawCurve = (points: readonly Point[]) =>
  points
    .map(({ x, y }, index) => {
      // The first point only moves the pen. Later ones put both control points halfway along x, at
      // the heights of the two ends: from (0, 100) to (40, 20) gives C20 100 20 20 40 20. The
      // curve therefore does not rise above or fall below its two ends.
      const before = points[index - 1]
      if (!before) return `M${x} ${y}`
      const middle = (before.x + x) / 2
      return `C${middle} ${before.y} ${middle} ${y} ${x} ${y}`
    })
    .join("")

interface MoodEvolutionChartProps {
  data: readonly MoodSeries[]
  /** The animations of the first lines; the others are visible from the start. */
  lineWindows: readonly (AnimationWindow | undefined)[]
}

/** How often each mood was noted in each week. */
export const MoodEvolutionChart = ({ data, lineWindows }: MoodEvolutionChartProps) => {
  const { t } = useTranslation()
  const { elapsedMs } = Story.usePlayback()
  // The size is unknown until the first layout, and nothing is drawn while either side is 0.
  const [size, setSize] = useState<Size>({ width: 0, height: 0 })
  const { width, height } = size
  const scales = useMemo(() => getScales(data, size), [data, size])
  const { weeks, highest, x, y } = scales
  // The points are computed once per data and size, not on each render. Their first and last x
  // also bound the wipe, with some extra for the thickness of the stroke, so a short line doesn't
  // wait for empty space to be crossed.
  const lines = useMemo(
    () =>
      data.map(({ mood, accent, evolution }) => {
        const points = evolution.map(each => ({ x: scales.x(each.week), y: scales.y(each.count) }))
        return { mood, color: colorTokens.accent[accent].secondary, points }
      }),
    [data, scales],
  )
  // This equals `y(0)`, so a count of 0 lies on the horizontal axis.
  const floor = height - MARGIN.bottom
  return (
    <View
      aria-hidden
      style={styles.chart}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize({ width: layout.width, height: layout.height })
      }
    >
      {width > 0 && height > 0 && (
        <>
          <Svg width={width} height={height}>
            <Path
              d={`M${MARGIN.left} ${MARGIN.top}V${floor}H${width}`}
              fill="none"
              stroke={`${white}${opacity[70]}`}
              strokeWidth={2}
            />
          </Svg>
          {lines.map(({ mood, color, points }, index) => (
            <Wipe
              key={mood}
              elapsedMs={elapsedMs}
              config={lineWindows[index]}
              axis="x"
              size={width}
              from={(points[0]?.x ?? 0) - LINE}
              to={(points.at(-1)?.x ?? width) + 2 * LINE}
            >
              <Svg width={width} height={height}>
                <Path
                  d={drawCurve(points)}
                  fill="none"
                  stroke={color}
                  strokeWidth={LINE}
                  strokeLinecap="round"
                  strokeLinejoin="round"
                />
                {/* A mood of a single week is drawn as a point. */}
                <Path
                  d={points.map(point => `M${point.x} ${point.y}h0.01`).join("")}
                  stroke={color}
                  strokeWidth={3 * LINE}
                  strokeLinecap="round"
                />
              </Svg>
            </Wipe>
          ))}
          {computeYTicks(highest).map(count => (
            <Text
              key={count}
              font="bodyMdBold"
              color="primaryInverse"
              align="right"
              maxFontSizeMultiplier={1.2}
              style={[styles.count, { top: y(count) - LABEL.height / 2 }]}
            >
              {count}
            </Text>
          ))}
          {weeks.map(week => (
            <Text
              key={week}
              font="bodyMdBold"
              color="primaryInverse"
              align="center"
              maxFontSizeMultiplier={1.1}
              style={[styles.week, { left: x(week) - LABEL.width / 2 }]}
            >
              {t("COMMON.AMENORRHEA_WEEKS_SHORT", { count: week })}
            </Text>
          ))}
        </>
      )}
    </View>
  )
}

/**
 * The line height of both labels comes from LABEL, as the chart subtracts half of its height or
 * width to centre a label on its tick.
 */
const styles = StyleSheet.create({
  chart: { flex: 1, minHeight: 120 },
  count: { position: "absolute", left: 0, width: 22, lineHeight: LABEL.height },
  week: { position: "absolute", bottom: 0, width: LABEL.width, lineHeight: LABEL.height },
})
