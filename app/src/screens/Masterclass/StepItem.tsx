/*
 * Draws one episode of a masterclass with its number, title, duration and play state. Beneath them
 * IsSeenStatus shows either a listened mark, the remaining minutes with a bar, or nothing.
 * StepItem holds no state: the player state and the progress come from the caller. The duration is
 * shown as text but counted in seconds, which the imported trackDuration supplies.
 */
import { useTranslation } from "react-i18next"

import { trackDuration } from "@/content/audio/masterclassQueue"
import { StepPatch } from "@/content/lists/StepPatch"
import { ProgressBar } from "@/design/bars/ProgressBar"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface IsSeenStatusProps {
  isSeen?: boolean
  /** In seconds, as the duration. */
  lastPosition: number
  /**
   * Within IsSeenStatus this number hides the imported function of the same name.
   */
  trackDuration: number
}

/**
 * Never less than 1: 20 seconds round to 0 and become 1, as does a position beyond the end. 1350
 * seconds are 22.5 minutes and give 23.
 */
export const getRemainingMinutes = (seconds: number) => Math.max(1, Math.round(seconds / 60))

export const IsSeenStatus = ({
  isSeen = false,
  lastPosition,
  trackDuration,
}: IsSeenStatusProps) => {
  const { t } = useTranslation()
  // With neither a position nor a duration nothing is shown, not even for a seen episode.
  if (!lastPosition && !trackDuration) return null
  // Comes before the position check, so a finished episode shows the mark whatever position was
  // stored.
  if (isSeen)
    return (
      <Stack.Row align="center" gap={4}>
        <Icon name="check_circle_fill" size={12} color="accentPrimary" accent="sea" />
        <Text font="bodyXs" color="accentPrimary" accent="sea">
          {t("MASTERCLASS.RESOURCE.LISTENED")}
        </Text>
      </Stack.Row>
    )
  if (lastPosition <= 0) return null
  // At 450 of 1800 seconds the bar stands at 25 and 23 minutes remain. With an unknown duration of
  // 0 the && yields 0 and avoids a division by zero.
  return (
    <Stack.Row align="center" gap={8}>
      <Text font="bodyXs" color="accentPrimary" accent="lilac">
        {t("MASTERCLASS.REMAINING", { count: getRemainingMinutes(trackDuration - lastPosition) })}
      </Text>
      <ProgressBar
        accent="lilac"
        progress={trackDuration && (lastPosition * 100) / trackDuration}
        style={{ width: 80 }}
      />
    </Stack.Row>
  )
}

interface StepItemProps {
  title: string
  trackNumber: number
  /** As the editors write it. */
  duration?: string
  /**
   * Goes to trackDuration together with the text above.
   */
  durationSec?: number
  isPlaying?: boolean
  /**
   * Undefined when there is no record; IsSeenStatus takes that as not seen.
   */
  isSeen?: boolean
  /** In seconds. */
  lastPosition?: number
  onPress?: () => void
}

/** An episode. */
export const StepItem = ({
  title,
  trackNumber,
  duration,
  durationSec,
  isPlaying = false,
  isSeen,
  lastPosition = 0,
  onPress,
}: StepItemProps) => (
  <Card
    testID={`episode-${trackNumber}`}
    onPress={onPress}
    aria-pressed={isPlaying}
    accentScope="lilac"
    direction="row"
    align="center"
    gap={12}
    padding={16}
  >
    <StepPatch step={trackNumber} color="accentTertiary" />
    <Stack grow gap={4}>
      <Text font="bodyMdBold" numberOfLines={2}>
        {title}
      </Text>
      {duration ? (
        <Stack.Row align="center" gap={4}>
          <Icon name="schedule" size={16} color="secondary" />
          <Text font="bodyXs" color="secondary" grow>
            {duration}
          </Text>
        </Stack.Row>
      ) : null}
      <IsSeenStatus
        isSeen={isSeen}
        lastPosition={lastPosition}
        trackDuration={trackDuration({ duration, durationSec })}
      />
    </Stack>
    <Stack
      width={32}
      height={32}
      radius="round"
      color="accentTertiary"
      align="center"
      justify="center"
    >
      <Icon name={isPlaying ? "pause_fill" : "play_arrow_fill"} size={16} />
    </Stack>
  </Card>
)
