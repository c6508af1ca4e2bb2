/*
 * Draws a drum of values that turns by touch, keys, mouse wheel or accessibility actions.
 * `useWheelMotion` owns the position and reports the choice; this component lays out a fixed set
 * of cells around the middle row and passes them the shared animated offset. The cells are reused
 * as the wheel turns, so a long list costs no more views than a short one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { useWheelMotion } from "./useWheelMotion"
import { WheelView } from "./WheelView"
import { CELL_COUNT, calculateViewPositionAndValue, type WheelValue } from "./wheelMath"

export type WheelPickerProps<Value extends WheelValue> = {
  /**
   * Screen readers get the index as the slider's number and the value itself as its text, so texts
   * work as well as numbers.
   */
  values: readonly Value[]
  /**
   * Only sets where the wheel starts: a later change doesn't turn it. Without a match it starts at
   * the first value.
   */
  defaultValue?: Value
  /** Called once per gesture, when the finger lifts, with the value that the wheel settles on. */
  onChange: (value: Value) => void
  /** The height of a row. */
  height?: number
  width?: number
  /**
   * Drawn to the right of the wheel, and read out as its label if there is no
   * `accessibilityLabel`.
   */
  unit?: string
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
}

const CELLS = Array.from({ length: CELL_COUNT }, (_, cell) => cell)
/**
 * The highlight lies one `height` from the top, behind the second row, and presses are counted in
 * these three rows too. The remaining cells wait outside the box until the wheel turns.
 */
const VISIBLE_ROWS = 3
/** A browser would scroll the page or select the texts. */
const browserStyle = { touchAction: "none", userSelect: "none" } as ViewStyle

export const WheelPicker = <Value extends WheelValue>({
  values,
  defaultValue,
  onChange,
  height = 32,
  width = 64,
  unit,
  accessibilityLabel,
  testID,
  style,
}: WheelPickerProps<Value>) => {
  const wheel = useWheelMotion({ values, defaultValue, onChange, height })
  return (
    <Stack.Row align="center" gap={8} style={style}>
      <View
        {...wheel.panHandlers}
        ref={wheel.view}
        hitSlop={{ top: 16, bottom: 16, left: 8, right: 8 }}
        accessible
        focusable
        tabIndex={0}
        role="slider"
        accessibilityLabel={accessibilityLabel ?? unit}
        aria-valuemin={0}
        aria-valuemax={values.length - 1}
        aria-valuenow={wheel.selected}
        aria-valuetext={String(values[wheel.selected] ?? "")}
        accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
        onAccessibilityAction={({ nativeEvent }) =>
          wheel.moveBy(nativeEvent.actionName === "increment" ? 1 : -1)
        }
        testID={testID}
        style={[styles.box, browserStyle, { width, height: height * VISIBLE_ROWS }]}
      >
        <Stack.Absolute
          top={height}
          left={0}
          right={0}
          height={height}
          color="subtle"
          radius="md"
        />
        {CELLS.map(cell => {
          // `middle` is a whole index, so `middle + position` is the cell's index in the list.
          // When `middle` goes from 4 to 5, the cell that showed index 2 jumps to index 7 while
          // the others keep their places.
          const { position, value } = calculateViewPositionAndValue(cell, wheel.middle, values)
          return (
            <WheelView
              key={cell}
              offset={wheel.offset}
              place={wheel.middle + position}
              text={value}
              height={height}
            />
          )
        })}
      </View>
      {unit ? <Text font="h3">{unit}</Text> : null}
    </Stack.Row>
  )
}

const styles = StyleSheet.create({
  box: {
    overflow: "hidden",
    // Touches belong to the whole wheel, so that their place counts from its edge.
    pointerEvents: "box-only",
  },
})
