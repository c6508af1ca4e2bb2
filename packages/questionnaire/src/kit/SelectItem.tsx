/*
 * Draws one option as a bordered card that can be selected, disabled or busy. It keeps no state:
 * the caller passes the flags and reacts to onPress, which reaches the Pressable through the
 * remaining props, as testID does.
 */
import { Text } from "react-native"
import { useComponents } from "./components.tsx"
import { Pressable } from "./Pressable.tsx"
import { createStyles } from "./theme.tsx"

interface SelectItemProps {
  label: string
  /** Shown once the item is chosen. */
  description?: string
  selected?: boolean
  disabled?: boolean
  isLoading?: boolean
  /**
   * Decides whether the selection is announced: a button gets no aria-checked, a radio or checkbox
   * gets true or false.
   */
  role?: "button" | "radio" | "checkbox"
  onPress: () => void
  testID?: string
}

export const SelectItem = ({
  label,
  description,
  selected = false,
  disabled = false,
  isLoading = false,
  role = "button",
  ...props
}: SelectItemProps) => {
  const styles = useStyles()
  const { Loader } = useComponents()
  // Loading blocks presses just as disabled does, but only disabled fades the card.
  return (
    <Pressable
      {...props}
      role={role}
      aria-checked={role === "button" ? undefined : selected}
      aria-busy={isLoading}
      disabled={disabled || isLoading}
      style={[styles.card, selected && styles.selected, disabled && styles.disabled]}
    >
      <Text style={styles.label}>{label}</Text>
      {selected && description ? <Text style={styles.description}>{description}</Text> : null}
      {isLoading && <Loader size={16} style={styles.loader} />}
    </Pressable>
  )
}

/**
 * The border is 2 wide in both states, so selecting recolours it without shifting the label. The
 * loader is placed absolutely so that it takes no room from the texts.
 */
const useStyles = createStyles(({ fonts, content, surface, accent, spacing, borderRadius }) => ({
  card: {
    minHeight: 56,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
    gap: spacing.xxs,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.xl,
    borderWidth: 2,
    borderColor: surface.primary,
    backgroundColor: surface.primary,
  },
  selected: { borderColor: accent.primary, backgroundColor: accent.tertiary },
  disabled: { opacity: 0.5 },
  label: { ...fonts.mdBold, color: content.primary, textAlign: "center" },
  description: { ...fonts.sm, color: content.primary, textAlign: "center" },
  loader: { position: "absolute", right: spacing.md },
}))
