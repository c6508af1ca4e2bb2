/*
 * Draws one tool's week as a card with a heading, a column of faces and up to seven bars around a
 * middle axis. The entries of the week go through getWeekColumns, which gives a place per weekday,
 * and LEVELS turns an entry's value into height, colour and spoken label. Sizes are worked out
 * once, when the module loads, from the window's width, so bars, dots, axis and day names share
 * one grid. The bars animate themselves; the graph merely tells them whether to start.
 */
import { memo, useEffect } from "react"
import { useTranslation } from "react-i18next"
import { Animated, Easing, StyleSheet, View } from "react-native"

import { TOOL_VALUES, type ToolValue } from "@/api/therapyTools"
import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { LinearGradient } from "@/design/LinearGradient"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { getDayText } from "@/domain/dates"
import { NATIVE_DRIVER, useAnimatedValue, useReducedMotion } from "@/platform/device/motion"
import { Path, Svg } from "@/platform/media/svg"
import { formatWeekRange } from "@/trackers/charts/WeeklyStatistics/GraphCard"

import { getWeekColumns, type ToolWeek } from "./toolWeeks"

/**
 * ToolsTab builds its side margins and snapping interval from this width as well, so a change here
 * moves the paging too. A window 390 wide gives 342.
 */
export const GRAPH_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 32 - 16

const PADDING = 16
const EMOJI = 16
const GAP = 8
/**
 * What is left for the bars beside the faces: 342 - 32 - 16 - 8 = 286 in a window 390 wide. A
 * column is then about 40.9 and a bar 24.9.
 */
const WIDTH = GRAPH_WIDTH - 2 * PADDING - EMOJI - GAP
const HEIGHT = 112
const COLUMN = WIDTH / 7
const BAR = COLUMN - 16
/**
 * The axis lies at 56, which makes the heights in LEVELS 46, 16, -16 and -46. The bars thus end at
 * 10, 40, 72 and 102 from the top, close to the middles of the four faces at 8, 40, 72 and 104.
 */
const CENTRE = HEIGHT / 2

