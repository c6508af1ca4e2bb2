/** A chronometer kept as instants, not as a count, so that it goes on while the app is closed. */
export interface Chronometer {
  /** The time is counted from here; each resume moves it forward by the length of the pause. */
  start: number
  /** The beginning of the pause in progress. */
  lastPaused: number | null
  isRunning: boolean
  /** The time is counted up to here. */
  now: number
}

export interface ChronometerRecord extends Chronometer {
  /** The first play, as ISO text in UTC. */
  firstStartDate: string
}

export const getElapsedSeconds = (start: number, now: number) => Math.floor((now - start) / 1000)

const MINIMUM_TIME = 1000

/** Whether a chronometer is in use, running or paused: it has counted more than a second. */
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

// Counts up to the pause itself, as the last tick can be hours old.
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
