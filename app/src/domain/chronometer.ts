/** A chronometer keeps instants, never a count: it goes on while the app is closed. */
export interface Chronometer {
  /** From here the time counts; each resume moves it by the length of the pause. */
  start: number
  /** The beginning of the pause in progress. */
  lastPaused: number | null
  isRunning: boolean
  /** Up to here the time counts. */
  now: number
}

export interface ChronometerRecord extends Chronometer {
  /** The first play, as ISO text in UTC. */
  firstStartDate: string
}

export const getElapsedSeconds = (start: number, now: number) => Math.floor((now - start) / 1000)

const MINIMUM_TIME = 1000

/** A chronometer counts as in use, also while paused, once it holds more than a second. */
export const holdsTime = (chronometer?: Pick<Chronometer, "start" | "now">) =>
  !!chronometer && chronometer.now - chronometer.start > MINIMUM_TIME

export const play = (
  chronometer: Pick<Chronometer, "start" | "lastPaused">,
  clock: number,
): Chronometer => ({
  start:
    chronometer.lastPaused === null
      ? chronometer.start
      : chronometer.start + clock - chronometer.lastPaused,
  lastPaused: null,
  isRunning: true,
  now: clock,
})

// The time is brought up to the pause: the last tick can lie a whole night back.
export const pause = (clock: number) => ({ isRunning: false, lastPaused: clock, now: clock })

export const playRecord = (
  record: ChronometerRecord | undefined,
  clock: number,
): ChronometerRecord => ({
  ...play(record ?? { start: clock, lastPaused: null }, clock),
  firstStartDate: record?.firstStartDate ?? new Date(clock).toISOString(),
})

/**
 * What is left of a chronometer once the time that it held is saved: what was timed since, which a
 * slow answer must not erase.
 */
export const withoutSaved = (
  record: ChronometerRecord | undefined,
  saved: ChronometerRecord,
): ChronometerRecord | undefined => {
  if (record?.firstStartDate !== saved.firstStartDate) return record
  const start = record.start + saved.now - saved.start
  if (!record.isRunning && record.now <= start) return undefined
  return { ...record, start, firstStartDate: new Date(start).toISOString() }
}
