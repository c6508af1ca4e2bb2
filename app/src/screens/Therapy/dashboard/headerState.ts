import type { DashboardSession } from "../schedule"
import { FINISHED } from "../sessions/chapterProgress"

/** What the header of a followed programme offers, besides its community. */
export const getHeaderState = (
  sessions: readonly DashboardSession[],
  currentSessionIndex: number | null,
) => {
  const current = currentSessionIndex === null ? undefined : sessions[currentSessionIndex]
  const isDone = !!current && current.progress > FINISHED
  const next = currentSessionIndex === null ? undefined : sessions[currentSessionIndex + 1]
  return {
    /** To be started or gone on with. */
    open: current && !isDone ? current : undefined,
    /** To be waited for. */
    next: isDone ? next : undefined,
    isOver: isDone && !next,
  }
}
