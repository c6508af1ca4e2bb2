import type { FastifyInstance } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { refuse } from "../refusal.ts"
import type { DatedList } from "./datedList.ts"
import { addDatedRoutes } from "./datedRoutes.ts"
import { day, instant } from "./filter.ts"
import { CYCLES } from "./kinds.ts"

const DAY_MS = 24 * 3600 * 1000
const USUAL_CYCLE = 28
/** Older cycles say little about the next one. */
const CYCLES_THAT_COUNT = 12

const cycle = z.object({ startDate: z.string(), menstruationDurationInDay: z.number() })

const preferences = z.object({
  purpose: z.enum(["TRACKING", "CONCEPTION"]).optional(),
  mode: z.enum(["PREDICTION", "MANUAL"]).optional(),
  conceptionTrialsStartDate: z.union([instant, day]).nullish(),
  defaultMenstruationDuration: z.number().int().min(1).max(30).nullish(),
  initialCycleDuration: z.number().int().min(10).max(100).nullish(),
})

export type CyclePreferences = z.infer<typeof preferences>

const average = (values: number[]) =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length)

const deviation = (values: number[]) => {
  const mean = average(values)
  return Math.sqrt(average(values.map(value => (value - mean) ** 2)))
}

const addDays = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY_MS).toISOString().slice(0, 10)

/** Lengths, means and predictions of all cycles, each from what was known when it began. */
export const foretell = (owner: number, list: DatedList, known: CyclePreferences = {}) => {
  const cycles = list.all(owner).map(record => ({ ...record, ...cycle.parse(record) }))
  const lengths: number[] = []
  cycles.forEach((current, index) => {
    const next = cycles[index + 1]
    const usual = lengths.slice(-CYCLES_THAT_COUNT)
    const mean = usual.length > 0 ? average(usual) : (known.initialCycleDuration ?? USUAL_CYCLE)
    const periods = cycles
      .slice(Math.max(0, index + 1 - CYCLES_THAT_COUNT), index + 1)
      .map(({ menstruationDurationInDay }) => menstruationDurationInDay)
    const length = next
      ? Math.round((Date.parse(next.startDate) - Date.parse(current.startDate)) / DAY_MS)
      : Math.round(mean)
    list.replace({
      ...current,
      durationInDay: length,
      nextCycleStartPrediction: addDays(current.startDate, Math.round(mean)),
      nextDurationPredictionInDay: Math.round(mean),
      nextMenstruationDurationPredictionInDay: Math.round(average(periods)),
      durationPredictionInDay: Math.round(mean),
      menstruationDurationPredictionInDay: Math.round(average(periods)),
      stdDeviationDurationInDay: deviation(usual),
    })
    if (next) lengths.push(length)
  })
}

export const addCycleRoutes = (app: FastifyInstance, services: Services) => {
  const { journal, records, caller } = services
  const stored = journal.collection<CyclePreferences>("cyclePreferences")
  const list = records.list(CYCLES)
  const update = (owner: number) => foretell(owner, list, stored.get(owner))
  addDatedRoutes(app, services, CYCLES, update)

  app.put("/cycle-data/set", async request => {
    const { id: appUserId } = await caller(request)
    const { newCycles, oldCycles } = z
      .object({
        newCycles: z.array(CYCLES.schema).max(1_000),
        oldCycles: z.array(z.coerce.number().int()),
      })
      .parse(request.body)
    const replaced = oldCycles.flatMap(id => list.get(id) ?? [])
    if (replaced.some(record => record.appUserId !== appUserId))
      refuse(403, "oldCycles: these cycles belong to somebody else.")

    const formerStarts = new Set(replaced.map(({ startDate }) => startDate))
    for (const { id } of replaced) list.remove(id)
    for (const record of newCycles) list.add({ ...record, appUserId })
    update(appUserId)
    return {
      result: list.all(appUserId).reverse(),
      created: newCycles.some(({ startDate }) => !formerStarts.has(startDate)),
    }
  })

  const describePreferences = (appUserId: number) => {
    const known = stored.get(appUserId)
    if (!known) return {}
    const since = known.conceptionTrialsStartDate?.slice(0, 10) ?? ""
    const counted = list.all(appUserId).filter(({ startDate }) => String(startDate) >= since)
    return { ...known, cycleNumber: Math.max(1, counted.length) }
  }

  const savePreferences = (appUserId: number, changes: CyclePreferences) => {
    stored.set(appUserId, { ...stored.get(appUserId), ...changes })
    update(appUserId)
    return describePreferences(appUserId)
  }

  app.get("/cycle-preferences", async request => describePreferences((await caller(request)).id))
  for (const method of ["POST", "PUT"] as const)
    app.route({
      method,
      url: "/cycle-preferences",
      handler: async request =>
        savePreferences((await caller(request)).id, preferences.parse(request.body)),
    })
}
