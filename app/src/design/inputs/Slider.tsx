/*
 * Draws a slider and translates between its values and positions on the track. The component
 * measures the track and the thumb and puts both widths into `scale` with the range and the step.
 * `useSliderTouch` gets two conversions based on that scale, and returns the touch handlers, the
 * thumb's animated position and `choose` for changes without touch. The thumb and the filled part
 * of the track both follow that one position.
 */
import { type SliderListeners, useSliderTouch } from "@qel/questionnaire/slider"
import { type ComponentType, type ReactNode, useState } from "react"
import {
  type AccessibilityActionEvent,
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { round } from "@/domain/numbers"
import { colorTokens } from "../tokens"
import { touchToValue, valueToPosition } from "./sliderScale"

export type SliderProps = SliderListeners & {
  /** A number that the caller holds, or an animated value that the slider writes itself. */
  value?: number | Animated.Value
  minimumValue?: number
  maximumValue?: number
  step?: number
  keepThumbInside?: boolean
  /**
   * Sets width, height and rounding through the style given to `ThumbComponent`; without it the
   * thumb keeps its own size and is centred by layout.
   */
  thumbSize?: number
  thumbTintColor?: string
  minimumTrackTintColor?: string
  maximumTrackTintColor?: string
  trackHeight?: number
  /** Replaces the track. */
  children?: ReactNode
  /** Replaces the thumb. */
  thumb?: ReactNode
  /**
   * Gets the colour and size as `style`. It isn't used when `thumb` is given.
   */
  ThumbComponent?: ComponentType<{ style?: StyleProp<ViewStyle> }>
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
}

/**
 * Also needed to place a thumb of known size: with a track of 2 and a thumb of 20, `top` is 8 + (2
 * - 20) / 2 = -1, which puts the centres of both at 9.
 */
const VERTICAL_PADDING = 8
export const SliderHandle = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.handle, style]} />
)

export const Slider = ({
  value,
  minimumValue = 0,
  maximumValue = 1,
  step = 0.01,
  keepThumbInside = false,
  thumbSize,
  thumbTintColor = colorTokens.content.primary,
  minimumTrackTintColor = colorTokens.content.primary,
  maximumTrackTintColor = colorTokens.surface.subtle,
  trackHeight = 2,
  children,
  thumb,
  ThumbComponent = SliderHandle,
  accessibilityLabel,
  testID,
  style,
  ...listeners
}: SliderProps) => {
  // Holds 1 until the first layout and never becomes 0, because `handleLayout` skips an empty
  // width.
  const [trackWidth, setTrackWidth] = useState(1)
  // Stays 0 until the thumb has been laid out, then follows its real width, whichever thumb is
  // used.
  const [thumbWidth, setThumbWidth] = useState(0)
  // Built anew on each render, so both conversions work with the same, latest measurements.
  const scale = { minimumValue, maximumValue, step, keepThumbInside, trackWidth, thumbWidth }
  const { thumbX, panHandlers, choose } = useSliderTouch(
    value,
    {
      ends: [minimumValue, maximumValue],
      // The counterpart of `toValue`: both need the same scale, or the thumb would settle away
      // from the finger.
      toPosition: position => valueToPosition(position, scale),
      toValue: touchX => touchToValue(touchX, scale),
    },
    listeners,
  )

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.width) setTrackWidth(nativeEvent.layout.width)
  }

  const handleAction = ({ nativeEvent }: AccessibilityActionEvent) => {
    // One action of a screen reader moves a tenth of the range, but at least one step. From 0 to 1
    // with step 0.01 that is 0.1; from 0 to 4 with step 1 a tenth is just 0.4, so it moves by 1.
    const stride = Math.max(step, round((maximumValue - minimumValue) / 10, step))
    // With the two actions declared below, anything but "increment" is a decrement.
    choose(nativeEvent.actionName === "increment" ? stride : -stride)
  }

  // A thumb size of 24 gives a radius of 12, a circle; without a size just the colour is set.
  const thumbStyle = {
    backgroundColor: thumbTintColor,
    ...(thumbSize && { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 }),
  }

  // The fill is as wide as the track and is pushed left by what isn't reached yet: at position 30
  // of 100 it moves by -70, and the track's hidden overflow cuts off the rest. An animated value
  // isn't announced as the current one, since it can change without a render.
  return (
    <View
      {...panHandlers}
      onLayout={handleLayout}
      accessible
      role="slider"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={typeof value === "number" ? value : undefined}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={handleAction}
      testID={testID}
      style={[styles.container, style]}
    >
      {children ?? (
        <View
          style={[styles.track, { height: trackHeight, backgroundColor: maximumTrackTintColor }]}
        >
          <Animated.View
            style={[
              styles.fill,
              { backgroundColor: minimumTrackTintColor },
              { transform: [{ translateX: Animated.subtract(thumbX, trackWidth) }] },
            ]}
          />
        </View>
      )}
      <Animated.View
        onLayout={event => setThumbWidth(event.nativeEvent.layout.width)}
        style={[
          styles.thumb,
          thumbSize
            ? { top: VERTICAL_PADDING + (trackHeight - thumbSize) / 2 }
            : styles.centredThumb,
          { transform: [{ translateX: thumbX }] },
        ]}
      >
        {thumb ?? <ThumbComponent style={thumbStyle} />}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  container: {
    justifyContent: "center",
    paddingVertical: VERTICAL_PADDING,
    // Touches always belong to the whole slider, so that their place counts from its edge.
    pointerEvents: "box-only",
  },
  track: { borderRadius: 2, overflow: "hidden" },
  fill: { width: "100%", height: "100%" },
  thumb: { position: "absolute", left: 0, height: "100%" },
  centredThumb: { top: 0, bottom: 0, height: "auto", justifyContent: "center" },
  handle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colorTokens.content.primary,
  },
})
