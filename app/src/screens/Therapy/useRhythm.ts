import { useMemo } from "react"

export interface SessionRhythm {
  /** Seven make a session a week. */
  daysBetweenSessions?: number | null
}

/** For texts that speak of a session, or of a week where a session lasts one. */
export const useRhythm = (daysBetweenSessions: SessionRhythm["daysBetweenSessions"]) =>
  useMemo(() => ({ context: String(daysBetweenSessions ?? "") }), [daysBetweenSessions])
