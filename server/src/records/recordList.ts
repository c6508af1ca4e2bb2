import { Collection } from "../database/collection.ts"
import type { Database } from "../database/database.ts"
import type { Kind } from "./kinds.ts"

export type StoredRecord = { id: number } & Record<string, unknown>

export interface Window {
  start: number
  end: number
  order: "ASC" | "DESC"
}

export type RecordList = ReturnType<typeof createRecordList>

/** The records of one kind, found quickly by owner and time. */
export const createRecordList = (
  database: Database,
  { base, owner: ownerKind, dateField }: Pick<Kind, "base" | "owner" | "dateField">,
) => {
  const records = new Collection<StoredRecord>(database, base, ownerKind, dateField)

  return {
    get: (id: number) => records.get(id),

    /** Oldest first. */
    all: (owner: number) => records.of(owner),

    /**
     * The records from `start` to `end`, both included. If the order is newest first, the next
     * older record is added, which tells the app that there is more.
     */
    window(owner: number, { start, end, order }: Window) {
      const found = records.between(owner, start, end)
      if (order === "ASC") return found
      const older = records.lastBefore(owner, Math.min(start, end))
      return [...found.reverse(), ...(older ? [older] : [])]
    },

    newest: (owner: number, count: number, before?: number) => records.newest(owner, count, before),

    where: (field: string, value: string | number) => records.where(field, value),

    add(fields: Record<string, unknown>): StoredRecord {
      const id = records.nextId()
      return records.set(id, { ...fields, id })
    },

    replace: (record: StoredRecord) => records.set(record.id, record),
    remove: (id: number) => records.delete(id),
    removeAll: (owner: number) => records.deleteOf(owner),
  }
}
