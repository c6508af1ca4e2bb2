/*
 * Draws a text field of several lines inside a box of fixed height. The outer view carries border,
 * background and dimming, and the native input inside fills it without an outline of its own.
 * Focus is tracked by `useFocusFlag` and turned into a border of the box.
 */
import type { Ref } from "react"
import {
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { toInk } from "../legible"
import { borderRadius, colorTokens, fontTokens } from "../tokens"
import { fieldBorders, useFocusFlag } from "./TextInput"

export type MultilineTextInputProps = Omit<NativeTextInputProps, "style"> & {
  isError?: boolean
  showIdleBorder?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Reaches the native input through `inputProps`, not the box around it.
   */
  ref?: Ref<NativeTextInput>
}

export const MultilineTextInput = ({
  isError,
  editable = true,
  showIdleBorder,
  style,
  ...inputProps
}: MultilineTextInputProps) => {
  // The handlers are spread after `inputProps` below and so replace the caller's of the same name;
  // that is why the hook is given the props.
  const { isFocused, focusHandlers } = useFocusFlag(inputProps)
  // Later styles win: an error border covers the focus border, which covers the idle one, and the
  // caller's style comes last.
  return (
    <View
      style={[
        styles.box,
        showIdleBorder && fieldBorders.idle,
        isFocused && fieldBorders.focused,
        isError && fieldBorders.error,
        !editable && styles.dimmed,
        style,
      ]}
    >
      <NativeTextInput
        placeholderTextColor={toInk(colorTokens.content.secondary)}
        {...inputProps}
        {...focusHandlers}
        editable={editable}
        multiline
        style={styles.text}
      />
    </View>
  )
}

/**
 * The border has the colour of the background until a state recolours it. Of the height of 104,
 * borders and padding take 2 + 32, which leaves 70 for text.
 */
const styles = StyleSheet.create({
  box: {
    height: 104,
    borderWidth: 1,
    borderColor: colorTokens.surface.primary,
    backgroundColor: colorTokens.surface.primary,
    borderRadius: borderRadius.md,
    overflow: "hidden",
  },
  dimmed: { opacity: 0.7 },
  text: {
    ...fontTokens.bodyMd,
    color: colorTokens.content.primary,
    flex: 1,
    padding: 16,
    textAlignVertical: "top",
    // The box shows the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
})