const KEYS = { keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.TOOLS" }
const DAYS = ["MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY", "SUNDAY"]
/**
 * From top to bottom, so the order has to follow the heights in LEVELS, best first.
 */
const SCALE: IconName[] = [
  "custom:RateEmojiGreat",
  "custom:RateEmojiGood",
  "custom:RateEmojiNeutralAlt",
  "custom:RateEmojiBad",
]

const { sea, mandarin, danger } = colorTokens.accent
/** How far a bar reaches above the axis, or below it, and its colour. */
const LEVELS: Record<ToolValue, { height: number; color: string; label: string }> = {
  [TOOL_VALUES.GREAT]: { height: CENTRE - 10, color: sea.primary, label: "GREAT" },
  [TOOL_VALUES.GOOD]: { height: CENTRE / 4 + 2, color: sea.secondary, label: "GOOD" },
  [TOOL_VALUES.NEUTRAL]: { height: -CENTRE / 4 - 2, color: mandarin.secondary, label: "NEUTRAL" },
  [TOOL_VALUES.BAD]: { height: 10 - CENTRE, color: danger.primary, label: "BAD" },
}

/** In ms. */
const GROWTH = { duration: 600, stagger: 33 }

/**
 * Puts 24 by 15 dots into one path, so that a single element draws them. A stroke of .01 with
 * round caps shows as a dot. The added 1 in each step pushes the last row to about 119, beyond the
 * height of 112, where it is cut off.
 */
const drawDots = () => {
  const dots: string[] = []
  for (let column = 0; column < 24; column++)
    for (let row = 0; row < 15; row++)
      dots.push(`M${0.75 + (WIDTH / 24 + 1) * column} ${0.75 + (HEIGHT / 15 + 1) * row}h.01`)
  return dots.join("")
}
const DOTS = drawDots()

/**
 * Takes no props, so memo spares it from being drawn again with its graph.
 */
const DotGrid = memo(() => (
  <Svg width={WIDTH} height={HEIGHT}>
    <Path d={DOTS} stroke={colorTokens.surface.subtle} strokeWidth={3} strokeLinecap="round" />
  </Svg>
))

interface ToolPlotChartProps {
  value: ToolValue
  column: number
  /**
   * While this is false the bar is scaled to 0 and can't be seen.
   */
  startAnimation: boolean
}

/** One day's bar. It grows from the axis, Monday's first. */
const ToolPlotChart = ({ value, column, startAnimation }: ToolPlotChartProps) => {
  const { height, color } = LEVELS[value]
  const growth = useAnimatedValue(0)
  const isStill = useReducedMotion()
  // Sunday's bar, column 6, waits 198 ms and is full after 798 ms. With reduced motion both delay
  // and duration are 0, so the bar goes straight to its end. The cleanup stops a running motion
  // before another one drives the same value.
  useEffect(() => {
    const motion = Animated.timing(growth, {
      toValue: startAnimation ? 1 : 0,
      delay: startAnimation && !isStill ? GROWTH.stagger * column : 0,
      duration: isStill ? 0 : GROWTH.duration,
      easing: Easing.out(Easing.quad),
      useNativeDriver: NATIVE_DRIVER,
    })
    motion.start()
    return () => motion.stop()
  }, [growth, startAnimation, column, isStill])

  // The sign gives the side, the absolute value the length: GREAT starts at 10 and is 46 long, BAD
  // starts at 56. The transform's origin is the edge at the axis, so scaling moves the far end and
  // leaves the foot in place.
  const rises = height > 0
  const length = Math.abs(height)
  const stops = [
    { offset: "0%", stopColor: color, stopOpacity: rises ? "0.9" : "0.1" },
    { offset: "100%", stopColor: color, stopOpacity: rises ? "0.1" : "0.9" },
  ]
  return (
    <Animated.View
      style={[
        styles.bar,
        {
          left: column * COLUMN + (COLUMN - BAR) / 2,
          top: rises ? CENTRE - length : CENTRE,
          height: length,
          transformOrigin: rises ? "bottom" : "top",
          transform: [{ scaleY: growth }],
        },
      ]}
    >
      <LinearGradient config={stops} width="100%" height="100%" />
      <View
        style={[styles.cap, { backgroundColor: color }, rises ? styles.capAbove : styles.capBelow]}
      />
    </Animated.View>
  )
}

type ToolGraphProps = Pick<ToolWeek, "values"> & { startAnimation?: boolean }

const ToolGraph = ({ values, startAnimation = false }: ToolGraphProps) => {
  const { t } = useTranslation("translation", KEYS)
  const columns = getWeekColumns(values)
  // The bars mean nothing to a screen reader, so the week is told as one label of days and values.
  // Days without an answer, or with a value that LEVELS doesn't know, are left out here and get no
  // bar below.
  const spoken = columns.flatMap((entry, column) => {
    const level = entry && LEVELS[entry.value]
    return level ? [`${t(`DAYS.${DAYS[column]}`)}: ${t(`VALUES.${level.label}`)}`] : []
  })
  return (
    <View accessible role="img" aria-label={spoken.join(", ")}>
      <Stack.Row gap={GAP} height={HEIGHT}>
        <Stack justify="space-between">
          {SCALE.map(name => (
            <Icon key={name} name={name} size={EMOJI} />
          ))}
        </Stack>
        <View style={styles.surface}>
          <DotGrid />
          {columns.map((entry, column) =>
            entry && LEVELS[entry.value] ? (
              <ToolPlotChart
                key={DAYS[column]}
                value={entry.value}
                column={column}
                startAnimation={startAnimation}
              />
            ) : null,
          )}
          <View style={styles.axis} />
        </View>
      </Stack.Row>
      <Stack.Row paddingLeft={EMOJI + GAP} paddingTop={8}>
        {DAYS.map(day => (
          <Text
            key={day}
            font="bodySm"
            align="center"
            numberOfLines={1}
            maxFontSizeMultiplier={1.3}
            style={styles.day}
          >
            {t(`DAYS.${day}`)}
          </Text>
        ))}
      </Stack.Row>
    </View>
  )
}

type ToolDataGraphProps = ToolWeek & { startAnimation?: boolean }

/** A week's answers to one tool. */
export const ToolDataGraph = memo(({ start, end, ...graph }: ToolDataGraphProps) => {
  const { t } = useTranslation("translation", KEYS)
  return (
    <Card radius="md" width={GRAPH_WIDTH} padding={PADDING} gap={16}>
      <Text font="bodyLg">
        {t("PAGINATION", formatWeekRange({ start: getDayText(start), end: getDayText(end) }))}
      </Text>
      <ToolGraph {...graph} />
    </Card>
  )
})

/**
 * The surface crops the surplus dots. The axis covers 55 to 57 and is rendered after the bars, so
 * it hides the line at 56 where they begin.
 */
const styles = StyleSheet.create({
  surface: { width: WIDTH, height: HEIGHT, overflow: "hidden" },
  axis: {
    position: "absolute",
    left: 0,
    top: (HEIGHT - 2) / 2,
    width: WIDTH,
    height: 2,
    borderRadius: 2,
    backgroundColor: colorTokens.content.secondary,
  },
  bar: { position: "absolute", width: BAR, overflow: "hidden", borderRadius: 2 },
  cap: { position: "absolute", left: 0, right: 0, height: 2 },
  capAbove: { top: 0 },
  capBelow: { bottom: 0 },
  day: { width: COLUMN },
})
