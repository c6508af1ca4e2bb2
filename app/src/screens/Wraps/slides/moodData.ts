import type { MoodCount, MoodWeek } from "@/api/pregnancyWrap"
import type { AccentName } from "@/design/tokens"

/** The colours by index, so that a mark and its caption match. */
const ACCENTS: AccentName[] = ["lilac", "sea", "mandarin", "danger"]
const getAccent = (index: number) => ACCENTS[index % ACCENTS.length] ?? "lilac"

export interface MoodSegment {
  mood: string
  accent: AccentName
  /** The share of all moods of the week, from 0 to 1. */
  ratio: number
  /** The sum of the ratios before it. */
  offset: number
}

export const buildMoodSegments = (distribution: readonly MoodCount[], totalLogged: number) => {
  let offset = 0
  return distribution.map(({ mood, count }, index): MoodSegment => {
    const ratio = count / (totalLogged || 1)
    const segment = { mood, ratio, offset, accent: getAccent(index) }
    offset += ratio
    return segment
  })
}

export interface MoodSeries {
  mood: string
  accent: AccentName
  evolution: { week: number; count: number }[]
}

/** A series for each mood, without points for weeks that don't have it. */
export const prepareData = (weeks: readonly MoodWeek[]) => {
  const series = new Map<string, MoodSeries>()
  for (const { week, moods } of weeks)
    for (const { mood, count } of moods) {
      const known = series.get(mood) ?? { mood, accent: getAccent(series.size), evolution: [] }
      known.evolution.push({ week, count })
      series.set(mood, known)
    }
  return [...series.values()]
}

/** Sample data, shown behind the lock while there are too few weeks. */
export const MOOD_EVOLUTION_SAMPLE: MoodWeek[] = [
  [2, 6, 3, 1],
  [3, 2, 1, 3],
  [4, 4, 2, 0],
].map(([week = 0, ...counts]) => ({
  week,
  moods: ["HAPPY", "ENERGETIC", "STRESSED"].map((mood, index) => ({
    mood,
    count: counts[index] ?? 0,
  })),
}))

/** The labels of an axis up to the highest count. */
export const computeYTicks = (highest: number) => {
  if (highest % 3 !== 0 && highest % 2 === 0) return [0, highest / 2, highest]
  const thirds = [0, highest / 3, (2 * highest) / 3, highest].map(Math.round)
  return [...new Set(thirds)]
}
