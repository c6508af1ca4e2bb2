/*
 * Draws each mood as a dashed circle on one shared radius, where a single dash covers the mood's
 * part of the ring, and a sweep driven by the playback clock reveals the whole.
 */
import { colorTokens } from "@/design/tokens"
import { Circle, Svg } from "@/platform/media/svg"

import { Story } from "../../Stories/player/Story"
import type { AnimationWindow } from "../kit/motion"
import { Sweep } from "../kit/Reveal"
import type { MoodSegment } from "./moodData"

/** The gap between segments, which can have the same colour. */
const GAP = 3

interface MoodDonutChartProps {
  size: number
  strokeWidth: number
  segments: readonly MoodSegment[]
  /** The time of the animation. */
  config?: AnimationWindow
}

/** The moods of a week as a ring, anticlockwise from the top. */
export const MoodDonutChart = ({ size, strokeWidth, segments, config }: MoodDonutChartProps) => {
  const { elapsedMs } = Story.usePlayback()
  const center = size / 2
  // A stroke is centred on its path, so half of it must fit inside the box: a size of 200 with a
  // stroke of 50 gives a radius of 75 and an outer edge at 100.
  const radius = (size - strokeWidth) / 2
  // A dash runs clockwise from its start, so each circle is turned back by the end of its segment.
  // With ratio 0.25 and offset 0 the turn is -180 degrees: the dash starts at the left and ends at
  // the top.
  const length = 2 * Math.PI * radius
  const circle = { cx: center, cy: center, r: radius, fill: "none", strokeWidth }
  // A single mood gets no gap, so its ring closes.
  const gap = segments.length > 1 ? GAP : 0
  return (
    <Sweep elapsedMs={elapsedMs} config={config} size={size}>
      <Svg width={size} height={size}>
        {segments.length === 0 && <Circle {...circle} stroke={colorTokens.surface.secondary} />}
        {segments.map(({ mood, accent, ratio, offset }) => (
          <Circle
            key={mood}
            {...circle}
            stroke={colorTokens.accent[accent].secondary}
            strokeDasharray={`${Math.max(ratio * length - gap, 0)} ${length}`}
            transform={`rotate(${-(ratio + offset) * 360 - 90} ${center} ${center})`}
          />
        ))}
      </Svg>
    </Sweep>
  )
}
