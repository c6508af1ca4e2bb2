/*
 * Shows the left and right durations of a breastfeed as two cards, with their sum above and a
 * button for manual entry below. No state is kept here: the durations come in as props and presses
 * go out through callbacks that name the side. The parent has to pass new durations back, or a
 * reset shows nothing.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { PlayButton } from "@/design/PlayButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"
import type { BreastSide } from "@/store/slices/breastfeedTimers"
import { formatSeconds } from "@/trackers/chronometers/durations"

import { type BreastDurations, getTotal } from "./useBreastfeedDurations"

interface TimerProps {
  label: string
  isRunning?: boolean
  /** Without it the chronometers can't be started. */
  onPlayPause?: () => void
  onReset: () => void
  /**
   * In seconds, as `formatSeconds` takes it.
   */
  timerValue: number
}

const Timer = ({ label, isRunning = false, onPlayPause, onReset, timerValue }: TimerProps) => {
  const { t } = useTranslation()
  // Read out together with the side's label, since the two reset buttons would otherwise sound the
  // same to a screen reader.
  const reset = t("COMMON.RESET")
  return (
    <Card
      align="center"
      gap={12}
      padding={16}
      color={isRunning ? "accentSecondary" : "primary"}
      style={{ flex: 1 }}
    >
      <Text font="h4" align="center">
        {label}
      </Text>
      <PlayButton
        isPlaying={isRunning}
        variant={isRunning ? "primary" : "accent"}
        size="lg"
        accessibilityLabel={label}
        disabled={!onPlayPause}
        onPress={onPlayPause}
      />
      <Text font="bodyLgBold" tabularNums maxFontSizeMultiplier={NARROW_TEXT_SCALE}>
        {formatSeconds(timerValue)}
      </Text>
      <Button
        variant="ghost"
        label={reset}
        accessibilityLabel={`${reset}, ${label}`}
        onPress={onReset}
      />
    </Card>
  )
}

interface BreastfeedTimersProps {
  durations: BreastDurations
  /**
   * Left out where the sides can't run; both are then drawn as stopped.
   */
  isRunning?: Record<BreastSide, boolean>
  onPlayPause?: (side: BreastSide) => void
  onReset: (side: BreastSide) => void
  onEnterManually: () => void
}

/** Both sides of a breastfeed and their sum. */
export const BreastfeedTimers = ({
  durations,
  isRunning,
  onPlayPause,
  onReset,
  onEnterManually,
}: BreastfeedTimersProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.MEAL.BREASTFEED" })
  // Binds the shared callbacks to one side. `onPlayPause &&` matters: a wrapper made without that
  // test would be defined even when there is no handler, and `Timer` would then enable a play
  // button that can't do its work.
  const getTimer = (side: BreastSide) => ({
    isRunning: isRunning?.[side],
    onPlayPause: onPlayPause && (() => onPlayPause(side)),
    onReset: () => onReset(side),
    timerValue: durations[side],
  })
  return (
    <Stack gap={16}>
      <Stack align="center">
        <Text>{t("TOTAL_TIME")}</Text>
        <Text font="displayBody" tabularNums testID="totalTime">
          {formatSeconds(getTotal(durations))}
        </Text>
      </Stack>
      <Stack.Row gap={16}>
        <Timer label={t("LEFT")} {...getTimer("left")} />
        <Timer label={t("RIGHT")} {...getTimer("right")} />
      </Stack.Row>
      <Button variant="subtle" label={t("MANUAL")} onPress={onEnterManually} />
    </Stack>
  )
}
