/*
 * Builds the three mood slides: an introduction, a ring with the share of each mood, and a chart
 * of moods by week. The captions take their timing from the charts, appearing as their segment or
 * line is completed, and everything follows the same playback clock. Without a `mood` the ring
 * slide shows an empty ring under a lock. The weekly slide needs at least two weeks, and otherwise
 * shows sample data under a lock.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"
import Animated, { Easing, useAnimatedStyle, useReducedMotion } from "react-native-reanimated"

import type { WrapMood } from "@/api/pregnancyWrap"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { Story } from "../../Stories/player/Story"
import { FreeSquare } from "../kit/FreeSquare"
import {
  type AnimationWindow,
  getAnimationRange,
  makeStaggerConfig,
  useFadeUpAnimation,
  useScaleInBounceAnimation,
} from "../kit/motion"
import { SectionIntro } from "../kit/SectionIntro"
import { SlideHeader } from "../kit/SlideHeader"
import { StoryLock } from "../kit/StoryLock"
import { StoryPillTightText } from "../kit/StoryPill"
import { BELOW_HEADER, SLIDE_MARGIN } from "../kit/slideSizes"
import { WrapSlide } from "../kit/WrapSlide"
import { useItemName } from "../useItemName"
import { MoodDonutChart } from "./MoodDonutChart"
import { MoodEvolutionChart } from "./MoodEvolutionChart"
import {
  buildMoodSegments,
  MOOD_EVOLUTION_SAMPLE,
  type MoodSegment,
  type MoodSeries,
  prepareData,
} from "./moodData"

const PREFIX = { keyPrefix: "WRAP.PREGNANCY.MOOD" }

export const PregnancyWrapStoryMoodIntro = () => {
  const { t } = useTranslation("translation", PREFIX)
  return (
    <SectionIntro
      accent="lilac"
      title={t("INTRO.TITLE")}
      label={t("INTRO.SUBTITLE")}
      next={t("INTRO.CTA")}
      icon="partly_cloudy_day"
    />
  )
}

/**
 * Both the sweep of the ring and the captions use this duration, which keeps them in step. A
 * segment with offset 0.5 and ratio 0.3 ends at 0.8 of the ring, so its caption starts at 2400 ms
 * and is complete at 2700 ms.
 */
const CHART_REVEAL_DURATION = 3000
const CAPTION_TIME = 300
/**
 * The row height and the gap are used in the styles and in the climb of the captions. Together
 * they make a step of 44 per row, so the styles must keep using these constants.
 */
const CAPTION_ROW_HEIGHT = 32
const CAPTIONS_GAP = 12
/** The width of a mood's name, beside its percentage. */
const MOOD_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * SLIDE_MARGIN - 90
/** With more moods, two share a row. */
const MOST_ROWS = 4

/** The time at which a segment is fully revealed. */
const getCaptionWindow = ({ ratio, offset }: MoodSegment) => ({
  duration: CAPTION_TIME,
  offset: (ratio + offset) * CHART_REVEAL_DURATION,
})

/**
 * Each caption is a component because it needs an animation hook of its own. Percentages are
 * rounded one by one, so their sum can differ from 100: three equal shares show 33% each.
 */
const Caption = ({ segment }: { segment: MoodSegment }) => {
  const { elapsedMs } = Story.usePlayback()
  const nameOf = useItemName()
  const look = useScaleInBounceAnimation({ elapsedMs, config: getCaptionWindow(segment) })
  return (
    <Animated.View style={[styles.caption, look]}>
      <Text font="bodyXlBold" color="primaryInverse" tabularNums maxFontSizeMultiplier={1.2}>
        {`${Math.round(segment.ratio * 100)}%`}
      </Text>
      <StoryPillTightText
        accent={segment.accent}
        label={nameOf(segment.mood)}
        width={MOOD_WIDTH}
        font="bodyLgBold"
        style={styles.mood}
      />
    </Animated.View>
  )
}

const easeOut = Easing.out(Easing.cubic)

/** New captions appear in the lowest row, and move the earlier ones up. */
const GraphCaptions = ({ segments }: { segments: readonly MoodSegment[] }) => {
  const { elapsedMs } = Story.usePlayback()
  const isStill = useReducedMotion()
  const isColumn = segments.length <= MOST_ROWS
  // The first caption is left out, since only the captions after it push the column up. With
  // wrapped rows or reduced motion the list is empty, and the captions stay in their final places.
  const moments = isColumn && !isStill ? segments.slice(1).map(getCaptionWindow) : []
  // Each caption still to come moves the column down by one row. With four captions the shift
  // starts at 3 * 44 = 132, which puts the first in the lowest row, and it shrinks by 44 as each
  // later one arrives. At 0 the column is where the layout put it.
  const climb = useAnimatedStyle(() => {
    let below = 0
    for (const moment of moments)
      below += 1 - easeOut(getAnimationRange({ ms: elapsedMs.value, ...moment }))
    return { transform: [{ translateY: below * (CAPTION_ROW_HEIGHT + CAPTIONS_GAP) }] }
  })
  return (
    <Animated.View style={[isColumn ? styles.column : styles.flow, climb]}>
      {segments.map(segment => (
        <Caption key={segment.mood} segment={segment} />
      ))}
    </Animated.View>
  )
}

const REVEAL = { duration: CHART_REVEAL_DURATION }
const DONUT_SIZE = 0.8 * DEVICE_CONSTANTS.WINDOW_WIDTH

