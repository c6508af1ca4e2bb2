/*
 * Shows one day as a collapsible card with a button for each slot, cut short until the user asks
 * for more. A tap hands the start and end of the slot to the parent, which stores them and moves
 * on. The component is memoised, so it is spared a render only while the parent passes the same
 * slots array and the same handler.
 */
import { memo, useState } from "react"
import { useTranslation } from "react-i18next"

import type { ConsultationSlot } from "@/api/consultations"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Collapsable } from "@/design/Collapsible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

import { getSlotLabels } from "./availableSlots"

/**
 * Three full rows of four. With 12 slots there is no button for more; with 13 it appears and the
 * first view holds one back.
 */
const SHOWN_AT_FIRST = 12
/** Four stand in a row. */
const SLOT_WIDTH = Math.floor((DEVICE_CONSTANTS.WINDOW_WIDTH - 48 - 32 - 24) / 4)

interface DailyAvailableSlotsSelectorProps {
  /** "YYYY-MM-DD" */
  date: string
  /**
   * Starts have to be valid and distinct, as their milliseconds are the button keys. The grouping
   * by day sees to both.
   */
  slots: ConsultationSlot[]
  onSlotPress: (start: Date, end: Date) => void
  /**
   * The parent sets this for the first day of the list, so that one card starts open.
   */
  mountOpened: boolean
}

export const DailyAvailableSlotsSelector = memo(
  ({ date, slots, onSlotPress, mountOpened }: DailyAvailableSlotsSelectorProps) => {
    const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.APPOINTMENT" })
    const [showsAll, setShowsAll] = useState(false)
    // Made from all slots, not just the shown ones. A time that comes twice in a day gets its
    // zone, and its twin may stand beyond the first 12, so labels made from the cut list could
    // lack it. The indexes still match, because the cut list starts at the same slot.
    const labels = getSlotLabels(slots)
    const shown = showsAll ? slots : slots.slice(0, SHOWN_AT_FIRST)

    return (
      <Card padding={16}>
        <Collapsable
          mountOpened={mountOpened}
          iconConfig={{ size: 24 }}
          Header={
            <Text font="h4" grow>
              {capitalize(localDate(date).format("dddd DD MMMM"))}
            </Text>
          }
        >
          <Stack.Row gap={8} paddingTop={16} style={{ flexWrap: "wrap" }}>
            {shown.map(({ startDate, endDate }, index) => (
              <Button
                key={startDate.getTime()}
                testID={`availableSlot${index}`}
                variant="subtle"
                label={labels[index]}
                onPress={() => onSlotPress(startDate, endDate)}
                style={{ minWidth: SLOT_WIDTH, minHeight: 44, paddingHorizontal: 4 }}
              />
            ))}
          </Stack.Row>
          {slots.length > SHOWN_AT_FIRST && (
            <Button
              variant="ghost"
              alignSelf="stretch"
              style={{ marginTop: 8, minHeight: 44 }}
              label={t(showsAll ? "LESS" : "MORE")}
              onPress={() => setShowsAll(!showsAll)}
            />
          )}
        </Collapsable>
      </Card>
    )
  },
)
