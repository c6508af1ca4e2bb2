import { SLEEP_TYPE } from "@/api/childSleep"

/** The longest sleep that can be saved: 15 hours, plus the rest of the last minute. */
export const MAX_SLEEP_MINUTES = 900

const MINUTE = 60_000
const EVENING = 19
const MORNING = 7

/** Times in ms since 1970. */
export interface SleepTimes {
  start: number
  end: number
}

export const isTooLong = ({ start, end }: SleepTimes) =>
  Math.trunc((end - start) / MINUTE) > MAX_SLEEP_MINUTES

/** A sleep is a night if its middle is at night. */
export const getSleepType = ({ start, end }: SleepTimes) => {
  const hour = new Date((start + end) / 2).getHours()
  return hour >= EVENING || hour < MORNING ? SLEEP_TYPE.NIGHT : SLEEP_TYPE.NAP
}

/** Converts a sleep's times for the service. */
export const toSleepFields = (times: SleepTimes) => ({
  type: getSleepType(times),
  start: new Date(times.start).toISOString(),
  end: new Date(times.end).toISOString(),
})
