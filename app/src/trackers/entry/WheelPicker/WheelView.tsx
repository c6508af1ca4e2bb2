import type { Animated } from "react-native"

import { Text } from "@/design/Text"

const TILT = 33
/**
 * Distance from the middle, in rows, up to which a value is opaque, and from which it is invisible.
 */
const OPAQUE = 0.33
const GONE = 1.5

type WheelViewProps = {
  /** How far the wheel has turned, in points. */
  offset: Animated.Value
  /** The index of the value in the list. */
  place: number
  text: string
  height: number
}

/** One value on the drum: it tilts and fades with its distance from the middle. */
export const WheelView = ({ offset, place, text, height }: WheelViewProps) => {
  const byRow = (rows: number[], outputRange: number[] | string[]) =>
    offset.interpolate({
      // A wheel that turns on carries its values upwards.
      inputRange: rows.map(row => (place - row) * height),
      outputRange,
    })
  return (
    <Text.Animated
      font="bodyMdBold"
      align="center"
      numberOfLines={1}
      style={{
        position: "absolute",
        top: height,
        left: 0,
        right: 0,
        height,
        lineHeight: height,
        opacity: byRow([GONE, OPAQUE, -OPAQUE, -GONE], [0, 1, 1, 0]),
        transform: [
          { translateY: byRow([2, -2], [2 * height, -2 * height]) },
          { rotateX: byRow([2, -2], [`${-2 * TILT}deg`, `${2 * TILT}deg`]) },
        ],
      }}
    >
      {text}
    </Text.Animated>
  )
}
