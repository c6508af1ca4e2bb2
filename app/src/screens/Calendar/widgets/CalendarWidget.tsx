/*
 * Renders a card with a strip of days and, below it, the appointments and items of the one day
 * that is selected, for whichever calendar the caller passes in. The entries and marks arrive
 * through props; the component itself holds just the selected day and the opened appointment. A
 * press in the strip changes the day, and both parts below are filtered again for it. A press on
 * an appointment stores it, which hands it to the detail sheet beside the card.
 */
import { type ComponentProps, useState } from "react"
import { useTranslation } from "react-i18next"

import type { Appointment } from "@/api/calendar/appointments"
import { Button } from "@/design/Button"
import type { IconButtonProps } from "@/design/IconButton"
import { colorTokens } from "@/design/tokens"
import { getDayText } from "@/domain/dates"
import { useIsAfterLoss } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { AppointmentDetailBottomSheet } from "../../Appointments/AppointmentDetailBottomSheet"
import { WidgetCard } from "../../Tools/card/WidgetCard"
import type { ItemKind } from "../items/itemKinds"
import { CalendarWeek } from "./CalendarWeek"
import { WidgetAppointments, WidgetItems } from "./WidgetDay"
import type { CalendarWeekData } from "./weekData"

interface CalendarWidgetProps extends CalendarWeekData {
  kind: ItemKind
  /**
   * Taken from CalendarWeek, so the props a day has to accept are defined in one place.
   */
  DayItem: ComponentProps<typeof CalendarWeek>["DayItem"]
  iconButton: IconButtonProps
  onDismiss?: () => void
  testID: string
  onOpen: () => void
  onEdit: (day: string) => void
  onDaySelected: (day: string) => void
  /** The names of the tools with entries on a day, as text. */
  getTracked?: (day: string) => string
}

/** A calendar's card on the tools tab: the days around today, and the entries of one of them. */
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
  // The hook stands first so that it runs on every render. Behind the comparison it would be
  // skipped for the other calendar, and the number of hook calls would depend on kind.
  const isPast = useIsAfterLoss() && kind.calendar === "PREGNANCY_CALENDAR"
  const [day, setDay] = useState(() => getDayText())
  // Selects the new day when the tab stays open overnight, as new entries are added to the selected
  // one.
  useRefreshEveryDay(() => setDay(getDayText()))
  // Undefined while no appointment is open; closing the sheet sets it back.
  const [opened, setOpened] = useState<Appointment>()
  // Only a press is reported to onDaySelected. The first day and the change to a new day set the
  // state directly, so they don't count as a choice.
  const select = (pressed: string) => {
    setDay(pressed)
    onDaySelected(pressed)
  }
  return (
    <>
      <WidgetCard
        title={t(isPast ? "NAME_SHORT" : "NAME")}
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
      <AppointmentDetailBottomSheet
        keepsTarget
        appointment={opened}
        onClose={() => setOpened(undefined)}
      />
    </>
  )
}
