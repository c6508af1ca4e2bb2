/*
 * Serves the weighings of a family's pregnancies, working out from the caller which pregnancy is
 * meant. The handlers start from the family's pregnancies sorted by expected end, latest first,
 * and the choice of the previous one rests on that order. Listing and adding use the active
 * pregnancy, while edits and deletions go by the weighing's id and accept a weighing of any
 * pregnancy of the family.
 */
import type { FastifyInstance, FastifyRequest } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { refuse } from "../refusal.ts"
import { WEIGHINGS } from "./kinds.ts"

const weighingId = z.object({ id: z.coerce.number().int() })

/**
 * Adds the routes of weights. Requests don't name the pregnancy: it is the current one, or the last
 * before it.
 */
export const addPregnancyWeightRoutes = (
  app: FastifyInstance,
  { records, people, caller }: Services,
) => {
  const list = records.list(WEIGHINGS)

  // Comparing as text puts dates such as "2027-01-01" in the right order, as the year comes first.
  const pregnanciesOf = async (request: FastifyRequest) =>
    people
      .pregnanciesOf((await caller(request)).familyId)
      .sort((one, other) => other.expectedEnd.localeCompare(one.expectedEnd))

  // Refuses a weighing of another family but passes on a missing one, which PUT turns into a 404
  // and DELETE takes as already done.
  const ownWeighing = async (request: FastifyRequest) => {
    const pregnancies = await pregnanciesOf(request)
    const record = list.get(weighingId.parse(request.params).id)
    if (record && !pregnancies.some(({ id }) => id === record.pregnancyId))
      refuse(403, "This weighing belongs to somebody else.")
    return record
  }

  app.get("/user-weights", async request => {
    const current = (await pregnanciesOf(request)).find(({ active }) => active)
    return current ? list.all(current.id) : []
  })

  app.get("/user-weights/previous", async request => {
    // The first inactive one in this order is the one with the latest expected end.
    const pregnancy = (await pregnanciesOf(request)).find(({ active }) => !active)
    return pregnancy ? { pregnancy, weights: list.all(pregnancy.id) } : {}
  })

  app.post("/user-weights", async request => {
    const current = (await pregnanciesOf(request)).find(({ active }) => active)
    if (!current) refuse(400, "Weighings need a current pregnancy.")
    return list.add({ ...WEIGHINGS.schema.parse(request.body), pregnancyId: current.id })
  })

  app.put("/user-weights/:id", async request => {
    const former = (await ownWeighing(request)) ?? refuse(404, "This weighing no longer exists.")
    // The schema knows only the date and the weight, so `former` is spread first to keep the id
    // and the pregnancy, which the body thus can't change.
    return list.replace({
      ...former,
      ...WEIGHINGS.schema.parse({ ...former, ...z.record(z.unknown()).parse(request.body) }),
    })
  })

  app.delete("/user-weights/:id", async request => {
    const record = await ownWeighing(request)
    if (record) list.remove(record.id)
    return {}
  })
}
