/*
 * Draws the round buttons that start and end a contraction. Both are thin wrappers that add an
 * icon and a translated label to one shared button, which handles the press, the disabled state
 * and a springing disc. The ring around the disc is the pressable area and keeps its size while
 * the disc inside it moves.
 */
import { useTranslation } from "react-i18next"
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { Text } from "@/design/Text"
import { colorTokens, NARROW_TEXT_SCALE } from "@/design/tokens"
import { useDebouncedPress } from "@/design/useDebouncedPress"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

interface ContractionButtonProps {
  /**
   * Applied after the button's own styles, so it can override them.
   */
  style?: StyleProp<ViewStyle>
  onPress: () => void
  disabled?: boolean
}

/** Large enough to be found without looking. */
const ContractionButtonUI = ({
  style,
  icon,
  label,
  onPress,
  disabled = false,
}: ContractionButtonProps & { icon: IconName; label: string }) => {
  const scale = useAnimatedValue(1)
  // Each call springs from the current scale, so a quick release turns the disc back from wherever
  // it has got to: to 0.9 on press, to 1 on release.
  const springTo = (toValue: number) =>
    Animated.spring(scale, { toValue, useNativeDriver: NATIVE_DRIVER }).start()
  // The press goes through `useDebouncedPress`, while the spring reacts to each touch. The label's
  // font scaling is capped because the disc has a fixed size and does not grow with its text.
  return (
    <Pressable
      role="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={useDebouncedPress(onPress)}
      onPressIn={() => springTo(0.9)}
      onPressOut={() => springTo(1)}
      style={[styles.ring, disabled && styles.disabled, style]}
    >
      <Animated.View style={[styles.disc, { transform: [{ scale }] }]}>
        <Icon name={icon} size={32} color="primaryInverse" />
        <Text
          font="bodyMdBold"
          color="primaryInverse"
          align="center"
          maxFontSizeMultiplier={NARROW_TEXT_SCALE}
        >
          {label}
        </Text>
      </Animated.View>
    </Pressable>
  )
}

export const StartContractionButton = (props: ContractionButtonProps) => {
  const { t } = useTranslation()
  const label = t("JOURNALING.CONTRACTION.CONTRACTION_BUTTON.TITLE_START")
  // Icon and label come after the spread props, so a caller cannot replace them.
  return <ContractionButtonUI {...props} icon="bolt_fill" label={label} />
}

export const EndContractionButton = (props: ContractionButtonProps) => {
  const { t } = useTranslation()
  const label = t("JOURNALING.CONTRACTION.CONTRACTION_BUTTON.TITLE_END")
  return <ContractionButtonUI {...props} icon="close" label={label} />
}

/**
 * The ring is padding around the disc: 136 + 2 × 8 makes 152 in all, and its radius of 136 / 2 + 8
 * = 76 is half of that, which keeps it round.
 */
const DISC = 136
const RING = 8

const styles = StyleSheet.create({
  ring: {
    alignSelf: "center",
    padding: RING,
    borderRadius: DISC / 2 + RING,
    backgroundColor: colorTokens.surface.subtle,
  },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    padding: 12,
    gap: 8,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colorTokens.surface.primaryInverse,
  },
  disabled: { opacity: 0.5 },
})
