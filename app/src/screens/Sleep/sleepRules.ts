import { SLEEP_TYPE } from "@/api/childSleep"

/** The longest sleep that is saved: 15 hours and their last minute. */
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

/** A sleep whose middle lies in the night is one. */
export const getSleepType = ({ start, end }: SleepTimes) => {
  const hour = new Date((start + end) / 2).getHours()
  return hour >= EVENING || hour < MORNING ? SLEEP_TYPE.NIGHT : SLEEP_TYPE.NAP
}

/** What is sent of a sleep's times. */
export const toSleepFields = (times: SleepTimes) => ({
  type: getSleepType(times),
  start: new Date(times.start).toISOString(),
  end: new Date(times.end).toISOString(),
})
