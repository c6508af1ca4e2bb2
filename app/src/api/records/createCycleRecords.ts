import type { AppUser } from "@/domain/user"

import { TOLD_BY_SCREEN } from "../http/authenticatedQuery"
import type { DatedKind } from "./createRecords"
import { getPaginatedHooks } from "./createRecords"
import type { DatedRecord } from "./datedPages"

/** Nobody has entered anything about a cycle from before. */
export const FERTILITY_EVENTS_THRESHOLD_TIMESTAMP = Date.UTC(2000, 0, 1)

interface CycleRecord extends DatedRecord {
  appUserId: number
}

/** A list of what a user notes about her cycle. Its screens tell of failures themselves. */
export const createCycleRecords = <Entity extends CycleRecord, Draft extends object>(
  kind: Omit<
    DatedKind<Entity, Draft, AppUser, Entity>,
    "ownerKey" | "minimumTimestampGenerator" | "formatOutput"
  >,
) => {
  const { useCreateEntity, useEditEntity, useDeleteEntity, ...list } = getPaginatedHooks<
    Entity,
    Draft,
    AppUser
  >({
    ...kind,
    ownerKey: "appUserId",
    minimumTimestampGenerator: () => FERTILITY_EVENTS_THRESHOLD_TIMESTAMP,
  })
  return {
    ...list,
    useCreate: () => useCreateEntity({ meta: TOLD_BY_SCREEN }),
    useEdit: () => useEditEntity({ meta: TOLD_BY_SCREEN }),
    useDelete: () => useDeleteEntity({ meta: TOLD_BY_SCREEN }),
  }
}
