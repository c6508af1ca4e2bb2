/*
 * Heads a day in a history with its name or date, followed by a line.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { addUnit, type DateInput, getDayText, localDate } from "@/domain/dates"

/** How many days of its history a tracker's home shows. */
export const MAX_DISPLAYED_HISTORY_ITEMS = 3

type HistorySectionDividerProps = { date: DateInput; style?: StyleProp<ViewStyle> }

export const HistorySectionDivider = ({ date, style }: HistorySectionDividerProps) => {
  const { t } = useTranslation()
  // Keyed by day, so the hour of `date` doesn't matter. Both keys are worked out at each render;
  // other days fall back to a date such as "04 May 2026".
  const names = {
    [getDayText()]: t("COMMON.TODAY"),
    [getDayText(addUnit(Date.now(), -1, "days"))]: t("COMMON.YESTERDAY"),
  }
  return (
    <Stack.Row align="center" gap={8} style={style}>
      <Text font="h4" role="heading">
        {names[getDayText(date)] ?? localDate(date).format("DD MMM YYYY")}
      </Text>
      <Stack grow height={1} color="subtle" />
    </Stack.Row>
  )
}
