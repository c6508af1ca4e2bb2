import type { StyleProp, ViewStyle } from "react-native"
import { Stack } from "../Stack"
import { ProgressBar, type ProgressBarProps } from "./ProgressBar"
import { planFilling, splitProgress } from "./progressSegments"

export type ProgressBarGroupProps = Omit<ProgressBarProps, "progress"> & {
  /** A percentage of the whole row. */
  progress: number
  numberOfItems?: number
  /** The style of the bar with this index. */
  makeProgressStyle?: (index: number) => StyleProp<ViewStyle>
}

/** Several bars in a row that fill one after the other. */
export const ProgressBarGroup = ({
  progress,
  numberOfItems = 3,
  makeProgressStyle,
  onMountAnimationConfig: { duration = 300, delay = 0 } = {},
  style,
  ...barProps
}: ProgressBarGroupProps) => {
  const segments = splitProgress(progress, Math.max(2, numberOfItems))
  const timings = progress === 0 ? [] : planFilling(segments, { duration, delay })
  return (
    <Stack.Row gap={2} style={style}>
      {segments.map((segment, index) => (
        <ProgressBar
          // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place in the row
          key={index}
          {...barProps}
          progress={segment}
          onMountAnimationConfig={timings[index]}
          style={[{ flex: 1 }, makeProgressStyle?.(index)]}
        />
      ))}
    </Stack.Row>
  )
}
