import { readFileSync } from "node:fs"
import { join } from "node:path"
import type { Language } from "../content/library.ts"
import { inLanguage, type Translated } from "../content/translations.ts"

interface Advice {
  /** The symptoms or moods that it is for; empty for a week without any. */
  items: string[]
  /** The last week in which the advice applies. */
  untilWeek?: number
  text: Translated<string>
}

interface Texts {
  /** The share of women with a symptom, in per cent, for each trimester. */
  womenPercent: Record<string, number[]>
  /** Tells that nobody was counted for these shares. */
  womenPercentSource: Translated<string>
  /** Advice for symptoms that need attention. Comes first, even if they are rare. */
  symptomWarnings: Advice[]
  symptomAdvice: Advice[]
  moodWarnings: Advice[]
  moodAdvice: Advice[]
}

const texts: Texts = JSON.parse(
  readFileSync(join(import.meta.dirname, "../demo/recap.json"), "utf8"),
)
const itemsOf = (...lists: Advice[][]) =>
  new Set(lists.flat().flatMap(({ items }) => items)) as ReadonlySet<string>

/** The symptoms that count. The user's own texts, good news and her love life don't. */
export const SYMPTOMS = itemsOf(texts.symptomWarnings, texts.symptomAdvice)
export const MOODS = itemsOf(texts.moodWarnings, texts.moodAdvice)

/** A week with fewer symptoms has no recap. */
const FEWEST_SYMPTOMS = 3
const PAST_WEEKS = 6
/** More lines couldn't be told apart. */
const MOST_LINES = 4

export interface Note {
  week: number
  /** A symptom, a mood or the user's own text. */
  item: string
}

interface Count {
  item: string
  count: number
}

/** Counts the items, most frequent first; equal ones in the order of their first note. */
const count = (notes: Note[], items: ReadonlySet<string>): Count[] => {
  const counts = new Map<string, number>()
  for (const { item } of notes) if (items.has(item)) counts.set(item, (counts.get(item) ?? 0) + 1)
  return [...counts]
    .map(([item, times]) => ({ item, count: times }))
    .sort((one, other) => other.count - one.count)
}

const sum = (counts: Count[]) => counts.reduce((total, each) => total + each.count, 0)

const choose = (warnings: Advice[], advice: Advice[], counts: Count[], week: number) => {
  const isDue = ({ untilWeek = Number.POSITIVE_INFINITY }: Advice) => week <= untilWeek
  const top = counts[0]?.item
  return (
    warnings.find(each => isDue(each) && counts.some(({ item }) => each.items.includes(item))) ??
    advice.find(({ items }) => (top ? items.includes(top) : items.length === 0))
  )
}

const getTrimester = (week: number) => (week < 14 ? 0 : week < 28 ? 1 : 2)

const compare = (top: Count[], week: number, language: Language) => {
  const known = top.find(({ item }) => item in texts.womenPercent)
  const percentage = known && texts.womenPercent[known.item]?.[getTrimester(week)]
  if (percentage === undefined) return null
  const source = inLanguage(texts.womenPercentSource, language, "recap")
  return { symptom: known?.item, percentage, source }
}

const tellMoods = (notes: Note[], week: number) => {
  const inWeek = (wanted: number) => notes.filter(note => note.week === wanted)
  const moods = count(inWeek(week), MOODS)
  if (!moods.length) return null
  const first = week - PAST_WEEKS + 1
  const recent = notes.filter(note => first <= note.week && note.week <= week)
  const usual = count(recent, MOODS).slice(0, MOST_LINES)
  const evolution = Array.from({ length: PAST_WEEKS }, (_, index) => first + index).flatMap(
    past => {
      const logged = count(inWeek(past), MOODS)
      if (!logged.length) return []
      // A mood that a week doesn't have counts as 0.
      const mood_logged = usual.map(({ item }) => ({
        mood_id: item,
        count: logged.find(each => each.item === item)?.count ?? 0,
      }))
      return [[past, { mood_logged }]]
    },
  )
  return {
    totalLogged: sum(moods),
    distribution: moods.map(({ item, count }) => ({ mood: item, count })),
    evolution: Object.fromEntries(evolution),
  }
}

/** Makes the recap of a week from a pregnant woman's notes; undefined if there are too few. */
export const createRecap = (notes: Note[], week: number, language: Language) => {
  const ofWeek = notes.filter(note => note.week === week)
  const symptoms = count(ofWeek, SYMPTOMS)
  if (sum(symptoms) < FEWEST_SYMPTOMS) return undefined
  const top3 = symptoms.slice(0, 3)
  const advice = choose(texts.symptomWarnings, texts.symptomAdvice, symptoms, week)
  const encouragement = choose(texts.moodWarnings, texts.moodAdvice, count(ofWeek, MOODS), week)
  return {
    weekNumber: week,
    physicalSymptoms: {
      totalLogged: sum(symptoms),
      top3: top3.map(({ item, count }) => ({ symptom: item, count })),
      comparison: compare(top3, week, language),
    },
    mood: tellMoods(notes, week),
    advice: {
      advice: advice && inLanguage(advice.text, language, "recap"),
      encouragement: encouragement && inLanguage(encouragement.text, language, "recap"),
    },
  }
}