export const PregnancyWrapStoryMoodGraph = ({ mood }: { mood?: WrapMood }) => {
  const { t } = useTranslation("translation", PREFIX)
  // An empty list gives the plain ring and no captions, and the reveal is left out as well, so the
  // empty state needs no branch of its own.
  const segments = mood ? buildMoodSegments(mood.distribution, mood.totalLogged) : []
  return (
    <WrapSlide
      accent="lilac"
      gap={16}
      lock={!mood && <StoryLock label={t("EMPTY_STATE")} style={styles.lock} />}
    >
      <SlideHeader title={t("GRAPH.TITLE")} label={t("GRAPH.SUBTITLE")} />
      <FreeSquare largest={DONUT_SIZE}>
        {size => (
          <View aria-hidden>
            <MoodDonutChart
              size={size}
              strokeWidth={size / 4}
              segments={segments}
              config={mood && REVEAL}
            />
          </View>
        )}
      </FreeSquare>
      <GraphCaptions segments={segments} />
    </WrapSlide>
  )
}

/**
 * The first window is dropped, so index 0 here is the second window of the timeline and belongs to
 * the first line. Moods beyond the last window get undefined and are not animated.
 */
const [, ...LINE_WINDOWS] = makeStaggerConfig({
  timeline: [
    { durations: [1000, 1200], overlapRatio: 0.5 },
    { durations: [1200, 1200], overlapRatio: 0 },
  ],
})
const GROUP_WINDOW = { duration: 1000, offset: 800 }
/**
 * Any index into this list gives undefined, so the sample lines are not revealed one by one.
 */
const NO_WINDOWS: AnimationWindow[] = []
/**
 * Starts at -1 and lasts 1, so it is already over when playback is at 0.
 */
const AT_ONCE = { duration: 1, offset: -1 }

const EvolutionCaption = ({ series, index }: { series: MoodSeries; index: number }) => {
  const { elapsedMs } = Story.usePlayback()
  const nameOf = useItemName()
  const { t } = useTranslation()
  const line = LINE_WINDOWS[index]
  // A caption waits for the end of its line: a line that starts at 1000 and lasts 1200 has its
  // caption at 2200. A mood without a window has its line visible from the start, and so its
  // caption too.
  const config = line ? { duration: 200, offset: line.offset + line.duration } : AT_ONCE
  const look = useScaleInBounceAnimation({ elapsedMs, config })
  const name = nameOf(series.mood)
  // The chart is hidden from screen readers, so the label of each caption lists the count of every
  // week in its series.
  const weeks = series.evolution.map(
    ({ week, count }) => `${t("COMMON.AMENORRHEA_WEEKS", { count: week })} ${count}`,
  )
  return (
    <Animated.View accessible role="img" aria-label={`${name}: ${weeks.join(", ")}`} style={look}>
      <StoryPillTightText accent={series.accent} label={name} font="bodyLgBold" />
    </Animated.View>
  )
}

export const PregnancyWrapStoryMoodEvolution = ({ mood }: { mood?: WrapMood }) => {
  const { t } = useTranslation("translation", PREFIX)
  const { elapsedMs } = Story.usePlayback()
  const group = useFadeUpAnimation({ elapsedMs, config: GROUP_WINDOW })
  const weeks = mood?.evolution
  // One week gives no evolution to draw, so it counts as empty. The lock then has a different text
  // from the one used when there is no mood data at all.
  const isEmpty = !weeks || weeks.length < 2
  // Keeping the same array between renders matters because the chart's own memos depend on it.
  const data = useMemo(
    () => prepareData(weeks && weeks.length >= 2 ? weeks : MOOD_EVOLUTION_SAMPLE),
    [weeks],
  )
  return (
    <WrapSlide accent="lilac" gap={BELOW_HEADER} isLocked={isEmpty}>
      <SlideHeader
        title={t("EVOLUTION.TITLE")}
        label={t("EVOLUTION.SUBTITLE")}
        numberOfLines={1}
        maxFontSize={100}
        place={{ translateY: 8, rotate: -5 }}
      />
      <Animated.View style={[styles.group, group]}>
        <View aria-hidden={isEmpty} style={styles.group}>
          <MoodEvolutionChart data={data} lineWindows={isEmpty ? NO_WINDOWS : LINE_WINDOWS} />
          <Stack.Row wrap gap={12}>
            {data.map((series, index) => (
              <EvolutionCaption key={series.mood} series={series} index={index} />
            ))}
          </Stack.Row>
        </View>
        {isEmpty && (
          <StoryLock
            label={t(mood ? "EVOLUTION.EMPTY_STATE" : "EMPTY_STATE")}
            style={styles.wide}
          />
        )}
      </Animated.View>
    </WrapSlide>
  )
}

/**
 * The negative sides of `wide` stretch the lock 16 past the group on each side, and its padding
 * brings the label back in by the same amount.
 */
const styles = StyleSheet.create({
  column: { gap: CAPTIONS_GAP },
  flow: { flexDirection: "row", flexWrap: "wrap", columnGap: 20, rowGap: 4 },
  caption: {
    minHeight: CAPTION_ROW_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
  },
  mood: { alignSelf: "center" },
  group: { flex: 1, gap: 24 },
  lock: { paddingHorizontal: 16, paddingBottom: 32 },
  wide: { left: -16, right: -16, paddingHorizontal: 16 },
})
