/*
 * Asks for a number with a slider and shows a face that changes with it. The value lives in local
 * state: the slider writes it, getEmoji turns it into one of five faces, and the button hands it
 * on as a string. Nothing is reported while the slider moves.
 */
import type { ScaleProps } from "@qel/questionnaire"
import { useState } from "react"

import { Button } from "@/design/Button"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Slider } from "@/design/inputs/Slider"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { clamp } from "@/domain/numbers"

/**
 * Runs from worst to best, and getEmoji picks by position. The factor 4 there is the last index,
 * so the two have to change together.
 */
const EMOJIS: IconName[] = [
  "custom:RateEmojiBad",
  "custom:RateEmojiNeutral",
  "custom:RateEmojiNeutralAlt",
  "custom:RateEmojiGood",
  "custom:RateEmojiGreat",
]

/**
 * Maps the value's share of the range to the nearest index. On a scale from 0 to 10, a 7 gives 0.7
 * * 4 = 2.8, rounded to 3, the good face. If min equals max, the division gives NaN or an infinite
 * number, no entry matches and the fallback face is shown. The same goes for values far enough
 * outside the range.
 */
export const getEmoji = (value: number, { min, max }: { min: number; max: number }) =>
  EMOJIS[Math.round(((value - min) / (max - min)) * 4)] ?? "custom:RateEmojiNeutralAlt"

/** Asks for a value on a scale, with a face that shows its meaning. */
export const EmojiScaleQuestion = ({
  label,
  options: { min, max, step = 1, minimumLabel = "", maximumLabel = "" },
  onAnswerPress,
  isSubmitting,
}: ScaleProps) => {
  // Pressing the button without touching the slider therefore answers with the minimum.
  const [value, setValue] = useState(min)
  const { lilac } = colorTokens.accent
  return (
    <Stack grow gap={32}>
      <Stack align="center" paddingVertical={24}>
        <Icon name={getEmoji(value, { min, max })} size={64} />
      </Stack>
      <Stack gap={8}>
        <Stack.Row justify="space-between" gap={16}>
          <Text font="bodySm">{minimumLabel}</Text>
          <Text font="bodySm" align="right">
            {maximumLabel}
          </Text>
        </Stack.Row>
        <Slider
          value={value}
          minimumValue={min}
          maximumValue={max}
          step={step}
          thumbSize={16}
          thumbTintColor={lilac.primary}
          minimumTrackTintColor={lilac.primary}
          maximumTrackTintColor={lilac.secondary}
          trackHeight={6}
          accessibilityLabel={[minimumLabel, maximumLabel].filter(Boolean).join(" – ")}
          testID="scale"
          // The steps count from zero, and a touch at the very end lies half a thumb beyond it.
          onValueChange={next => setValue(clamp(next, { min, max }))}
        />
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={label}
        isLoading={isSubmitting}
        onPress={() => onAnswerPress(String(value))}
        style={{ marginTop: "auto" }}
      />
    </Stack>
  )
}
