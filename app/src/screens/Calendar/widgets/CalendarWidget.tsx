import { type ComponentProps, useState } from "react"
import { useTranslation } from "react-i18next"

import type { Appointment } from "@/api/calendar/appointments"
import { Button } from "@/design/Button"
import type { IconButtonProps } from "@/design/IconButton"
import { colorTokens } from "@/design/tokens"
import { getDayText } from "@/domain/dates"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { AppointmentDetailBottomSheet } from "../../Appointments/AppointmentDetailBottomSheet"
import { WidgetCard } from "../../Tools/card/WidgetCard"
import type { ItemKind } from "../items/itemKinds"
import { CalendarWeek } from "./CalendarWeek"
import { WidgetAppointments, WidgetItems } from "./WidgetDay"
import type { CalendarWeekData } from "./weekData"

interface CalendarWidgetProps extends CalendarWeekData {
  kind: ItemKind
  DayItem: ComponentProps<typeof CalendarWeek>["DayItem"]
  iconButton: IconButtonProps
  onDismiss?: () => void
  testID: string
  onOpen: () => void
  onEdit: (day: string) => void
  onDaySelected: (day: string) => void
  /** Names the tools that have something of a day. */
  getTracked?: (day: string) => string
}

/** A calendar among the tools: the days around today, and what one of them holds. */
export const CalendarWidget = ({
  kind,
  DayItem,
  iconButton,
  onDismiss,
  testID,
  onOpen,
  onEdit,
  onDaySelected,
  getTracked,
  items,
  appointments,
  marks,
}: CalendarWidgetProps) => {
  const { t } = useTranslation("translation", { keyPrefix: kind.calendar })
  const [day, setDay] = useState(() => getDayText())
  // The tab stays open overnight, and what is added goes to the day on show.
  useRefreshEveryDay(() => setDay(getDayText()))
  const [opened, setOpened] = useState<Appointment>()
  const select = (pressed: string) => {
    setDay(pressed)
    onDaySelected(pressed)
  }
  return (
    <>
      <WidgetCard
        title={t("NAME")}
        iconButton={iconButton}
        onDismiss={onDismiss}
        onPress={onOpen}
        testID={`${testID}-widget`}
      >
        <CalendarWeek
          DayItem={DayItem}
          marks={marks}
          selectedDay={day}
          onDayPress={select}
          style={{ backgroundColor: colorTokens.surface.secondary }}
        />
        <WidgetAppointments kind={kind} appointments={appointments} day={day} onOpen={setOpened} />
        <WidgetItems
          kind={kind}
          items={items}
          day={day}
          tracked={getTracked?.(day)}
          onEdit={() => onEdit(day)}
        />
        <Button
          variant="ghost"
          label={t("WIDGET.CTA")}
          testID={`${testID}-bottomButton`}
          onPress={onOpen}
        />
      </WidgetCard>
      <AppointmentDetailBottomSheet appointment={opened} onClose={() => setOpened(undefined)} />
    </>
  )
}
