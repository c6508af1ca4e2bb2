/*
 * Draws a session as one pressable row with its mean pain, date, time range and duration. The
 * figures are all derived by getContractionHistoryData, and a press passes the whole session to
 * the detail screen, not just an id.
 */
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ContractionSession } from "@/domain/contractions"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { getContractionHistoryData } from "./contractionData"
import { PainEmoji } from "./PainEmoji"

/** One series of the history; a press shows its contractions. */
export const HistoryCard = ({ session }: { session: ContractionSession }) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.CONTRACTION.BREATHING.MODAL.PAIN_RATING",
  })
  // painLevel is a label such as "good"; in upper case it doubles as the translation key, so a new
  // label needs a matching text.
  const { painLevel, date, startTime, endTime, duration } = getContractionHistoryData(session)
  const times = `${startTime} - ${endTime}`
  // The accessibility label spells out the pain, which is otherwise shown only as a face.
  return (
    <Card
      direction="row"
      align="center"
      gap={12}
      padding={12}
      radius="md"
      accessibilityLabel={[date, times, duration, t(painLevel.toUpperCase())].join(", ")}
      onPress={() => openTool(JOURNALING_STACK.CONTRACTION_DETAIL_SCREEN, { session })}
    >
      <PainEmoji label={painLevel} size={40} />
      <Stack grow gap={4}>
        <Text font="h4">{date}</Text>
        <Text font="bodySm" color="secondary">
          {times}
        </Text>
      </Stack>
      <Text font="bodyMdBold">{duration}</Text>
    </Card>
  )
}
