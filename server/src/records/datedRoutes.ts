/*
 * Registers the routes to list, create, update and delete one kind of dated record, with the
 * differences between kinds read from the kind itself. Requests pass from the caller's account
 * through a check of the owner to the list. Writes are also parsed by the kind's schema and
 * checked against its date and family rules before anything is stored. After a write, afterChange
 * runs with the owner's id, and only then is the record read for the answer, since the callback
 * may have replaced it.
 */
import type { FastifyInstance, FastifyRequest } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { DatedRecord } from "./datedList.ts"
import { readWindow } from "./filter.ts"
import { type Kind, OWNER_FIELDS, type OwnerKind } from "./kinds.ts"

const recordId = z.object({ id: z.coerce.number().int() })
const ownerId = z.object({ owner: z.coerce.number().int() })
const anyRecord = z.record(z.unknown())
const DAY_MS = 24 * 3600 * 1000

/** The owners whose records somebody may read and write. */
const visibleOwners = (people: People, kind: OwnerKind, { id, familyId }: Account) => {
  if (kind === "user") return new Set([id])
  if (kind === "family") return people.visibleFamilyIds(familyId)
  const owners = kind === "child" ? people.childrenOf(familyId) : people.pregnanciesOf(familyId)
  return new Set(owners.map(owner => owner.id))
}

/** List, create, update and delete for one kind of dated record. */
export const addDatedRoutes = (
  app: FastifyInstance,
  { records, people, caller }: Services,
  kind: Kind,
  afterChange?: (owner: number) => void,
) => {
  const path = `/${kind.base}`
  const ownerField = OWNER_FIELDS[kind.owner]
  const list = records.list(kind)
  const isOwnerInPath = kind.owner === "child" || kind.owner === "pregnancy"

  // A missing owner becomes NaN, which is no owner's id, and is refused.
  const assertVisible = (account: Account, owner: unknown) => {
    if (!visibleOwners(people, kind.owner, account).has(Number(owner)))
      refuse(403, `${ownerField}: these records belong to somebody else.`)
  }

  /** Guests find the appointments of both families under the one that they share. */
  const present = (account: Account, record: DatedRecord) =>
    kind.owner === "family" ? { ...record, familyId: account.familyId } : record

  // Throws before anything is stored. On an update, id is the record's own, so that it doesn't
  // clash with itself in the check for one record per day.
  const assertAllowed = (account: Account, record: Record<string, unknown>, id?: number) => {
    const { targetedChildId, targetedAppUserId } = record
    // A target of 0 or null means nobody in particular and passes.
    if (targetedChildId && !people.childrenOf(account.familyId).some(c => c.id === targetedChildId))
      refuse(403, "targetedChildId: this child belongs to another family.")
    if (
      targetedAppUserId &&
      !people.members(account.familyId).some(m => m.id === targetedAppUserId)
    )
      refuse(403, "targetedAppUserId: this person belongs to another family.")

    const date = String(record[kind.dateField])
    // The setting is both the switch for the rule and the message of the refusal.
    if (kind.onePerDay) {
      const sameDay = list
        .all(Number(record[ownerField]))
        .some(other => other[kind.dateField] === date && other.id !== id)
      if (sameDay) refuse(400, kind.onePerDay)
    }
    if (kind.inChildhood) {
      const birthDay = people.children.get(Number(record.childId))?.birthDay ?? ""
      // East of Greenwich the day begins earlier than here.
      const lastDay = new Date(Date.now() + DAY_MS).toISOString().slice(0, 10)
      // Days in the form YYYY-MM-DD sort as text. If it is 2026-03-01 in UTC, 03-02 is still
      // accepted and 03-03 is refused.
      if (date < birthDay || date > lastDay) refuse(400, "invalid date")
    }
  }

  const answerList = (request: FastifyRequest, account: Account, owners: number[]) => {
    // Has to be checked first, because readWindow refuses a query without a filter.
    const isWindow = anyRecord.parse(request.query).filter !== undefined
    if (!isWindow) return owners.flatMap(owner => list.all(owner))
    const window = readWindow(request.query)
    const found = owners.flatMap(owner => list.window(owner, window))
    // Each owner's records are in order, but joined one owner after another, so several owners
    // need another sort by time.
    if (owners.length > 1) {
      const direction = window.order === "ASC" ? 1 : -1
      const timeOf = (record: DatedRecord) => Date.parse(String(record[kind.dateField]))
      found.sort((one, other) => direction * (timeOf(one) - timeOf(other)))
    }
    return found.map(record => present(account, record))
  }

  if (isOwnerInPath)
    app.get(`${path}/all/:owner`, async request => {
      const account = await caller(request)
      const { owner } = ownerId.parse(request.params)
      assertVisible(account, owner)
      return answerList(request, account, [owner])
    })
  else
    app.get(path, async request => {
      const account = await caller(request)
      return answerList(request, account, [...visibleOwners(people, kind.owner, account)])
    })

  app.post(path, async request => {
    const account = await caller(request)
    const body = anyRecord.parse(request.body)
    // The app sends 0 for a user whose id it doesn't know yet.
    if (isOwnerInPath || body[ownerField]) assertVisible(account, body[ownerField])
    // For kinds owned by a user or a family, the account decides. An owner in the body is checked
    // above but not stored.
    const implied = kind.owner === "family" ? account.familyId : account.id
    const owner = isOwnerInPath ? Number(body[ownerField]) : implied
    // The owner comes last, so it overrides whatever the schema let through.
    const record = { ...kind.schema.parse(body), [ownerField]: owner }
    assertAllowed(account, record)
    const { id } = list.add(record)
    afterChange?.(owner)
    return present(account, list.get(id)!)
  })

  app.put(`${path}/:id`, async request => {
    const account = await caller(request)
    const { id } = recordId.parse(request.params)
    const former = list.get(id) ?? refuse(404, "This record no longer exists.")
    assertVisible(account, former[ownerField])
    const body = anyRecord.parse(request.body)
    if (body[ownerField]) assertVisible(account, body[ownerField])
    // An update can't move a record: another owner in the body must be visible too, but the former
    // one stays.
    const owner = former[ownerField]
    // Fields that the body lacks keep their former values, and the schema checks the merged whole.
    // The owner and the id come last, so the body can't change them.
    const record = { ...kind.schema.parse({ ...former, ...body }), [ownerField]: owner, id }
    assertAllowed(account, record, id)
    list.replace(record)
    afterChange?.(Number(owner))
    return present(account, list.get(id)!)
  })

  app.delete(`${path}/:id`, async request => {
    const account = await caller(request)
    const { id } = recordId.parse(request.params)
    const record = list.get(id)
    // Deleting again succeeds: the first answer may have been lost on its way.
    if (!record) return {}
    assertVisible(account, record[ownerField])
    list.remove(id)
    // Uses the record read before the removal, as the list no longer has it.
    afterChange?.(Number(record[ownerField]))
    return {}
  })
}
