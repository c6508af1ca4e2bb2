import type { ContractionEntry, ContractionSession } from "@/domain/contractions"
import { localDate } from "@/domain/dates"
import { formatDuration, formatSeconds } from "@/trackers/chronometers/durations"

export type PainLabel = "good" | "neutral" | "bad"

/** The label of a pain level or a session's mean, from 0 to 10. */
export const getPainLevelLabel = (value: number): PainLabel => {
  if (value > 7) return "bad"
  return value > 3.5 ? "neutral" : "good"
}

const getStart = ({ date }: Pick<ContractionEntry, "date">) => Date.parse(date)
const getEnd = (contraction: ContractionEntry) =>
  getStart(contraction) + contraction.durationSeconds * 1000
const formatTime = (time: number) => localDate(time).format("HH:mm")

/** The end of the latest contraction. */
const getSessionEnd = (session: ContractionSession) => {
  const latest = session.contractions.at(-1)
  return latest ? getEnd(latest) : getStart(session)
}

/** The time from the start of the first contraction to the end of the last. */
const getTotalSessionDurationSeconds = (session: ContractionSession) =>
  Math.round((getSessionEnd(session) - getStart(session)) / 1000)

/** The session that began last; of equal ones, the last in the list. */
export const findNewestSession = (sessions?: readonly ContractionSession[] | null) =>
  [...(sessions ?? [])].sort((one, other) => getStart(one) - getStart(other)).at(-1)

export const getContractionDashboardData = (session: ContractionSession) => ({
  startTime: formatTime(getStart(session)),
  totalDuration: formatSeconds(getTotalSessionDurationSeconds(session)),
  totalContractions: session.contractions.length,
})

/** The contractions of a session, newest first. `interval` is the pause before each. */
export const getContractionRecapData = ({ contractions }: ContractionSession) =>
  contractions
    .map((contraction, index) => {
      const previous = index > 0 ? contractions[index - 1] : undefined
      const rest = previous && Math.round((getStart(contraction) - getEnd(previous)) / 1000)
      return {
        number: index + 1,
        startTime: formatTime(getStart(contraction)),
        duration: formatDuration(contraction.durationSeconds),
        painLevel: getPainLevelLabel(contraction.painLevel),
        interval: rest === undefined ? undefined : formatDuration(Math.max(0, rest)),
      }
    })
    .reverse()

export type RecapRow = ReturnType<typeof getContractionRecapData>[number]

/** A session in one line. */
export const getContractionHistoryData = (session: ContractionSession) => {
  const { contractions } = session
  const pain = contractions.reduce((sum, { painLevel }) => sum + painLevel, 0)
  return {
    startTime: formatTime(getStart(session)),
    endTime: formatTime(getSessionEnd(session)),
    date: localDate(session.date).format("D MMM YYYY"),
    painLevel: getPainLevelLabel(pain / Math.max(1, contractions.length)),
    duration: formatDuration(getTotalSessionDurationSeconds(session)),
  }
}
