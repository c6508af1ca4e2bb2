/*
 * Offers a time wheel for each breast in a bottom sheet. Turning a wheel changes only a draft,
 * which reaches the caller when the button is pressed.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { TimerPicker } from "@/trackers/entry/WheelPicker/TimerPicker"

import type { BreastDurations } from "./useBreastfeedDurations"

/**
 * Applies to each side separately, so a feed entered here may be longer in total.
 */
const MAX_BREASTFEED_HOURS_PER_BREAST = 3

interface PickerProps {
  currentValues: BreastDurations
  onChange: (durations: BreastDurations) => void
  onClose: () => void
}

/**
 * Kept apart from the sheet so that it is mounted on each opening. The draft then starts from the
 * current values, and one that was closed without the button is gone.
 */
const Wheels = ({ currentValues, onChange, onClose }: PickerProps) => {
  const { t } = useTranslation()
  const [durations, setDurations] = useState(currentValues)
  return (
    <Stack gap={24} padding={16} paddingTop={0}>
      <Stack.Row justify="space-between">
        {(["left", "right"] as const).map(side => (
          <TimerPicker
            key={side}
            label={t(`JOURNALING.FEED.MEAL.BREASTFEED.${side === "left" ? "LEFT" : "RIGHT"}`)}
            initialValueSeconds={currentValues[side]}
            onChange={seconds => setDurations(previous => ({ ...previous, [side]: seconds }))}
            maximumHours={MAX_BREASTFEED_HOURS_PER_BREAST}
          />
        ))}
      </Stack.Row>
      <Button
        size="lg"
        label={t("COMMON.VALIDATE")}
        onPress={() => {
          // Hands over both sides together, even if only one wheel was turned, and then closes the
          // sheet.
          onChange(durations)
          onClose()
        }}
      />
    </Stack>
  )
}

/** Takes the durations of both sides by hand. */
export const BreastFeedDurationPicker = ({
  isVisible,
  ...picker
}: PickerProps & { isVisible: boolean }) => (
  <BottomSheet isVisible={isVisible} onClose={picker.onClose}>
    {isVisible && <Wheels {...picker} />}
  </BottomSheet>
)
