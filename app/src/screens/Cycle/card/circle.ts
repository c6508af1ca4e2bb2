import { differenceInDays } from "@/domain/calendarDays"
import { CYCLE_DURATION_DEFAULT, type CycleData } from "@/domain/cycle"
import { getFertilityInfo } from "@/domain/cycleDays"

const USUAL_PERIOD = 5
/** Of the empty example: its 21st day. */
const EXAMPLE_DAY = 20
/** A part of the circle, from 0 at the top clockwise to 1 there again. */
export type Arc = readonly [from: number, to: number]

/** Where the days lie: the last tenth stays open. */
export const TRACK: Arc = [0, 0.9]

/** The place on the circle at which a day begins, in a cycle of this length. */
const toPathValue = (day: number, length: number) =>
  (TRACK[1] * Math.max(0, day)) / Math.max(1, length)

/** What the circle shows of a cycle; without one, an example. */
export const getCycleCircle = (cycle: CycleData | undefined, today: string) => {
  const day = cycle ? Math.max(0, differenceInDays(cycle.startDate, today)) : EXAMPLE_DAY
  // Past its length a cycle stretches, so that today stays at the end of the track.
  const length = cycle ? Math.max(cycle.durationInDay, day) : CYCLE_DURATION_DEFAULT
  const { ovulationDay, fertileStart, fertileEnd } = getFertilityInfo(
    cycle?.durationInDay ?? CYCLE_DURATION_DEFAULT,
  )
  const getArc = (from: number, to: number): Arc => [
    toPathValue(from, length),
    toPathValue(to, length),
  ]
  return {
    period: getArc(0, cycle?.menstruationDurationInDay || USUAL_PERIOD),
    fertile: getArc(fertileStart, fertileEnd),
    ovulation: getArc(ovulationDay, ovulationDay + 1),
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
