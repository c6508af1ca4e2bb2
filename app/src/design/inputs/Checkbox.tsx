/*
 * Provides a small and a large checkbox that hold no state of their own: a press reports the
 * opposite of the given value, and the mark changes once the caller passes the new one back. Both
 * share the fading check mark, and a wrapper picks between them by size. In both, the pressable
 * box carries the label for screen readers, even when children are shown in its place.
 */
import type { ReactNode, Ref } from "react"
import { StyleSheet, type View } from "react-native"
import { useAccentColor } from "../colors"
import { Fade } from "../Fade"
import { Icon } from "../Icon/Icon"
import { toInk } from "../legible"
import { Pressable } from "../Pressable"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { type AccentName, colorTokens } from "../tokens"

type CheckboxState = {
  checked?: boolean
  /** Receives the new state. */
  onChange: (checked: boolean) => void
  label?: string
  /** Shown instead of the label. */
  children?: ReactNode
}

export type SmallCheckboxProps = CheckboxState & {
  isError?: boolean
  accent?: AccentName
  /** Of what is pressed. */
  ref?: Ref<View>
}
export type LargeCheckboxProps = CheckboxState & { subLabel?: string }

/**
 * Stays mounted while unchecked, so that the mark can fade in both directions.
 */
const CheckMark = ({ isVisible, size }: { isVisible: boolean; size: number }) => (
  <Fade isVisible={isVisible}>
    <Icon name="check" color="primaryInverse" size={size} />
  </Fade>
)

/**
 * Pressing the label toggles too. The label is hidden from screen readers because the box already
 * announces it; children get neither, so they have to handle their own presses. The error style
 * comes last in the list, so its border colour wins over that of a checked box.
 */
export const SmallCheckbox = ({
  checked = false,
  onChange,
  label,
  children,
  isError,
  accent,
  ref,
}: SmallCheckboxProps) => {
  const accentColor = toInk(colorTokens.accent[useAccentColor(accent)].primary)
  return (
    <Stack.Row align="center" gap={8}>
      <Pressable
        ref={ref}
        role="checkbox"
        aria-invalid={isError}
        aria-checked={checked}
        aria-label={label}
        hitSlop={12}
        onPress={() => onChange(!checked)}
        radius="sm"
        style={[
          styles.smallBox,
          checked && { borderColor: accentColor, backgroundColor: accentColor },
          isError && styles.errorBox,
        ]}
      >
        <CheckMark isVisible={checked} size={16} />
      </Pressable>
      {children ?? (
        <Text
          grow
          color={isError ? "danger" : "primary"}
          aria-hidden
          onPress={() => onChange(!checked)}
        >
          {label}
        </Text>
      )}
    </Stack.Row>
  )
}

/**
 * Only the box takes presses here, not the texts beside it. Instead of a border, the accent's
 * primary or tertiary colour shows the state.
 */
export const LargeCheckbox = ({
  checked = false,
  onChange,
  label,
  children,
  subLabel,
}: LargeCheckboxProps) => (
  <Stack.Row align="center" gap={16}>
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      hitSlop={8}
      onPress={() => onChange(!checked)}
      color={checked ? "accentPrimary" : "accentTertiary"}
      radius="md"
      style={styles.largeBox}
    >
      <CheckMark isVisible={checked} size={20} />
    </Pressable>
    <Stack grow>
      {children ?? <Text font="h4">{label}</Text>}
      {subLabel ? (
        <Text font="bodySm" color="secondary">
          {subLabel}
        </Text>
      ) : null}
    </Stack>
  </Stack.Row>
)

/**
 * The size tells the two kinds apart, so an error state is accepted only for the small one and a
 * sub-label only for the large one.
 */
export type CheckboxProps =
  ({ size?: "sm" } & SmallCheckboxProps) | ({ size: "lg" } & LargeCheckboxProps)

/**
 * A missing size means small. A value outside the type renders nothing.
 */
export const Checkbox = (props: CheckboxProps) => {
  if (props.size === "lg") return <LargeCheckbox {...props} />
  return props.size === undefined || props.size === "sm" ? <SmallCheckbox {...props} /> : null
}

const styles = StyleSheet.create({
  smallBox: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: toInk(colorTokens.content.secondary),
  },
  errorBox: { borderColor: toInk(colorTokens.content.danger) },
  largeBox: { width: 32, height: 32, alignItems: "center", justifyContent: "center" },
})
