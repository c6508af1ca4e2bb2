/*
 * Draws one radio choice as a pressable row of a circle and a label. It keeps no state: `value`
 * decides whether the dot is drawn, and a press asks the caller for a change through `onChange`.
 * The row is at least 32 high, and the extra 6 above and below make 44 to touch.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { toInk } from "../legible"
import { Pressable } from "../Pressable"
import { Text } from "../Text"
import { colorTokens } from "../tokens"

export type RadioProps = {
  /**
   * Shown beside the circle and also read out by screen readers.
   */
  label: string
  /** Whether this is the chosen one. */
  value: boolean
  /**
   * Receives `true` and never `false`; deselecting is up to whoever holds the group.
   */
  onChange: (selected: boolean) => void
  disabled?: boolean
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** One of several exclusive choices: a press selects it, and only another choice deselects it. */
export const Radio = ({ label, value, onChange, disabled = false, testID, style }: RadioProps) => (
  <Pressable
    role="radio"
    aria-checked={value}
    aria-label={label}
    aria-disabled={disabled}
    testID={testID}
    feedback="none"
    disabled={disabled}
    onPress={() => {
      // A press on the chosen one changes nothing, so it isn't reported.
      if (!value) onChange(true)
    }}
    direction="row"
    align="center"
    gap={8}
    minHeight={32}
    hitSlop={{ top: 6, bottom: 6 }}
    style={[disabled && styles.disabled, style]}
  >
    <View style={[styles.circle, value && styles.selected]}>
      {value && <View style={styles.dot} />}
    </View>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
)

/**
 * The circle is 20 wide with a border of 1, so the dot of 12 has 3 free on each side.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: toInk(colorTokens.content.secondary),
    alignItems: "center",
    justifyContent: "center",
  },
  selected: { borderColor: toInk(colorTokens.accent.lilac.primary) },
  dot: {
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: toInk(colorTokens.accent.lilac.primary),
  },
  label: { flexShrink: 1 },
})
