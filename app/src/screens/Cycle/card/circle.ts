import { differenceInDays } from "@/domain/calendarDays"
import { CYCLE_DURATION_DEFAULT, type CycleData } from "@/domain/cycle"
import { getFertileDays } from "@/domain/cycleDays"
import { getCycleOutlook } from "@/domain/cycleOutlook"

const USUAL_PERIOD = 5
/** A part of the circle, from 0 at the top clockwise to 1 there again. */
export type Arc = readonly [from: number, to: number]

/** Where the days lie: the last tenth stays open. */
export const TRACK: Arc = [0, 0.9]

/** The place on the circle at which a day begins, in a cycle of this length. */
const toPathValue = (day: number, length: number) =>
  (TRACK[1] * Math.max(0, day)) / Math.max(1, length)

const EXAMPLE: CycleData = {
  id: 0,
  appUserId: 0,
  startDate: "2000-01-01",
  durationInDay: CYCLE_DURATION_DEFAULT,
  menstruationDurationInDay: USUAL_PERIOD,
}
/** Its 21st day. */
const EXAMPLE_DAY = "2000-01-21"

/** What the circle shows of a cycle; without one, an example. */
export const getCycleCircle = (known: CycleData | undefined, currentDay: string) => {
  const [cycle, today] = known ? [known, currentDay] : [EXAMPLE, EXAMPLE_DAY]
  const { startDate } = cycle
  const day = Math.max(0, differenceInDays(startDate, today))
  // Past its length a cycle stretches, so that today stays at the end of the track.
  const length = Math.max(cycle.durationInDay, day)
  const getArc = (from: number, to: number): Arc => [
    toPathValue(from, length),
    toPathValue(Math.min(to, length), length),
  ]
  const { running, expected } = getCycleOutlook(cycle, { today })
  const fertile = (running ? [running, ...expected] : []).map(getFertileDays)
  const getArcs = (start: string | undefined, days: number) => {
    const from = start === undefined ? length : differenceInDays(startDate, start)
    return from < length ? [getArc(from, from + days)] : []
  }
  return {
    period: getArc(0, cycle.menstruationDurationInDay || USUAL_PERIOD),
    /** More than one when a period is so late that the next fertile days have come. */
    fertile: fertile.flatMap(days => getArcs(days.start, days.length)),
    ovulation: fertile.flatMap(days => getArcs(days.ovulation, 1)),
    today: toPathValue(day, length),
  }
}

export interface Circle {
  center: number
  radius: number
}

export const getPoint = ({ center, radius }: Circle, position: number) => {
  const angle = 2 * Math.PI * position
  return { x: center + radius * Math.sin(angle), y: center - radius * Math.cos(angle) }
}

/** An arc as the path of a drawing. */
export const getArcPath = (circle: Circle, [from, to]: Arc) => {
  const start = getPoint(circle, from)
  const end = getPoint(circle, to)
  const { radius } = circle
  const isLong = to - from > 0.5 ? 1 : 0
  return `M${start.x} ${start.y}A${radius} ${radius} 0 ${isLong} 1 ${end.x} ${end.y}`
}
