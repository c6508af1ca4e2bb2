/*
 * Turns the description of a kind into its HTTP routes. Each handler first finds the account of
 * the caller, and an owner that doesn't follow from the account itself is checked before records
 * are shown or changed. A write passes through the schema, gets its owner from the server's side,
 * meets the kind's own rules, reaches the list and only then calls `afterChange`. The routes keep
 * no state besides the list, which is shared through `records`.
 */
import type { FastifyInstance, FastifyRequest } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { OWNERS } from "../database/owners.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { readWindow } from "./filter.ts"
import type { Kind } from "./kinds.ts"
import type { StoredRecord } from "./recordList.ts"

const recordId = z.object({ id: z.coerce.number().int() })
const ownerId = z.object({ owner: z.coerce.number().int() })
/** `?limit=50&before=17`: the fifty records before this one, newest first. */
const pageQuery = z.object({
  limit: z.coerce.number().int().min(1).max(500).optional(),
  before: z.coerce.number().int().optional(),
})
const anyRecord = z.record(z.unknown())
const DAY_MS = 24 * 3600 * 1000

/** Adds the routes that list, create, update and delete one kind of record. */
export const addListRoutes = (
  app: FastifyInstance,
  { records, people, caller }: Services,
  kind: Kind,
  afterChange?: (owner: number) => void,
) => {
  const path = `/${kind.base}`
  const ownerField = OWNERS[kind.owner].field
  const list = records.list(kind)
  // For these two the account tells the owner, so the list has no owner in its path and a POST
  // ignores the one in its body.
  const isOwnerImplied = kind.owner === "user" || kind.owner === "family"

  const assertOurs = (account: Account, owner: unknown) => {
    const isOurs =
      kind.owner === "user"
        ? owner === account.id
        : people.isOurs(account, kind.owner, Number(owner))
    if (!isOurs) refuse(403, `${ownerField}: these records belong to somebody else.`)
  }

  /** Shows all appointments under the shared family, also those of a guest's own one. */
  const present = (account: Account, record: StoredRecord) =>
    kind.owner === "family" ? { ...record, familyId: account.familyId } : record

  // Without a date field all times are 0, and since sorting is stable, such records keep the order
  // in which they were found.
  const timeOf = (record: Record<string, unknown>) =>
    kind.dateField ? Date.parse(String(record[kind.dateField])) : 0

  // A window whose start and end are the same moment, which is enough because a plain day parses
  // to midnight UTC. The order must be "ASC": "DESC" would add the next older record, and any
  // earlier day would then look like a duplicate.
  const getSameDay = (record: Record<string, unknown>) => {
    const time = timeOf(record)
    return list.window(Number(record[ownerField]), { start: time, end: time, order: "ASC" })
  }

  // An update passes its `id`, so that a record doesn't collide with itself when its day stays the
  // same. A new record has none, so one other record on that day is enough to refuse it.
  const assertAllowed = (record: Record<string, unknown>, id?: number) => {
    if (kind.onePerDay && getSameDay(record).some(other => other.id !== id))
      refuse(400, kind.onePerDay)
    if (kind.inChildhood) {
      const birthDay = people.children.get(Number(record.childId))?.birthDay ?? ""
      // Allows a day more, as the day begins earlier in the east.
      const tomorrow = Date.now() + DAY_MS
      // The day of birth itself is allowed: for a child born on 2020-01-01, that day passes and
      // 2019-12-31 is refused.
      if (timeOf(record) < Date.parse(birthDay) || timeOf(record) > tomorrow)
        refuse(400, "invalid date")
    }
  }

  const answerList = (request: FastifyRequest, account: Account, owners: number[]) => {
    const page = pageQuery.parse(request.query)
    // A limit takes precedence: a filter in the same request isn't even read.
    if (page.limit) {
      const { limit, before } = page
      // Asks each owner for the full limit, as the newest records may all belong to one of them.
      // With two families and a limit of 50, up to 100 are merged and then cut to 50.
      const newest = owners.flatMap(owner => list.newest(owner, limit, before))
      newest.sort((one, other) => timeOf(other) - timeOf(one))
      return newest.slice(0, limit).map(record => present(account, record))
    }
    const isWindow = kind.dateField && anyRecord.parse(request.query).filter !== undefined
    const window = isWindow ? readWindow(request.query) : undefined
    const found = owners.flatMap(owner => (window ? list.window(owner, window) : list.all(owner)))
    // The records of one owner come in order already. Those of several are lined up owner after
    // owner and have to be merged, oldest first unless the window says otherwise.
    if (owners.length > 1) {
      const direction = window?.order === "DESC" ? -1 : 1
      found.sort((one, other) => direction * (timeOf(one) - timeOf(other)))
    }
    return found.map(record => present(account, record))
  }

  if (isOwnerImplied)
    app.get(path, async request => {
      const account = await caller(request)
      const families = () => [...people.visibleFamilyIds(account.familyId)]
      return answerList(request, account, kind.owner === "user" ? [account.id] : families())
    })
  else
    app.get(`${path}/all/:owner`, async request => {
      const account = await caller(request)
      const { owner } = ownerId.parse(request.params)
      assertOurs(account, owner)
      return answerList(request, account, [owner])
    })

  app.post(path, async request => {
    const account = await caller(request)
    const body = anyRecord.parse(request.body)
    const implied = kind.owner === "user" ? account.id : account.familyId
    const owner = isOwnerImplied ? implied : Number(body[ownerField])
    assertOurs(account, owner)
    // The schema drops the owner's field, so it is put back from the checked value, after the
    // spread so that nothing can override it.
    const record = { ...kind.schema.parse(body), [ownerField]: owner }
    assertAllowed(record)
    const { id } = list.add(record)
    afterChange?.(owner)
    // Read again after `afterChange`, so that the answer shows the record as it is stored by then.
    return present(account, list.get(id)!)
  })

  app.put(`${path}/:id`, async request => {
    const account = await caller(request)
    const { id } = recordId.parse(request.params)
    const former = list.get(id) ?? refuse(404, "This record no longer exists.")
    const owner = former[ownerField]
    assertOurs(account, owner)
    // The body is laid over the stored record, so it may hold just the fields that change, and the
    // schema still judges the whole. Owner and id come from the stored record and the path, which
    // keeps a body from moving the record elsewhere.
    const changed = { ...former, ...anyRecord.parse(request.body) }
    const record = { ...kind.schema.parse(changed), [ownerField]: owner, id }
    assertAllowed(record, id)
    list.replace(record)
    afterChange?.(Number(owner))
    return present(account, list.get(id)!)
  })

  app.delete(`${path}/:id`, async request => {
    const account = await caller(request)
    const { id } = recordId.parse(request.params)
    const record = list.get(id)
    // Succeeds again, as the first answer may have been lost.
    if (!record) return {}
    assertOurs(account, record[ownerField])
    list.remove(id)
    afterChange?.(Number(record[ownerField]))
    return {}
  })
}
