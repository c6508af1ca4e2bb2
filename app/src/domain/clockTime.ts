import { type DateInput, getDayText, localDate } from "./dates"

/** The time of day, in the device's zone, at which an instant falls: "08:05". */
export const getTimeText = (date?: DateInput) => localDate(date).format("HH:mm")

export const dateAt = (day: string, time: string) => localDate(`${day}T${time}`).toDate()

/** The instant of a time of day today. */
export const dateOfTime = (time: string) => dateAt(getDayText(), time)

export const withDay = (date: DateInput, day: string) =>
  dateAt(day, localDate(date).format("HH:mm:ss.SSS"))

export const withTime = (date: DateInput, time: string) => dateAt(getDayText(date), time)
