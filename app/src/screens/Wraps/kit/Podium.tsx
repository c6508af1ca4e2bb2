/*
 * Draws up to three columns whose heights follow the counts, with a label on each. `Podium` turns
 * the counts into scales and gives each place its time window; `PodiumItem` derives its movement
 * from the story's elapsed time. The entries must come sorted, highest count first, as the first
 * is the measure for the others. Without a window, as in `EmptyPodium`, a column stands still.
 */
import { StyleSheet, View } from "react-native"
import Animated, { Easing, useAnimatedStyle, useReducedMotion } from "react-native-reanimated"

import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { clampInterpolation } from "@/domain/numbers"

import { Story } from "../../Stories/player/Story"
import {
  type AnimationWindow,
  getAnimationRange,
  stagger,
  useScaleInBounceAnimation,
} from "./motion"
import { SLIDE_MARGIN } from "./slideSizes"
import { TextScale } from "./TextScale"

const { black, white, opacity } = colorTokens.primitives
const { WINDOW_HEIGHT } = DEVICE_CONSTANTS

export interface PodiumEntry {
  name: string
  /**
   * Decides the height and is read aloud, while `figure` is just shown.
   */
  count: number
  /** The count as text, such as "x3", and a label below it. */
  figure: string
  unit?: string
}

const LABEL_TIME = 500
const GAP = 12
/**
 * Taken off both sides in `LABEL_WIDTH`, along with 2 for the borders left and right.
 */
const PADDING = 6
/** The width of each of the three columns. */
const LABEL_WIDTH =
  (DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * SLIDE_MARGIN - 2 * GAP) / 3 - 2 * PADDING - 2

interface PodiumItemProps {
  /** The height, as a share of the first place's. */
  scale: number
  item?: PodiumEntry
  place?: number
  config?: AnimationWindow
}

/**
 * Runs from -1 to 0, so it is already over when the story starts.
 */
const NO_WINDOW = { duration: 1, offset: -1 }
const easeOut = Easing.out(Easing.cubic)

/** A column that rises from below the screen, then shows its label. */
const PodiumItem = ({ scale, item, place, config }: PodiumItemProps) => {
  const { elapsedMs } = Story.usePlayback()
  const isStill = useReducedMotion()
  // Even a scale of 0 keeps half the height, which leaves room for the label; 0.75 gives 0.875.
  const height = clampInterpolation(scale, [0, 1], [0.5, 1])
  const { duration, offset = 0 } = config ?? NO_WINDOW
  const column = useAnimatedStyle(() => {
    const share = easeOut(getAnimationRange({ ms: elapsedMs.value, duration, offset }))
    // At share 0 the column is moved down by no less than its own height, if the row fits the
    // window; at 1 it is in place. With reduced motion it fades in where it stands.
    const translateY = isStill ? 0 : WINDOW_HEIGHT * height * (1 - share)
    return { opacity: isStill ? share : 1, transform: [{ translateY }] }
  })
  // Starts when the column has risen: after a window with offset 400 and duration 600 it runs from
  // 1000 to 1500.
  const label = useScaleInBounceAnimation({
    elapsedMs,
    config: config
      ? { duration: LABEL_TIME, offset: offset + duration, overshootRatio: 2 }
      : NO_WINDOW,
  })
  return (
    <Animated.View style={[styles.column, { height: `${height * 100}%` }, column]}>
      {item && (
        <Animated.View
          accessible
          role="img"
          aria-label={`${place}. ${item.name}: ${item.count}`}
          style={[styles.label, label]}
        >
          <TextScale font="displayBody" maxFontSize={40} width={LABEL_WIDTH} align="center">
            {item.figure}
          </TextScale>
          {item.unit && (
            <TextScale font="bodyLg" maxFontSize={16} width={LABEL_WIDTH} align="center">
              {item.unit}
            </TextScale>
          )}
          <TextScale
            font="bodyLgBold"
            maxFontSize={16}
            numberOfLines={3}
            width={LABEL_WIDTH}
            align="center"
          >
            {item.name}
          </TextScale>
        </Animated.View>
      )}
    </Animated.View>
  )
}

/** The animations, from the third place to the first. */
const windowOf = stagger(
  { durations: [1000, 600], overlapRatio: 0.5 },
  { durations: [600, 600], overlapRatio: 0.1 },
)

/** The heights of the columns, as shares of the first one; half if that is 0. */
export const getPodiumScales = (counts: readonly number[]) => {
  // Counts of 8, 6 and 2 give 1, 0.75 and 0.25. An empty list gives no scales, and a first count
  // of 0 gives the others 0 rather than a division by zero.
  const [first = 0] = counts
  return counts.map((count, index) => (index === 0 ? 1 : first > 0 ? count / first : 0))
}

/**
 * Indices into the entries, from left to right: second, first, third.
 */
const PLACES = [1, 0, 2]

/** The three most frequent, the first in the middle. */
export const Podium = ({ items }: { items: readonly PodiumEntry[] }) => {
  const scales = getPodiumScales(items.map(({ count }) => count))
  return (
    <View style={styles.row}>
      {PLACES.map(index => {
        // Undefined with fewer than three entries; that column is then left out. The names serve
        // as keys, so they have to differ.
        const item = items[index]
        return (
          item && (
            <PodiumItem
              key={item.name}
              scale={scales[index] ?? 0}
              item={item}
              place={index + 1}
              config={windowOf(3 - index)}
            />
          )
        )
      })}
    </View>
  )
}

/** Shown behind a lock. */
export const EmptyPodium = () => (
  <View aria-hidden style={styles.row}>
    {[0.7, 1, 0.5].map(scale => (
      <PodiumItem key={scale} scale={scale} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "center",
    gap: GAP,
  },
  column: {
    flexGrow: 1,
    flexBasis: 0,
    minWidth: 0,
    maxWidth: "40%",
    paddingTop: 24,
    paddingHorizontal: PADDING,
    borderTopLeftRadius: 200,
    borderTopRightRadius: 200,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: white,
    backgroundColor: `${black}${opacity[10]}`,
  },
  label: { gap: 2 },
})
