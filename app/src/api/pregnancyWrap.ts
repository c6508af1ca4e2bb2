/*
 * Fetches the weekly recap of a pregnancy and turns an answer of unknown shape into a
 * `PregnancyWrap`. The request is typed as `unknown`, and the query's `select` passes it through
 * `readPregnancyWrap`, which checks value by value with the small `to…` and `read…` helpers. A
 * malformed part is dropped or replaced by an empty one, so it doesn't cost the rest of the recap;
 * only a missing id rejects the whole.
 */
import { useQueryClient } from "@tanstack/react-query"

import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"

export interface SymptomCount {
  /** An item of the pregnancy's vocabulary, as `mood` is. */
  symptom: string
  count: number
}

export interface MoodCount {
  mood: string
  count: number
}

export interface MoodWeek {
  week: number
  moods: MoodCount[]
}

export interface WrapMood {
  totalLogged: number
  distribution: MoodCount[]
  /** Ascending. */
  evolution: MoodWeek[]
}

/** A week of a pregnancy, summed up. What the service couldn't tell is missing. */
export interface PregnancyWrap {
  id: string | number
  /** Of amenorrhea. */
  weekNumber?: number
  /**
   * Present even if the service sends nothing about symptoms: the total is then 0 and `top3` is
   * empty.
   */
  physicalSymptoms: {
    totalLogged: number
    /** The most frequent first. */
    top3: SymptomCount[]
    /** `source` tells where the figure is from, if it wasn't counted among the app's users. */
    comparison?: { symptom: string; percentage: number; source?: string }
  }
  mood?: WrapMood
  content?: {
    uniqueReadsCount?: number
    /** By the category's name. */
    byCategory?: Record<string, number>
  }
  advice?: { advice?: string; encouragement?: string }
}

type Json = Record<string, unknown>

/**
 * `typeof` says "object" for null and for arrays as well, so both are ruled out by hand.
 */
const isRecord = (value: unknown): value is Json =>
  typeof value === "object" && value !== null && !Array.isArray(value)
/**
 * Destructuring null or undefined would throw. An empty record instead lets the readers go on and
 * find each field undefined.
 */
const toRecord = (value: unknown): Json => (isRecord(value) ? value : {})
const toList = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : [])
/**
 * A number in quotes, such as "3", isn't converted but counts as missing, as do NaN and the
 * infinities.
 */
const toNumber = (value: unknown) =>
  typeof value === "number" && Number.isFinite(value) ? value : undefined
const toText = (value: unknown) => (typeof value === "string" && value ? value : undefined)

/**
 * Keeps an entry only if it has both a name and a count. The count is compared with undefined
 * because 0 is valid: `{ mood: "calm", count: 0 }` stays, `{ mood: "", count: 2 }` goes.
 */
const readCounts = (list: unknown, field: string) =>
  toList(list).flatMap(entry => {
    const item = toText(entry[field])
    const count = toNumber(entry.count)
    return item && count !== undefined ? [{ item, count }] : []
  })

const readMoods = (list: unknown, field: string): MoodCount[] =>
  readCounts(list, field).map(({ item, count }) => ({ mood: item, count }))

/**
 * `evolution` comes as an object keyed by week, with other field names than `distribution`: `{
 * "12": { mood_logged: [{ mood_id: "calm", count: 2 }] } }` becomes `[{ week: 12, moods: [{ mood:
 * "calm", count: 2 }] }]`. Keys that are no number turn into NaN and must go before the sort,
 * which can't order them.
 */
const readMood = (mood: Json): WrapMood => ({
  totalLogged: toNumber(mood.totalLogged) ?? 0,
  distribution: readMoods(mood.distribution, "mood"),
  evolution: Object.entries(toRecord(mood.evolution))
    .map(([week, value]) => ({
      week: Number(week),
      moods: readMoods(toRecord(value).mood_logged, "mood_id"),
    }))
    .filter(({ week }) => Number.isFinite(week))
    .sort((one, other) => one.week - other.week),
})

const readContent = ({ uniqueReadsCount, byCategory }: Json): PregnancyWrap["content"] => ({
  uniqueReadsCount: toNumber(uniqueReadsCount),
  byCategory: isRecord(byCategory)
    ? Object.fromEntries(
        Object.entries(byCategory).flatMap(([name, value]) => {
          const count = toNumber(value)
          // An empty list makes `flatMap` skip the category, while a count of 0 keeps it.
          return count === undefined ? [] : [[name, count]]
        }),
      )
    : undefined,
})

/** Reads the service's answer and leaves out what can't be shown. Undefined if it is no recap. */
export const readPregnancyWrap = (data: unknown): PregnancyWrap | undefined => {
  const { id, weekNumber, physicalSymptoms, mood, content, advice } = toRecord(data)
  if (typeof id !== "string" && typeof id !== "number") return undefined
  const { totalLogged, top3, comparison } = toRecord(physicalSymptoms)
  const { symptom, percentage, source } = toRecord(comparison)
  // A comparison needs both its symptom and its figure, and 0 percent is a figure. With either one
  // missing, the whole comparison is left out.
  const compared = { symptom: toText(symptom), percentage: toNumber(percentage) }
  return {
    id,
    weekNumber: toNumber(weekNumber),
    physicalSymptoms: {
      totalLogged: toNumber(totalLogged) ?? 0,
      top3: readCounts(top3, "symptom").map(({ item, count }) => ({ symptom: item, count })),
      comparison:
        compared.symptom && compared.percentage !== undefined
          ? { symptom: compared.symptom, percentage: compared.percentage, source: toText(source) }
          : undefined,
    },
    mood: isRecord(mood) ? readMood(mood) : undefined,
    content: isRecord(content) ? readContent(content) : undefined,
    advice: isRecord(advice)
      ? { advice: toText(advice.advice), encouragement: toText(advice.encouragement) }
      : undefined,
  }
}

/**
 * The query and its daily invalidation share this key; if they differed, a new day would refresh
 * nothing.
 */
export const PREGNANCY_WRAP_QUERY_KEYS = { get: ["pregnancy-wrap", "get"] }

export const pregnancyWrap = {
  get: () => httpGet<unknown>({ url: "/apifo/pregnancies/wrap/current" }),
}

const NO_CONTENT = 204

/** The recap of the last whole week; null while there is none, and nothing without an answer. */
export const usePregnancyWrap = ({ enabled = true }: { enabled?: boolean } = {}) => {
  const client = useQueryClient()
  // A new day can begin a new week.
  useRefreshEveryDay(
    () => void client.invalidateQueries({ queryKey: PREGNANCY_WRAP_QUERY_KEYS.get }),
  )
  return useAuthenticatedQuery({
    queryKey: PREGNANCY_WRAP_QUERY_KEYS.get,
    queryFn: pregnancyWrap.get,
    // A 204 has no body to read. An unreadable answer also ends as null, so that undefined keeps
    // meaning that no answer has come.
    select: ({ status, data }) =>
      status === NO_CONTENT ? null : (readPregnancyWrap(data) ?? null),
    enabled,
  })
}
