import { getDayText, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import type { DatedKind, PaginatedQueryKeys } from "./datedKind"
import type { DatedRecord } from "./datedPages"
import { getPaginatedEndpoints, getPaginatedHooks } from "./datedRecords"

/** The keys under which the lists and the writes of a kind of record are kept. */
export const createQueryKeys = (name: string, listName = name): PaginatedQueryKeys => ({
  LIST: [listName],
  CREATE: [`${name}Create`],
  UPDATE: [`${name}Update`],
  DELETE: [`${name}Delete`],
})

type Kind<Entity extends DatedRecord, Owner extends object, Output extends DatedRecord> = Omit<
  DatedKind<Entity, never, Owner, Output>,
  "queries" | "paginationKey" | "formatOutput"
> & {
  /** The records' path on the main service. */
  path: string
  /** The service finds the owner from the signed-in user. */
  isOwnedByUser?: boolean
  /** The field that says when a record took place. */
  dateField: keyof Entity & string
  /** Gives the form in which screens use a record; the cache keeps the received one. */
  format?: (entity: Entity) => Output
}

/**
 * A resource of dated records: the hooks that list and write them, and its cache functions. Every
 * record gets the local `day` of its date.
 */
export const createRecords = <
  Owner extends object,
  Entity extends DatedRecord & { day: string },
  Output extends DatedRecord = Entity,
  Draft extends object = Omit<Entity, "id" | "day">,
>({
  path,
  isOwnedByUser,
  dateField,
  format,
  ...kind
}: Kind<Entity, Owner, Output>) =>
  getPaginatedHooks<Entity, Draft, Owner, Output>({
    ...kind,
    paginationKey: dateField,
    formatOutput: format,
    queries: getPaginatedEndpoints<Entity, Draft>({
      baseUrl: path,
      ownerIdAppUser: isOwnedByUser,
      formatOutput: entity => ({ ...entity, day: getDayText(String(entity[dateField])) }),
    }),
  })

interface ChildRecord extends DatedRecord {
  childId: number
  day: string
}

type ChildKind<Entity extends ChildRecord, Output extends DatedRecord> = Omit<
  Kind<Entity, Kid, Output>,
  "ownerKey" | "minimumTimestampGenerator"
>

/** The same for records of a child, which go back to its birth. */
export const createChildRecords = <
  Entity extends ChildRecord,
  Output extends DatedRecord = Entity,
  Draft extends object = Omit<Entity, "id" | "day">,
>(
  kind: ChildKind<Entity, Output>,
) =>
  createRecords<Kid, Entity, Output, Draft>({
    ownerKey: "childId",
    minimumTimestampGenerator: child => localDate(child?.birthDay).valueOf(),
    ...kind,
  })
