/*
 * Draws an on/off switch that keeps no state of its own. A press hands the opposite of value to
 * onChange, and the dot moves only once the parent passes the new value back.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { toInk, toPen } from "../legible"
import { Pressable } from "../Pressable"
import { type AccentName, borderRadius, colorTokens } from "../tokens"

export type ToggleProps = {
  /**
   * Left out, it counts as off, so a press then reports true.
   */
  value?: boolean
  /** Receives the new state. */
  onChange: (value: boolean) => void
  disabled?: boolean
  accent?: AccentName
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
}

export const Toggle = ({
  value = false,
  onChange,
  disabled,
  accent = "lilac",
  style,
  ...props
}: ToggleProps) => {
  // The pale accent shade goes through toPen, which gives a shade strong enough to stand out.
  const colorOn = toPen(colorTokens.accent[accent].secondary)
  return (
    <Pressable
      {...props}
      role="switch"
      aria-checked={value}
      aria-disabled={disabled}
      hitSlop={12}
      onPress={() => onChange(!value)}
      disabled={disabled}
      color="primary"
      radius="round"
      style={[
        styles.track,
        value && { borderColor: colorOn, backgroundColor: colorOn },
        disabled && styles.disabled,
        style,
      ]}
    >
      <View style={[styles.dot, value && styles.dotOn]} />
    </Pressable>
  )
}

/**
 * Border and padding take 6 of the track's 36, leaving 30 for a dot of 14, so alignSelf moves it
 * by 16 when on.
 */
const styles = StyleSheet.create({
  track: {
    width: 36,
    padding: 2,
    borderWidth: 1,
    borderColor: toInk(colorTokens.content.secondary),
  },
  disabled: { opacity: 0.5 },
  dot: {
    width: 14,
    height: 14,
    borderRadius: borderRadius.round,
    backgroundColor: toInk(colorTokens.content.secondary),
  },
  dotOn: { backgroundColor: colorTokens.content.primaryInverse, alignSelf: "flex-end" },
})
