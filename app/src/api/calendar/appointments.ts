import { useMemo } from "react"

import { getDayText, localDate } from "@/domain/dates"
import type { AppUser } from "@/domain/user"
import { useAppSelector } from "@/store/hooks"

import { createRecords } from "../records/createRecords"
import { FIRST_CALENDAR_DAY } from "./firstDay"

const HOUR = 3_600_000
const MONTH = 31 * 24 * HOUR
/** As far ahead as the calendars go. */
const MONTHS_AHEAD = 24

interface AppointmentFields<DateTime> {
  id: number
  familyId: number
  title: string
  start: DateTime
  /** The local day on which it starts. */
  day: string
  reminder: boolean
  description?: string | null
  /** One of the two is set: the appointment is a parent's or a child's. */
  targetedAppUserId?: number | null
  targetedChildId?: number | null
}

/** An appointment as the service sends it. */
export type AppointmentEntry = AppointmentFields<string> & { end?: string | null }

/** An appointment as the screens use it, its times in ms since 1970. */
export type Appointment = AppointmentFields<number> & { end: number }

export type AppointmentDraft = Omit<AppointmentEntry, "id" | "familyId" | "day"> & { end: string }

export const formatAppointment = ({ start, end, ...entry }: AppointmentEntry): Appointment => ({
  ...entry,
  start: Date.parse(start),
  end: Date.parse(end ?? start),
})

/** The end of the last month that the calendars show. */
const getFirstEnd = () => {
  const end = localDate()
    .startOf("month")
    .add(MONTHS_AHEAD + 1, "months")
  return Math.ceil(end.valueOf() / HOUR) * HOUR
}

const appointments = createRecords<AppUser, AppointmentEntry, Appointment, AppointmentDraft>({
  queryKeys: {
    LIST: ["appointment"],
    CREATE: ["appointmentCreate"],
    UPDATE: ["appointmentUpdate"],
    DELETE: ["appointmentDelete"],
  },
  baseUrl: "/apifo/appointments",
  ownerIdAppUser: true,
  ownerKey: "familyId",
  ownerIdKey: "familyId",
  paginationKey: "start",
  textField: "description",
  formatOutput: formatAppointment,
  minimumTimestampGenerator: () => localDate(FIRST_CALENDAR_DAY).valueOf(),
  firstEndGenerator: getFirstEnd,
  listPageDuration: MONTH,
  paginationPrecision: HOUR,
})

export const useAddAppointment = appointments.useCreateEntity
export const useUpdateAppointment = appointments.useEditEntity
export const useDeleteAppointment = appointments.useDeleteEntity

/** The appointments of the whole family, newest first. */
export const useAppointmentList = (enabled?: boolean) =>
  appointments.useEntityList(
    useAppSelector(state => state.user.data),
    enabled,
  )

/** An appointment over midnight belongs to both days. */
export const isOnDay = ({ start, end }: Appointment, day: string) =>
  getDayText(start) === day || getDayText(end) === day

const sortByStart = (list: readonly Appointment[]) =>
  [...list].sort((one, other) => one.start - other.start)

/** The parents' appointments, earliest first. */
export const useUserAppointmentList = () => {
  const list = useAppointmentList()
  const data = useMemo(
    () => sortByStart(list.data.filter(({ targetedAppUserId }) => targetedAppUserId)),
    [list.data],
  )
  return { ...list, data }
}

/** A child's appointments, earliest first. */
export const useChildAppointmentList = (childId: number) => {
  const list = useAppointmentList()
  const data = useMemo(
    () => sortByStart(list.data.filter(({ targetedChildId }) => targetedChildId === childId)),
    [list.data, childId],
  )
  return { ...list, data }
}
