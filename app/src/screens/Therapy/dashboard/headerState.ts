import type { DashboardSession } from "../schedule"
import { FINISHED } from "../sessions/chapterProgress"

/** What the header of a followed programme offers, besides its community. */
export const getHeaderState = (sessions: readonly DashboardSession[]) => {
  const place = sessions.findIndex(({ current }) => current)
  const current = sessions[place]
  const isDone = !!current && current.progress > FINISHED
  const next = isDone ? sessions[place + 1] : undefined
  return {
    /** To be started or gone on with. */
    open: isDone ? undefined : current,
    /** To be waited for. */
    next,
    isOver: isDone && !next,
  }
}
