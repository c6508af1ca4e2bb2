/*
 * Turns durations into short texts, either like a clock or with units, and lists the days of a
 * week. The functions that split or format seconds expect whole, positive numbers, as they don't
 * round the seconds that they show. Both label functions take milliseconds instead and round down,
 * so a unit only counts once it is complete.
 */
import { type DateInput, getDayText, localDate } from "@/domain/dates"

/**
 * Without a suffix these are in seconds, with `_MS` in milliseconds. Mixing them up makes a result
 * wrong by a factor of 1000.
 */
const MINUTE = 60
const HOUR = 3600
const MINUTE_MS = 60_000
const HOUR_MS = 3_600_000
const DAY_MS = 86_400_000

/**
 * Pads to two digits but never cuts, so 100 hours stay "100".
 */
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
  // Rounds to whole minutes before splitting, so that a full hour carries over: 3599 seconds
  // become 3600 and give "01:00". Rounding the minutes afterwards would give "00:60".
  const { hours, minutes } = splitSeconds(Math.round(duration / MINUTE) * MINUTE)
  return joinClock(hours, minutes)
}

/** 65 minutes: "1h 5min" */
export const getDurationLabel = (milliseconds: number, minuteUnit = "min", hourUnit = "h") => {
  const hours = Math.floor(milliseconds / HOUR_MS)
  const minutes = Math.floor((milliseconds % HOUR_MS) / MINUTE_MS)
  // Zero minutes are shown only here, so that a duration below a minute reads "0min" and not as an
  // empty text. After full hours they are left out.
  if (!hours) return `${minutes}${minuteUnit}`
  return minutes ? `${hours}${hourUnit} ${minutes}${minuteUnit}` : `${hours}${hourUnit}`
}

/** 45 seconds: "45s"; 90 seconds: "2m" */
export const formatDuration = (seconds: number) =>
  seconds < MINUTE ? `${seconds}s` : `${Math.round(seconds / MINUTE)}m`

/** 77 hours: "3d 5h" */
export const getDurationToDayLabel = (milliseconds: number, dayUnit: string) =>
  milliseconds < DAY_MS
    ? getDurationLabel(milliseconds)
    : `${Math.floor(milliseconds / DAY_MS)}${dayUnit} ${Math.floor((milliseconds % DAY_MS) / HOUR_MS)}h`

/** The seven days that end with the date's own, oldest first. */
export const getLastSevenDays = (date: DateInput) =>
  Array.from({ length: 7 }, (_, index) => getDayText(localDate(date).subtract(6 - index, "days")))
