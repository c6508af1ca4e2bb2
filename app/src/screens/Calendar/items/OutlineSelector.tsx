import { StyleSheet } from "react-native"

import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"

const HEIGHT = 28
/** Brings the pill to a touch target of 44 points. */
const HIT_SLOP = { top: 8, bottom: 8 }

interface OutlineSelectorProps {
  label: string
  accent?: AccentName
  selected?: boolean
  /** Called with the new state. Without it the pill can't be pressed. */
  onSelect?: (selected: boolean) => void
}

/** A pill that is ticked by a press. */
const Pill = ({ label, accent, selected = false, onSelect }: OutlineSelectorProps) => (
  <Pressable
    feedback="opacity"
    hitSlop={HIT_SLOP}
    role="checkbox"
    aria-checked={selected}
    onPress={onSelect && (() => onSelect(!selected))}
    accentScope={accent}
    color={selected ? "accentSecondary" : "accentTertiary"}
    borderColor={selected ? "accentPrimaryHeavyContrast" : "accentTertiary"}
    radius="round"
    style={styles.pill}
  >
    <Text font="bodyMdBold" color={selected ? "primary" : "accentPrimary"} numberOfLines={1}>
      {label}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  pill: {
    minHeight: HEIGHT,
    justifyContent: "center",
    paddingHorizontal: 10,
    borderWidth: 1.5,
    maxWidth: "100%",
  },
})

export const OutlineSelector = Object.assign(Pill, { height: HEIGHT })
