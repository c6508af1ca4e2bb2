/*
 * Answers one GET request with a summary of the week before the current one. The caller's account
 * leads to the family's active pregnancy, whose expected end fixes how days map to weeks; symptom
 * notes and readings are then assigned to weeks by that same mapping. The answer is 204 without a
 * body if no pregnancy is active or if createRecap finds too few symptoms.
 */
import type { Routes } from "../app.ts"
import { type Language, languageOf, openLibrary, Reference } from "../content/library.ts"
import { listReadings } from "../content/views.ts"
import type { StoredRecord } from "../records/recordList.ts"
import { createRecap, type Note } from "./recap.ts"
import { countWeeks } from "./weeks.ts"

/**
 * The en-CA format gives "YYYY-MM-DD" in the server's time zone, the form that weekOf expects.
 */
const toDay = (time: string | number) => new Date(time).toLocaleDateString("en-CA")

const tellReading = (read: { collection: string; itemId: number }[], language: Language) => {
  const library = openLibrary(language)
  const byCategory: Record<string, number> = {}
  for (const { collection, itemId } of read) {
    const entry = library.collection(collection)?.find(({ id }) => id === itemId)
    // Only the first category counts.
    const [category] = [entry?.categories].flat()
    // Readings without such a category are skipped here but still count in uniqueReadsCount, so
    // the categories can add up to less.
    if (!(category instanceof Reference)) continue
    const { shortName, name } = library.entry(category)
    const label = String(shortName ?? name)
    byCategory[label] = (byCategory[label] ?? 0) + 1
  }
  return { uniqueReadsCount: read.length, byCategory }
}

/** Serves the recap of the last whole week, made only from what the caller has noted and read. */
export const recapRoutes: Routes = (app, { database, people, records, caller }) => {
  app.get("/pregnancies/wrap/current", async (request, reply) => {
    const account = await caller(request)
    const pregnancy = people.pregnanciesOf(account.familyId).find(({ active }) => active)
    if (!pregnancy) return reply.code(204).send()

    const { weekOf } = countWeeks(pregnancy.expectedEnd, account.locale)
    const week = weekOf(toDay(Date.now())) - 1
    const toNote = ({ date, symptom }: StoredRecord): Note => ({
      week: weekOf(String(date)),
      item: String(symptom),
    })
    // Notes of all weeks are passed on, because the moods are followed over six weeks.
    const notes = records.list({ base: "pregnancy-symptoms" }).all(account.id).map(toNote)
    const language = languageOf(account.locale)
    const recap = createRecap(notes, week, language)
    if (!recap) return reply.code(204).send()

    const read = listReadings(database, account.id).filter(({ times }) =>
      times.some(time => weekOf(toDay(time)) === week),
    )
    return { id: `${pregnancy.id}/${week}`, ...recap, content: tellReading(read, language) }
  })
}
