import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"

export interface HistoryCardUIProps {
  pictogram: PictogramProps
  displayedDate: string
  time: string
  comment?: string | null
  timeSinceLatestMeasure?: string
  /** The measure itself, at the right. */
  children?: ReactNode
  /** The measure in words, for screen readers. */
  measureLabel?: string
  onPress?: () => void
}

/** One entry of a history. */
export const HistoryCardUI = ({
  pictogram,
  displayedDate,
  time,
  comment,
  timeSinceLatestMeasure,
  children,
  measureLabel,
  onPress,
}: HistoryCardUIProps) => {
  const { t } = useTranslation()
  const since =
    timeSinceLatestMeasure && t("JOURNALING.FEED.SINCE", { value: timeSinceLatestMeasure })
  return (
    <Card
      direction="row"
      radius="md"
      onPress={onPress}
      accessibilityLabel={
        onPress && [displayedDate, time, comment, measureLabel, since].filter(Boolean).join(", ")
      }
    >
      <Stack.Row grow align="center" gap={12} padding={12}>
        <Pictogram {...pictogram} size={40} />
        <Stack gap={4} style={{ flex: 1, minWidth: 0 }}>
          <Text font="bodySm" color="secondary">
            {displayedDate}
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
      <Stack width={1} marginVertical={12} color="subtle" />
      <Stack width={92} align="center" justify="center" padding={8}>
        {children}
      </Stack>
    </Card>
  )
}
