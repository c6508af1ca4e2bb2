/*
 * Stores menstrual cycles together with the predictions computed from them. The predictions are
 * saved in the cycle records themselves, so reading needs no computation, but each change to
 * cycles, cycle symptoms or preferences has to be followed by update for that owner. The list and
 * preference routes get update as a callback, while the route that replaces several cycles at once
 * calls it itself after its last write.
 */
import { isDeepStrictEqual } from "node:util"
import type { FastifyInstance } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { refuse } from "../refusal.ts"
import { addDays, type EnteredCycle, predictCycles } from "./cyclePredictions.ts"
import { day, instant } from "./filter.ts"
import { CYCLE_SYMPTOMS, CYCLES } from "./kinds.ts"
import { addListRoutes } from "./listRoutes.ts"
import { addSingleRoutes, openSingles, type SingleKind } from "./singleRoutes.ts"

/**
 * Picks the two entered fields from a stored record; zod drops the others, such as earlier
 * predictions, so they can't feed into new ones.
 */
const entered = z.object({ startDate: z.string(), menstruationDurationInDay: z.number() })

const preferences = z.object({
  purpose: z.enum(["TRACKING", "CONCEPTION"]).optional(),
  mode: z.enum(["PREDICTION", "MANUAL"]).optional(),
  conceptionTrialsStartDate: z.union([instant, day]).nullish(),
  defaultMenstruationDuration: z.number().int().min(1).max(30).nullish(),
  initialCycleDuration: z.number().int().min(10).max(100).nullish(),
})

export type CyclePreferences = z.infer<typeof preferences>

export const CYCLE_PREFERENCES: SingleKind<CyclePreferences> = {
  base: "cycle-preferences",
  schema: preferences,
}

/**
 * Leads from the expected end back to the conception: 2026-10-01 gives 2026-01-08. The cycle with
 * that day isn't used for predictions.
 */
const DAYS_FROM_CONCEPTION_TO_DUE_DAY = 266

/**
 * Each period ends before the day that addDays gives. Five days from 2026-03-01 share a day with a
 * period that starts on 03-05, but not with one that starts on 03-06.
 */
const sharesADay = (one: EnteredCycle, other: EnteredCycle) =>
  one.startDate < addDays(other.startDate, other.menstruationDurationInDay) &&
  other.startDate < addDays(one.startDate, one.menstruationDurationInDay)

/** The cycles, and everything that users enter about them. */
export const openCycles = (services: Pick<Services, "database" | "people" | "records">) => {
  const preferences = openSingles(services, CYCLE_PREFERENCES)
  const cycles = services.records.list(CYCLES)
  const symptoms = services.records.list(CYCLE_SYMPTOMS)

  /** Computes all predictions again. Call it after every change. */
  const update = (owner: number) => {
    const tests = symptoms.all(owner).filter(({ symptom }) => symptom === "OVULATION_TEST_POSITIVE")
    const familyId = services.people.accounts.get(owner)?.familyId
    const pregnancies = familyId === undefined ? [] : services.people.pregnanciesOf(familyId)
    const known = cycles.all(owner)
    const predictions = predictCycles(
      known.map(record => entered.parse(record)),
      preferences.get(owner) ?? {},
      tests.map(({ date }) => String(date)),
      pregnancies.map(({ expectedEnd }) => addDays(expectedEnd, -DAYS_FROM_CONCEPTION_TO_DUE_DAY)),
    )
    // The predictions come in the order of the records, so the index joins them. Only records that
    // differ are written.
    known.forEach((record, index) => {
      const updated = { ...record, ...predictions[index] }
      if (!isDeepStrictEqual(updated, record)) cycles.replace(updated)
    })
  }

  return { preferences, update }
}

export const addCycleRoutes = (app: FastifyInstance, services: Services) => {
  const { records, caller } = services
  const { update } = openCycles(services)
  const list = records.list(CYCLES)
  addListRoutes(app, services, CYCLES, update)
  addListRoutes(app, services, CYCLE_SYMPTOMS, update)

  app.put("/cycle-data/set", async request => {
    const { id: appUserId } = await caller(request)
    const { newCycles, oldCycles } = z
      .object({
        newCycles: z.array(CYCLES.schema).max(1_000),
        oldCycles: z.array(z.coerce.number().int()),
      })
      .parse(request.body)
    // Ids that no longer exist are skipped, so a repeated save doesn't fail on cycles that it has
    // already replaced.
    const replaced = oldCycles.flatMap(id => list.get(id) ?? [])
    if (replaced.some(record => record.appUserId !== appUserId))
      refuse(403, "oldCycles: these cycles belong to somebody else.")

    const periods = newCycles.map(record => entered.parse(record))
    // Entered on another phone, or by a save whose answer was lost: it is the same period.
    const known = list.all(appUserId).filter(record => {
      const period = entered.parse(record)
      return (
        replaced.some(({ id }) => id === record.id) ||
        periods.some(each => sharesADay(each, period))
      )
    })
    // One that stays as it was keeps its record: another phone can be about to change it.
    const findKept = ({ startDate, menstruationDurationInDay }: EnteredCycle) =>
      known.find(
        record =>
          record.startDate === startDate &&
          record.menstruationDurationInDay === menstruationDurationInDay,
      )
    // Holds undefined for a period without a matching record, which matches no record in the loop
    // below.
    const kept = new Set(periods.map(findKept))
    for (const record of known) if (!kept.has(record)) list.remove(record.id)
    newCycles.forEach((record, index) => {
      // Searches the list read before the removals. That is sound because a record that matches a
      // new period was kept.
      if (!findKept(periods[index])) list.add({ ...record, appUserId })
    })
    // Runs once after all removals and additions, and before the list is read for the answer, so
    // that the result has the new predictions.
    update(appUserId)
    return {
      result: list.all(appUserId).reverse(),
      created: newCycles.length > oldCycles.length,
    }
  })

  addSingleRoutes(app, services, CYCLE_PREFERENCES, {
    afterChange: update,
    present: ({ appUserId, ...known }) => {
      const since = known.conceptionTrialsStartDate?.slice(0, 10) ?? ""
      // Counts from the cycle in which the attempt to conceive began.
      const earlier = list.all(appUserId).slice(0, -1)
      // With trials from 2026-03-10 and cycles from 02-01, 03-01, 03-29 and 04-26, the second and
      // third ended after that day, so the current cycle is number 3.
      const ended = earlier.filter(cycle => String(cycle.nextCycleStartPrediction) > since)
      return { ...known, cycleNumber: ended.length + 1 }
    },
  })
}
