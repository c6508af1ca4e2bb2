/*
 * Serves the requests that add, change and delete children, and that start or update pregnancies.
 * A handler finds the account with `caller` and checks input and ownership before its first write;
 * `refuse` ends the request, so later lines can rely on those checks. Both ways to change a
 * pregnancy, `save` and the birth of a child through `endPregnancy`, end in `setPregnancy`, which
 * also brings the cycles up to date.
 */
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Routes } from "../app.ts"
import type { Account, Pregnancy } from "../people.ts"
import { openCycles } from "../records/cycles.ts"
import { day, instant } from "../records/filter.ts"
import { refuse } from "../refusal.ts"
import { describeChild } from "./record.ts"

/**
 * Rounding to a multiple of this gives a midnight in UTC, as the epoch began at one. A phone two
 * hours ahead sends 2030-05-09T22:00Z for its May 10; 22 of 24 hours round up, to 2030-05-10.
 */
const DAY_MS = 24 * 3600 * 1000

const childFields = z.object({
  firstName: z.string().trim().min(1).max(200),
  sex: z.enum(["f", "m"]),
  birthDay: day,
  mediaId: z.string().optional(),
})
/**
 * Zod drops keys that aren't listed, so a body can't set `id` or `familyId` of a child.
 */
const newChild = childFields.extend({ fromExistingPregnancy: z.boolean().default(false) })
const childChanges = newChild.partial()

/**
 * The due day. The app sends its local midnight, so the nearest midnight in UTC is the right day.
 */
const dueDay = z
  .union([day, instant])
  .transform(text =>
    new Date(Math.round(Date.parse(text) / DAY_MS) * DAY_MS).toISOString().slice(0, 10),
  )
const pregnancyChanges = z.object({
  expectedEnd: dueDay.optional(),
  multiple: z.boolean().optional(),
  born: z.boolean().optional(),
  interrupted: z.boolean().optional(),
  keepInCycleData: z.boolean().optional(),
  endDate: dueDay.optional(),
})
/**
 * The path gives text: "12" becomes 12, while "abc" becomes NaN and fails the parse.
 */
const memberId = z.object({ id: z.coerce.number().int() })

/** The children and pregnancies of a family. */
export const familyMemberRoutes: Routes = (app, services) => {
  const { people, records, media, threads, caller } = services
  const cycles = openCycles(services)

  const setPregnancy = (pregnancy: Pregnancy) => {
    const saved = people.pregnancies.set(pregnancy.id, pregnancy)
    // A cycle in which a pregnancy began tells nothing of the next ones.
    cycles.update(pregnancy.appUserId)
    return saved
  }

  // Returns undefined for an unknown id instead of refusing, because the callers differ: a change
  // answers 404, a deletion counts as done. The family may be any that the account's family can
  // see, not just its own.
  const ownChild = (account: Account, request: FastifyRequest) => {
    const { id } = memberId.parse(request.params)
    const child = people.children.get(id)
    if (child && !people.visibleFamilyIds(account.familyId).has(child.familyId))
      refuse(403, "This child belongs to another family.")
    return child
  }

  // Does nothing without an active pregnancy. It goes past `save`, which would set `endDate` to
  // the due day; here `expectedEnd` stays as it was and `endDate` becomes the child's day of
  // birth.
  const endPregnancy = (account: Account, endDate: string) => {
    const current = people.pregnanciesOf(account.familyId).find(({ active }) => active)
    if (current)
      setPregnancy({
        ...current,
        active: false,
        born: true,
        keepInCycleData: true,
        endDate,
      })
  }

  app.post("/children", async request => {
    const account = await caller(request)
    const { fromExistingPregnancy, ...fields } = newChild.parse(request.body)
    if (fields.mediaId) media.assertOwn(fields.mediaId, account)
    const id = people.children.nextId()
    const child = people.children.set(id, { ...fields, id, familyId: account.familyId })
    if (fromExistingPregnancy) endPregnancy(account, child.birthDay)
    return describeChild(media, request, child)
  })

  app.put("/children/:id", async request => {
    const account = await caller(request)
    const child = ownChild(account, request) ?? refuse(404, "This child no longer exists.")
    const { fromExistingPregnancy, ...changes } = childChanges.parse(request.body)
    // The picture that the child already has may be sent back without a new check of its owner.
    if (changes.mediaId && changes.mediaId !== child.mediaId)
      media.assertOwn(changes.mediaId, account)
    const changed = people.children.set(child.id, { ...child, ...changes })
    // Without a `mediaId` in the body both ids are equal, so the picture stays.
    if (child.mediaId && child.mediaId !== changed.mediaId) media.forget(child.mediaId)
    if (fromExistingPregnancy) endPregnancy(account, changed.birthDay)
    return describeChild(media, request, changed)
  })

  app.delete("/children/:id", async request => {
    const child = ownChild(await caller(request), request)
    if (!child) return {}
    records.forgetAppointmentsOf("targetedChildId", child.id)
    threads.forgetChild(child.id)
    people.children.delete(child.id)
    if (child.mediaId) media.forget(child.mediaId)
    return {}
  })

  app.post("/children/s3-uploader", async request => media.announce(request, await caller(request)))

  const save = (pregnancy: Pregnancy, changes: z.infer<typeof pregnancyChanges>) => {
    // Ignores an edit that arrives after the co-parent has entered the end of the pregnancy.
    if (!pregnancy.active && !changes.born && !changes.interrupted) return pregnancy
    const changed = { ...pregnancy, ...changes }
    // Derived anew at each save, since the body can't set it. With `{ born: true, expectedEnd:
    // "2030-05-10" }` it becomes false, and `birth`, spread last, sets `endDate` to 2030-05-10 and
    // overrides a `keepInCycleData: false` that was sent along.
    const active = !changed.born && !changed.interrupted
    // A birth is sent with its day as the due day.
    const birth = changed.born && { keepInCycleData: true, endDate: changed.expectedEnd }
    return setPregnancy({ ...changed, active, ...birth })
  }

  /** The mother or, if she can't be told apart, the founder of the family. */
  const motherFor = ({ id, familyId, profile }: Account) =>
    people.motherIn(familyId)?.id ??
    (profile.sex === "feminine" ? id : (people.founderOf(familyId) ?? id))

  app.post("/pregnancies", async request => {
    const account = await caller(request)
    const changes = pregnancyChanges.parse(request.body)
    const { expectedEnd } = changes
    if (!expectedEnd) refuse(400, "expectedEnd: a pregnancy needs its due day.")
    // Only one pregnancy at a time: a second request is usually the first one sent again.
    const current = people.pregnanciesOf(account.familyId).find(({ active }) => active)
    // A repeated request overwrites the current record under its id and keeps its owner, but the
    // flags start again from these defaults. As `active` is true here, `save` doesn't take the
    // request for a late edit.
    const created: Pregnancy = {
      id: current?.id ?? people.pregnancies.nextId(),
      appUserId: current?.appUserId ?? motherFor(account),
      expectedEnd,
      multiple: false,
      active: true,
      born: false,
      interrupted: false,
      keepInCycleData: false,
    }
    return save(created, changes)
  })

  app.put("/pregnancies/:id", async request => {
    const account = await caller(request)
    const { id } = memberId.parse(request.params)
    const pregnancy = people.pregnancies.get(id) ?? refuse(404, "This pregnancy no longer exists.")
    // The record names a person, not a family, so the family's own list decides.
    if (!people.pregnanciesOf(account.familyId).some(known => known.id === id))
      refuse(403, "This pregnancy belongs to another family.")
    return save(pregnancy, pregnancyChanges.parse(request.body))
  })
}
