/*
 * Draws the legend below the months: a sample of each mark with its text beside it. It takes no
 * props and holds no state; `SplitCalendar` fades it from outside.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Icon } from "@/design/Icon/Icon"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * `name` is the last part of the translation key, so a new caption needs a text under CAPTIONS.
 * The sample comes in as `children`.
 */
const Caption = ({ name, children }: { name: string; children: ReactNode }) => {
  const { t } = useTranslation()
  return (
    <Stack.Row gap={4} align="center">
      {children}
      <Text font="bodySm">{t(`TOOLS.COMPONENTS.SPLIT_CALENDAR.CAPTIONS.${name}`)}</Text>
    </Stack.Row>
  )
}

/** What the marks of a calendar's days stand for. */
export const SplitCalendarCaptions = () => (
  <Stack.Row wrap justify="center" align="center" gap={8}>
    <Caption name="APPOINTMENT">
      <Pictogram name="Calendar" accent="sea" size={20} />
    </Caption>
    <Caption name="SUGGESTION">
      <Stack width={32} height={14} radius="sm" accent="sea" color="accentTertiary" />
    </Caption>
    <Caption name="KEY_MOMENT">
      <Icon name="info" accent="sea" color="accentPrimary" />
    </Caption>
  </Stack.Row>
)
