import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"

import type { Appointment } from "@/api/calendar/appointments"
import type { KeyMoment } from "@/api/calendar/editorialDays"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { AppointmentCard } from "../../Appointments/AppointmentCard"
import { AppointmentDetailBottomSheet } from "../../Appointments/AppointmentDetailBottomSheet"
import { RecordedItems } from "../items/ItemSection"
import type { ItemKind } from "../items/itemKinds"
import { EmptyTab } from "./EmptyTab"
import { KeyMomentCard } from "./KeyMomentCard"

export interface TrackedDay {
  kind: ItemKind
  items: readonly { symptom: string }[]
  appointments: readonly Appointment[]
  keyMoments: readonly KeyMoment[]
  /** Empty when nothing was written. */
  note: string
}

export const isEmptyDay = ({ items, appointments, keyMoments, note }: TrackedDay) =>
  !note && [items, appointments, keyMoments].every(list => list.length === 0)

/** What was written down for a day, and what is planned for it. */
export const TrackingTab = ({ children, ...day }: TrackedDay & { children?: ReactNode }) => {
  const { t } = useTranslation()
  const [opened, setOpened] = useState<Appointment>()
  const { kind, items, appointments, keyMoments, note } = day
  if (isEmptyDay(day) && !children)
    return <EmptyTab text={t("CHILD_CALENDAR.DAY_DETAIL.TRACKING.EMPTY")} />
  return (
    <>
      {keyMoments.map(({ id, title, content }) => (
        <KeyMomentCard key={id} title={title} content={content} />
      ))}
      {appointments.length > 0 && (
        <Stack gap={8}>
          {appointments.map(appointment => (
            <AppointmentCard
              key={appointment.id}
              type="appointment"
              title={appointment.title}
              description={appointment.description}
              start={appointment.start}
              end={appointment.end}
              reminder={appointment.reminder}
              onPress={() => setOpened(appointment)}
            />
          ))}
        </Stack>
      )}
      <RecordedItems kind={kind} items={items.map(({ symptom }) => symptom)} />
      {children}
      {note ? (
        <Stack gap={8}>
          <Text font="h3" role="heading">
            {t(`${kind.texts}.COMMENTS.TITLE`)}
          </Text>
          <Text>{note}</Text>
        </Stack>
      ) : null}
      <AppointmentDetailBottomSheet appointment={opened} onClose={() => setOpened(undefined)} />
    </>
  )
}
