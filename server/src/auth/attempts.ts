import { refuse } from "../refusal.ts"

const WINDOW_MS = 60_000

export type Attempts = ReturnType<typeof createAttempts>

/** Limits how often something can be tried in a minute, and refuses the rest with 429. */
export const createAttempts = () => {
  const started = new Map<string, { count: number; until: number }>()

  return {
    /** Call it before the attempt, so that many at once are counted, too. */
    spend(key: string, limit: number) {
      const now = Date.now()
      for (const [known, { until }] of started) if (until <= now) started.delete(known)
      const { count, until } = started.get(key) ?? { count: 0, until: now + WINDOW_MS }
      if (count >= limit) refuse(429, "Too many attempts. Please try again in a minute.")
      started.set(key, { count: count + 1, until })
    },

    /** Resets the count, after a success. */
    forgive(key: string) {
      started.delete(key)
    },
  }
}
