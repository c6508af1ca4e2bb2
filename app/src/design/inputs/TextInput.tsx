/*
 * Draws a native text input inside a pressable box, with room for content on the left and an
 * action on the right. One flag from useFocusFlag follows the native input's focus events, and the
 * box turns it into a border colour. Given an onPress, the box acts as a single button: the inner
 * input leaves the accessibility tree and the tab order, yet still answers presses itself. Props
 * that the box doesn't use flow on to the native input.
 */
import { type ReactNode, type Ref, useState } from "react"
import {
  type BlurEvent,
  type FocusEvent,
  type GestureResponderEvent,
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { Button, type ButtonProps } from "../Button"
import { Icon, type IconProps } from "../Icon/Icon"
import { IconButton, type IconButtonProps } from "../IconButton"
import { toInk } from "../legible"
import { Pressable } from "../Pressable"
import { borderRadius, colorTokens, fontTokens } from "../tokens"

export type RightAction = ({ type: "icon" } & IconButtonProps) | ({ type: "button" } & ButtonProps)

export type TextInputProps = Omit<NativeTextInputProps, "style" | "onPress"> & {
  leftComponent?: ReactNode
  leftIcon?: IconProps
  rightAction?: RightAction
  isError?: boolean
  /**
   * Blocks typing and presses alike, whereas editable set to false blocks typing alone and leaves
   * onPress working.
   */
  disabled?: boolean
  /** Makes the whole box pressable, for fields that open a picker. */
  onPress?: (event: GestureResponderEvent) => void
  /** Looks focused without the keyboard, while the field's picker is open. */
  forceFocusFeedback?: boolean
  /**
   * Without it the resting border has the same colour as the box's fill and can't be seen.
   */
  showIdleBorder?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Travels with the remaining props, so it reaches the native input and not the box.
   */
  ref?: Ref<NativeTextInput>
}

/** The focus flag of a field, and its handlers: the flag first, then the caller's own. */
export const useFocusFlag = ({ autoFocus, onFocus, onBlur }: NativeTextInputProps) => {
  // Starts true with autoFocus, so the first render has the focused border before any focus event
  // arrives.
  const [isFocused, setIsFocused] = useState(!!autoFocus)
  return {
    isFocused,
    focusHandlers: {
      onFocus: (event: FocusEvent) => {
        setIsFocused(true)
        onFocus?.(event)
      },
      onBlur: (event: BlurEvent) => {
        setIsFocused(false)
        onBlur?.(event)
      },
    },
  }
}

const Action = (action: RightAction) => {
  if (action.type === "icon") {
    // Takes type out so that the button receives only its own props. The variant stands after the
    // spread and wins over the caller's.
    const { type, ...props } = action
    return <IconButton {...props} variant="ghost" />
  }
  const { type, ...props } = action
  return <Button {...props} size="md" variant="ghost" />
}

const BUTTON_TEXT = { accessible: false, importantForAccessibility: "no", tabIndex: -1 } as const

export const TextInput = ({
  leftComponent,
  leftIcon,
  rightAction,
  isError,
  disabled = false,
  editable = true,
  onPress,
  forceFocusFeedback,
  showIdleBorder,
  style,
  ...inputProps
}: TextInputProps) => {
  // inputProps still holds the caller's onFocus and onBlur, so focusHandlers has to be spread
  // after it; the other way round, a caller's handler would replace the one that sets the flag.
  const { isFocused, focusHandlers } = useFocusFlag(inputProps)

  // Later styles win: the error border over the focused one over the idle one, the disabled
  // opacity over the read-only one, and the caller's style over them all. A picker field labelled
  // "Start" with the value "08:30" gets the label "Start, 08:30"; the filter drops whichever part
  // is missing.
  return (
    <Pressable
      color="primary"
      radius="md"
      feedback="none"
      // A field that opens a picker is one button, whose text can't be reached by itself.
      aria-label={
        onPress && [inputProps.accessibilityLabel, inputProps.value].filter(Boolean).join(", ")
      }
      onPress={disabled ? undefined : onPress}
      style={[
        styles.box,
        showIdleBorder && fieldBorders.idle,
        (isFocused || forceFocusFeedback) && fieldBorders.focused,
        isError && fieldBorders.error,
        !editable && !onPress && styles.readOnly,
        disabled && styles.disabled,
        style,
      ]}
    >
      {leftComponent ? (
        <View
          style={[styles.left, isFocused && fieldBorders.focused, isError && fieldBorders.error]}
        >
          {leftComponent}
        </View>
      ) : null}
      {leftIcon && <Icon {...leftIcon} />}
      <NativeTextInput
        placeholderTextColor={toInk(colorTokens.content.secondary)}
        aria-invalid={isError}
        {...inputProps}
        {...focusHandlers}
        {...(onPress && BUTTON_TEXT)}
        onPress={disabled ? undefined : onPress}
        editable={!disabled && editable}
        style={styles.text}
      />
      {rightAction && <Action {...rightAction} />}
    </Pressable>
  )
}

export const fieldBorders = StyleSheet.create({
  idle: { borderColor: colorTokens.content.secondary },
  focused: { borderColor: toInk(colorTokens.accent.lilac.primary) },
  error: { borderColor: toInk(colorTokens.content.danger) },
})

/**
 * The box has its border in every state, so focus and errors change a colour and don't shift the
 * content.
 */
const styles = StyleSheet.create({
  box: {
    height: 48,
    paddingHorizontal: 8,
    gap: 8,
    flexDirection: "row",
    alignItems: "center",
    borderWidth: 1,
    borderColor: colorTokens.surface.primary,
    backgroundColor: colorTokens.surface.primary,
    borderRadius: borderRadius.md,
  },
  disabled: { opacity: 0.5 },
  // Still easy to read.
  readOnly: { opacity: 0.7 },
  left: {
    height: "100%",
    justifyContent: "center",
    borderRightWidth: 1,
    borderColor: colorTokens.surface.secondary,
  },
  text: {
    ...fontTokens.bodyMd,
    color: colorTokens.content.primary,
    flex: 1,
    minWidth: 0,
    height: "100%",
    paddingHorizontal: 8,
    // The box shows the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
})
