/*
 * Renders a slider whose track and thumb follow one animated position. The measured widths of both
 * go into getSliderScale, which maps touches to values and back, and useSliderTouch uses that
 * scale to move the thumb and call the listeners. A numeric value belongs to the caller, who has
 * to pass the new one back, whereas an animated value is written during the drag without rendering
 * the slider again.
 */
import { type ComponentType, type ReactNode, useState } from "react"
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native"
import { getSliderScale } from "./getSliderScale.ts"
import { type SliderListeners, useSliderTouch } from "./useSliderTouch.ts"

interface HandleProps {
  style?: ViewStyle
  /**
   * Undefined while the slider works on an animated value, so the default thumb then shows no
   * number.
   */
  value?: number
}

export interface SliderProps extends SliderListeners {
  /** A number that the caller holds, or an animated value that the slider writes itself. */
  value?: number | Animated.Value
  min?: number
  max?: number
  /**
   * Used for rounding touches and as the amount of one screen reader action.
   */
  step?: number
  keepThumbInside?: boolean
  ThumbComponent?: ComponentType<HandleProps>
  /** Replaces the thumb. */
  thumb?: ReactNode
  /** Replaces the track. */
  children?: ReactNode
  /**
   * Reaches ThumbComponent as its background colour; a `thumb` element doesn't get it.
   */
  thumbTintColor?: string
  /**
   * Makes the thumb a circle of this diameter; without it, ThumbComponent keeps its own size.
   */
  thumbSize?: number
  minimumTrackTintColor?: string
  maximumTrackTintColor?: string
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
}

const HANDLE = 20
const TRACK = 2

/** A thumb that shows the value and points at the track. */
export const SliderHandle = ({ style, value }: HandleProps) => (
  <View style={styles.handleBox}>
    <View style={[styles.pointer, { backgroundColor: style?.backgroundColor }]} />
    <View style={[styles.handle, style]}>
      <Text style={styles.value}>{value}</Text>
    </View>
  </View>
)

export const Slider = ({
  value,
  min = 0,
  max = 1,
  step = 0.01,
  keepThumbInside = false,
  ThumbComponent = SliderHandle,
  thumb,
  children,
  thumbTintColor = "#073735",
  thumbSize,
  minimumTrackTintColor = "#073735",
  maximumTrackTintColor = "#07373512",
  accessibilityLabel,
  testID,
  style,
  ...listeners
}: SliderProps) => {
  // Starts at 1 because the scale divides by the width, and 0 would give NaN before the first
  // layout. The layout handler ignores a width of 0 for the same reason.
  const [trackWidth, setTrackWidth] = useState(1)
  const [thumbWidth, setThumbWidth] = useState(0)
  // The scale is built anew in each render, so changed limits or widths apply to the next touch.
  const { thumbX, panHandlers, choose } = useSliderTouch(
    value,
    getSliderScale({ min, max, step, keepThumbInside, trackWidth, thumbWidth }),
    listeners,
  )
  // An animated value changes without a render, so no number is given to the thumb or to
  // accessibility in that case.
  const heldValue = typeof value === "number" ? value : undefined
  const round = thumbSize && { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 }

  // The fill is as wide as the track and is shifted left, where the track clips it, so that it
  // ends at the thumb's centre. With a track of 300, a thumb of 20 and thumbX at 140, the shift is
  // 140 + 10 - 300 = -150, which leaves 150 visible. Screen reader actions go through choose,
  // which ignores a step beyond either end.
  return (
    <View
      {...panHandlers}
      onLayout={({ nativeEvent }) =>
        nativeEvent.layout.width && setTrackWidth(nativeEvent.layout.width)
      }
      accessible
      role="slider"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={heldValue}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }) =>
        choose(nativeEvent.actionName === "increment" ? step : -step)
      }
      testID={testID}
      style={[styles.container, style]}
    >
      {children ?? (
        <View style={[styles.track, { backgroundColor: maximumTrackTintColor }]}>
          <Animated.View
            style={[
              styles.fill,
              { backgroundColor: minimumTrackTintColor },
              {
                transform: [{ translateX: Animated.add(thumbX, thumbWidth / 2 - trackWidth) }],
              },
            ]}
          />
        </View>
      )}
      <Animated.View
        onLayout={({ nativeEvent }) => setThumbWidth(nativeEvent.layout.width)}
        style={[
          styles.thumb,
          { top: thumbSize ? 16 + (TRACK - thumbSize) / 2 : 6 },
          { transform: [{ translateX: thumbX }] },
        ]}
      >
        {thumb ?? (
          <ThumbComponent style={{ backgroundColor: thumbTintColor, ...round }} value={heldValue} />
        )}
      </Animated.View>
    </View>
  )
}

/**
 * The pointer is a square with sides of 20 / √2, about 14.1, so its diagonal equals the handle's
 * 20. Turned by 45 degrees, it shows one corner about 5 below the handle.
 */
const styles = StyleSheet.create({
  container: {
    justifyContent: "center",
    paddingTop: 24,
    paddingBottom: 8,
    // Touches always belong to the whole slider, so that their place counts from its edge.
    pointerEvents: "box-only",
  },
  track: { height: TRACK, borderRadius: TRACK, overflow: "hidden" },
  fill: { width: "100%", height: "100%" },
  thumb: { position: "absolute", left: 0 },
  handleBox: { width: HANDLE, height: HANDLE, alignItems: "center", justifyContent: "center" },
  handle: {
    width: HANDLE,
    height: HANDLE,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "grey",
  },
  pointer: {
    position: "absolute",
    width: HANDLE / Math.SQRT2,
    height: HANDLE / Math.SQRT2,
    top: HANDLE - HANDLE / (1.2 * Math.SQRT2),
    transform: [{ rotate: "45deg" }],
  },
  value: { fontSize: 10, color: "#FFFFFF" },
})
