/*
 * Draws the legend of the chart as a row that wraps when it runs out of width, with a coloured
 * swatch and a translated name for each entry of a fixed list.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import {
  FERTILITY_BASE_COLOR,
  MENSTRUATION_BASE_COLOR,
  OVULATION_COLOR,
} from "@/design/cycleColors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius } from "@/design/tokens"

/**
 * Apart from `label`, the fields are spread straight into the swatch's style, so an added field
 * has to be a valid style. The height is 12 throughout: a width of 32 gives a bar, while 12 with
 * the round radius gives a dot.
 */
const ENTRIES = [
  { label: "PERIODS", backgroundColor: MENSTRUATION_BASE_COLOR, width: 32, borderRadius: 4 },
  { label: "FERTILITY_WINDOW", backgroundColor: FERTILITY_BASE_COLOR, width: 32, borderRadius: 4 },
  {
    label: "OVULATION",
    backgroundColor: OVULATION_COLOR,
    width: 12,
    borderRadius: borderRadius.round,
  },
]

/** Names the marks along the chart. */
export const Legend = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.CALENDAR.LABEL" })
  return (
    <Stack.Row
      justify="space-between"
      wrap
      gap={8}
      paddingHorizontal={16}
      paddingBottom={16}
      style={style}
    >
      {ENTRIES.map(({ label, ...swatch }) => (
        <Stack.Row key={label} align="center" gap={4}>
          <Stack height={12} style={swatch} />
          <Text font="bodySm">{t(label)}</Text>
        </Stack.Row>
      ))}
    </Stack.Row>
  )
}
