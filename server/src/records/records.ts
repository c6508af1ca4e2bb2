import type { Database } from "../database/database.ts"
import { CYCLE_SYMPTOMS, CYCLES, KINDS, type Kind, WEIGHINGS } from "./kinds.ts"
import { createRecordList, type RecordList } from "./recordList.ts"

export type Records = ReturnType<typeof createRecords>

/** Everything that parents write down, one list for each kind. */
export const createRecords = (database: Database) => {
  const lists = new Map<string, RecordList>(
    [...KINDS, CYCLES, CYCLE_SYMPTOMS, WEIGHINGS].map(kind => [
      kind.base,
      createRecordList(database, kind),
    ]),
  )

  const list = ({ base }: Pick<Kind, "base">): RecordList => {
    const known = lists.get(base)
    if (!known) throw new Error(`No kind of record is called ${base}.`)
    return known
  }

  return {
    list,

    /** Removes the appointments of a person who is removed; the family's others stay. */
    forgetAppointmentsOf(target: "targetedChildId" | "targetedAppUserId", person: number) {
      const appointments = list({ base: "appointments" })
      for (const { id } of appointments.where(target, person)) appointments.remove(id)
    },
  }
}
