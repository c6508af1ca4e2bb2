import { type DateInput, getDayText, localDate } from "@/domain/dates"
import { deprecatedT } from "@/translations/i18n"

const MINUTE = 60
const HOUR = 3600
const MINUTE_MS = 60_000
const HOUR_MS = 3_600_000
const DAY_MS = 86_400_000

const joinClock = (...parts: number[]) => parts.map(part => String(part).padStart(2, "0")).join(":")

/** Splits a duration into hours, minutes and seconds. */
export const splitSeconds = (seconds: number) => ({
  hours: Math.floor(seconds / HOUR),
  minutes: Math.floor((seconds % HOUR) / MINUTE),
  seconds: seconds % MINUTE,
})

/** 3725 seconds: "01:02:05" */
export const formatSeconds = (duration: number) => {
  const { hours, minutes, seconds } = splitSeconds(duration)
  return joinClock(hours, minutes, seconds)
}

/** 3725 seconds: "62:05" */
export const formatSecondsToMinutes = (seconds: number) =>
  joinClock(Math.floor(seconds / MINUTE), seconds % MINUTE)

/** 5430 seconds: "01:31" */
export const formatSecondsToHours = (duration: number) => {
  const { hours, minutes } = splitSeconds(Math.round(duration / MINUTE) * MINUTE)
  return joinClock(hours, minutes)
}

type Unit = "DAY" | "HOUR" | "MINUTE" | "MINUTE_SHORT" | "SECOND"

const withUnit = (count: number, unit: Unit) => `${count}${deprecatedT(`COMMON.UNIT.${unit}`)}`

/** 65 minutes: "1h 5min" */
export const getDurationLabel = (milliseconds: number, minuteUnit: Unit = "MINUTE") => {
  const hours = Math.floor(milliseconds / HOUR_MS)
  const minutes = Math.floor((milliseconds % HOUR_MS) / MINUTE_MS)
  return [
    ...(hours ? [withUnit(hours, "HOUR")] : []),
    ...(minutes || !hours ? [withUnit(minutes, minuteUnit)] : []),
  ].join(" ")
}

/** 45 seconds: "45s"; 90 seconds: "2m" */
export const formatDuration = (seconds: number) =>
  seconds < MINUTE
    ? withUnit(seconds, "SECOND")
    : withUnit(Math.round(seconds / MINUTE), "MINUTE_SHORT")

/** 77 hours: "3d 5h" */
export const getDurationToDayLabel = (milliseconds: number) =>
  milliseconds < DAY_MS
    ? getDurationLabel(milliseconds)
    : [
        withUnit(Math.floor(milliseconds / DAY_MS), "DAY"),
        withUnit(Math.floor((milliseconds % DAY_MS) / HOUR_MS), "HOUR"),
      ].join(" ")

/** The seven days that end with the date's own, oldest first. */
export const getLastSevenDays = (date: DateInput) =>
  Array.from({ length: 7 }, (_, index) => getDayText(localDate(date).subtract(6 - index, "days")))
