/*
 * Draws a card with the kind and the time range as tags, then the title, a description cut to two
 * lines and a note about the reminder. The type picks an entry of `LOOKS`, which lets one
 * component serve both kinds. The remaining props reach the Card after its defaults and so
 * override them, and an arrow appears when `onPress` is among them.
 */
import { useTranslation } from "react-i18next"

import { Card, type CardProps } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { type DateInput, localDate } from "@/domain/dates"
import { sanitizeMarkdown } from "@/domain/text"

interface AppointmentCardProps extends CardProps {
  /** For a suggestion, `start` and `end` are the first and last day on which it makes sense. */
  type: "appointment" | "suggestion"
  title: string
  /** Markdown for a suggestion. */
  description?: string | null
  start: DateInput
  end: DateInput
  reminder?: boolean
}

/**
 * An appointment shows two clock times of one day, a suggestion two days such as 03 March and 20
 * March. The keys have to match the values of `type`.
 */
const LOOKS = {
  appointment: { tag: "APPOINTMENT", range: "SAME_DAY_RANGE", pattern: "LT" },
  suggestion: { tag: "SUGGESTION", range: "RANGE", pattern: "DD MMMM" },
} as const

/** An appointment, or one that the editors suggest. */
export const AppointmentCard = ({
  type,
  title,
  description,
  start,
  end,
  reminder,
  ...card
}: AppointmentCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.COMPONENTS.APPOINTMENT_CARD" })
  const { tag, range, pattern } = LOOKS[type]
  // Only a suggestion's text is treated as Markdown. A missing or empty text leaves out its line.
  const text = type === "suggestion" ? sanitizeMarkdown(description ?? "") : description
  const times = t(range, {
    start: localDate(start).format(pattern),
    end: localDate(end).format(pattern),
  })
  return (
    <Card color="primary" radius="lg" padding={16} gap={8} direction="row" align="center" {...card}>
      <Stack gap={8} style={{ flex: 1, minWidth: 0 }}>
        <Stack.Row gap={8} wrap>
          <Tag label={t(tag)} accent="sea" />
          <Tag label={times} />
        </Stack.Row>
        <Text font="h4">{title}</Text>
        {text ? <Text numberOfLines={2}>{text}</Text> : null}
        {reminder && (
          <Text font="bodySm" color="secondary">
            {t("REMINDER")}
          </Text>
        )}
      </Stack>
      {card.onPress && <Icon name="chevron_right" />}
    </Card>
  )
}
