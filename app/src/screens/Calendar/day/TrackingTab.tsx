/*
 * Shows what is recorded for a day, read only: key moments, appointments, ticked items, the note,
 * then whatever the caller passes as children. The caller gathers a `RecordedDay`, can ask
 * `isEmptyDay` about it, and hands the answer to `TrackingTab` as `isEmpty`. Pressing an
 * appointment stores it in state, which opens its detail sheet.
 */
import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"

import type { Appointment } from "@/api/calendar/appointments"
import type { KeyMoment } from "@/api/calendar/editorialDays"
import { getReadState, Loaded, type Reading } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { AppointmentCard } from "../../Appointments/AppointmentCard"
import { AppointmentDetailBottomSheet } from "../../Appointments/AppointmentDetailBottomSheet"
import { RecordedItems } from "../items/ItemSection"
import type { ItemKind } from "../items/itemKinds"
import { EmptyTab } from "./EmptyTab"
import { KeyMomentCard } from "./KeyMomentCard"

export interface RecordedDay {
  kind: ItemKind
  /**
   * A `symptom` may occur twice: `RecordedItems` drops repeats, so Nap, Bath, Nap gives two pills.
   */
  items: readonly { symptom: string }[]
  appointments: readonly Appointment[]
  keyMoments: readonly KeyMoment[]
  /** Empty when there is no note. */
  note: string
  /** The joined queries of everything that is shown for the day. */
  reading: Reading
}

/** False until everything has been loaded. */
export const isEmptyDay = ({ items, appointments, keyMoments, note, reading }: RecordedDay) =>
  !note &&
  [items, appointments, keyMoments].every(list => list.length === 0) &&
  getReadState(reading) === "read"

interface TrackingTabProps {
  recorded: RecordedDay
  /**
   * Passed in rather than worked out here, because `isEmptyDay` knows nothing of `children`. A
   * caller with tracker entries has to take them into account, as true hides the children too.
   */
  isEmpty: boolean
  /** The entries of trackers. */
  children?: ReactNode
}

/** The entries and appointments of a day. */
export const TrackingTab = ({ recorded, isEmpty, children }: TrackingTabProps) => {
  const { t } = useTranslation()
  const [opened, setOpened] = useState<Appointment>()
  const { kind, items, appointments, keyMoments, note, reading } = recorded
  // Replaces everything below, including `Loaded`. `isEmptyDay` is false while the day is still
  // being read, so the sentence for an empty day doesn't flash up before the data is there.
  if (isEmpty) return <EmptyTab text={t(`${kind.calendar}.DAY_DETAIL.TRACKING.EMPTY`)} />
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
      {note ? (
        <Stack gap={8}>
          <Text font="h3" role="heading">
            {t(`${kind.texts}.COMMENTS.TITLE`)}
          </Text>
          <Text>{note}</Text>
        </Stack>
      ) : null}
      {children}
      <Loaded reading={reading} />
      <AppointmentDetailBottomSheet appointment={opened} onClose={() => setOpened(undefined)} />
    </>
  )
}
