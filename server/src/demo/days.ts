const MINUTE_MS = 60_000
const DAY_MS = 24 * 60 * MINUTE_MS

/** The day text of so many days ago; a negative number is in the future. */
export const dayAgo = (days: number) =>
  // Canadian dates have the form "YYYY-MM-DD".
  new Date(Date.now() - days * DAY_MS).toLocaleDateString("en-CA")

/** The instant of a time on that day, in this machine's zone. 13.5 is half past one. */
export const timeAgo = (days: number, hour: number) => {
  const midnight = new Date(`${dayAgo(days)}T00:00`)
  return new Date(midnight.getTime() + hour * 60 * MINUTE_MS)
}

export const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * MINUTE_MS)

export const isOfLastDay = (time: Date) => time.getTime() > Date.now() - DAY_MS

export const later = (time: Date, minutes: number) => new Date(time.getTime() + minutes * MINUTE_MS)

/** A random generator with the same numbers in every run, so that screenshots can be compared. */
export const createChance = (seed: number) => {
  let state = seed
  const next = () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0
    return state / 2 ** 32
  }
  return {
    between: (low: number, high: number) => low + next() * (high - low),
    whole: (low: number, high: number) => Math.floor(low + next() * (high - low + 1)),
    is: (probability: number) => next() < probability,
    of: <T>(options: readonly T[]): T => options[Math.floor(next() * options.length)]!,
  }
}
