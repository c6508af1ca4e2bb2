/*
 * Displays a chronometer with a play button and, if wanted, a button to reset it. It counts
 * nothing itself: the seconds, the running state and both actions come from the parent, and the
 * colours follow isRunning.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { PlayButton } from "@/design/PlayButton"
import { Text } from "@/design/Text"
import { formatSeconds } from "@/trackers/chronometers/durations"

interface SleepTimerCardProps {
  seconds: number
  isRunning?: boolean
  /** Without it the chronometer can't be started. */
  onPlayPause?: () => void
  /**
   * Without it the reset button isn't rendered, whereas a missing onPlayPause leaves the play
   * button visible but disabled.
   */
  onReset?: () => void
}

export const SleepTimerCard = ({
  seconds,
  isRunning = false,
  onPlayPause,
  onReset,
}: SleepTimerCardProps) => {
  const { t } = useTranslation()
  return (
    <Card
      accentScope="sea"
      color={isRunning ? "accentTertiary" : "primary"}
      align="center"
      gap={16}
      padding={24}
    >
      <Text font="displayBody" tabularNums testID="sleepTime">
        {formatSeconds(seconds)}
      </Text>
      <PlayButton
        isPlaying={isRunning}
        variant={isRunning ? "primary" : "accent"}
        size="lg"
        accessibilityLabel={t("JOURNALING.SLEEP.NAVBAR")}
        disabled={!onPlayPause}
        onPress={onPlayPause}
      />
      {onReset && <Button variant="ghost" label={t("COMMON.RESET")} onPress={onReset} />}
    </Card>
  )
}
