/*
 * Lets the user choose a whole number for the pain, by dragging a thumb over a three-coloured
 * track or with a minus and a plus button. Both ways go through onChange, and the value itself is
 * held by the parent. The captions below are fixed and do not react to the value.
 */
import type { Dispatch, SetStateAction } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { hitSlop, IconButton } from "@/design/IconButton"
import { Slider } from "@/design/inputs/Slider"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { clamp } from "@/domain/numbers"

import { PainEmoji } from "./PainEmoji"

/**
 * Shared by the slider and the buttons, so that both stop at the same ends.
 */
const BOUNDS = { min: 0, max: 10 }
const { sea, mandarin, danger } = colorTokens.accent
/**
 * The colours also serve as React keys of the bands, so they have to differ from one another.
 */
const THIRDS = [sea.secondary, mandarin.secondary, danger.primary]
/**
 * The label picks the face, the text is the translation key under the pain rating prefix.
 */
const CAPTIONS = [
  { label: "good", text: "GOOD" },
  { label: "neutral", text: "NEUTRAL" },
  { label: "bad", text: "BAD" },
] as const

export interface PainSliderProps {
  value: number
  onChange: Dispatch<SetStateAction<number>>
}

/** How much a contraction hurt, from 0 to 10. */
export const PainSlider = ({ value, onChange }: PainSliderProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.CONTRACTION.BREATHING.MODAL.PAIN_RATING",
  })
  // Passes an updater, so that quick presses add up even before a render: two on plus from 4 give
  // 6. Debouncing is switched off to let such presses through. The clamp keeps 10 at 10 and 0 at
  // 0.
  const stepButton = (name: IconName & ("add" | "remove"), step: number) => (
    <IconButton
      name={name}
      variant="ghost"
      hitSlop={hitSlop.medium}
      disableDebounce
      accessibilityLabel={step > 0 ? "+" : "−"}
      onPress={() => onChange(previous => clamp(previous + step, BOUNDS))}
    />
  )
  // The top padding leaves room for the number, which stands above the thumb outside the normal
  // layout.
  return (
    <Stack gap={16} paddingTop={32}>
      <Stack.Row align="center" gap={8}>
        {stepButton("remove", -1)}
        <Slider
          value={value}
          minimumValue={BOUNDS.min}
          maximumValue={BOUNDS.max}
          step={1}
          keepThumbInside
          onValueChange={onChange}
          accessibilityLabel={t("TITLE")}
          thumb={
            <>
              <Text font="h2" align="center" tabularNums style={styles.value}>
                {value}
              </Text>
              <Icon name="custom:SliderHandle" size={24} style={styles.handle} />
            </>
          }
          style={styles.slider}
        >
          <View style={styles.track}>
            {THIRDS.map(backgroundColor => (
              <View key={backgroundColor} style={[styles.third, { backgroundColor }]} />
            ))}
          </View>
        </Slider>
        {stepButton("add", 1)}
      </Stack.Row>
      <Stack.Row justify="space-between">
        {CAPTIONS.map(({ label, text }) => (
          <Stack key={label} width={96} align="center" gap={8}>
            <Text font="bodySmBold" align="center">
              {t(text)}
            </Text>
            <PainEmoji label={label} size={40} />
          </Stack>
        ))}
      </Stack.Row>
    </Stack>
  )
}

/**
 * The hidden overflow rounds the outer ends of the coloured bands. The number is positioned
 * absolutely so that it doesn't widen the thumb: at 40 wide, a left of -8 centres it over the
 * handle of 24.
 */
const styles = StyleSheet.create({
  slider: { flex: 1 },
  track: { flexDirection: "row", height: 24, borderRadius: 12, overflow: "hidden" },
  third: { flex: 1 },
  handle: { marginTop: 28 },
  value: { position: "absolute", top: -28, left: -8, width: 40 },
})
