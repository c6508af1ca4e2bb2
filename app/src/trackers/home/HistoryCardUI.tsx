/*
 * Draws one entry of a tracker's history: picture, date, time, comment and the time since the
 * previous entry at the left, the measure itself at the right. Trackers supply the time as text
 * and the measure as children, while the date and the elapsed time are worked out here. With
 * `onPress` the card becomes pressable, hands back its `measure` and gets one spoken label made of
 * all its texts.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

import { getDurationLabel } from "../chronometers/durations"
import { type MeasurePicture, StatPicture } from "../measures/MeasureInfoCardUI"
import type { HistoryCardProps, TrackerEntry } from "../tracker"

/**
 * `children` are only drawn, so a pressable card needs `measureLabel` for the measure to be part
 * of its spoken label.
 */
type HistoryCardUIProps<Entry> = HistoryCardProps<Entry> &
  MeasurePicture & {
    /** The time of the entry, as text. */
    time: string
    /** The measure itself, at the right. */
    children?: ReactNode
    /** The measure in words, for screen readers. */
    measureLabel?: string
  }

export const HistoryCardUI = <Entry extends TrackerEntry>({
  day,
  measure,
  timeSinceLatestMeasure,
  onPress,
  image,
  pictogram,
  time,
  children,
  measureLabel,
}: HistoryCardUIProps<Entry>) => {
  const { t } = useTranslation()
  const { comment } = measure
  // In English this reads "Mon 4 May 2026". Capitalized because some languages write the names of
  // days in lower case.
  const date = capitalize(localDate(day).format("ddd D MMM YYYY"))
  // Compared with undefined, so that a gap of 0 ms still gets its text. Without a gap this is
  // `false`, which `filter(Boolean)` drops from the spoken label and which hides the tag.
  const since =
    timeSinceLatestMeasure !== undefined &&
    t("JOURNALING.FEED.SINCE", { value: getDurationLabel(timeSinceLatestMeasure) })
  return (
    <Card
      direction="row"
      radius="md"
      onPress={onPress && (() => onPress(measure))}
      accessibilityLabel={
        onPress && [date, time, comment, measureLabel, since].filter(Boolean).join(", ")
      }
    >
      <Stack.Row grow align="center" gap={12} padding={12}>
        <StatPicture image={image} pictogram={pictogram} />
        <Stack gap={4} style={{ flex: 1, minWidth: 0 }}>
          <Text font="bodySm" color="secondary">
            {date}
          </Text>
          <Text font="bodyMdBold">{time}</Text>
          {comment ? (
            <Stack.Row align="center" gap={4}>
              <Icon name="info" size={12} />
              <Text font="bodySm" numberOfLines={1} grow>
                {comment}
              </Text>
            </Stack.Row>
          ) : null}
          {since ? (
            <Tag
              label={since}
              size="sm"
              alignSelf="flex-start"
              leftComponent={{ type: "icon", name: "history" }}
            />
          ) : null}
        </Stack>
      </Stack.Row>
      {children && (
        <>
          <Stack width={1} marginVertical={12} color="subtle" />
          <Stack width={92} align="center" justify="center" padding={8}>
            {children}
          </Stack>
        </>
      )}
    </Card>
  )
}
