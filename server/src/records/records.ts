import type { Journal } from "../journal.ts"
import { createDatedList, type DatedList } from "./datedList.ts"
import {
  CYCLE_SYMPTOMS,
  CYCLES,
  KINDS,
  type Kind,
  OWNER_FIELDS,
  type OwnerKind,
  WEIGHINGS,
} from "./kinds.ts"

export type Records = ReturnType<typeof createRecords>

/** Every dated record there is, a list per kind. */
export const createRecords = (journal: Journal) => {
  const kinds = [...KINDS, CYCLES, CYCLE_SYMPTOMS, WEIGHINGS]
  const lists = new Map<string, DatedList>(
    kinds.map(({ base, owner, dateField }) => [
      base,
      createDatedList(journal, base, OWNER_FIELDS[owner], dateField),
    ]),
  )

  const list = (kind: Pick<Kind, "base">): DatedList => {
    const known = lists.get(kind.base)
    if (!known) throw new Error(`No kind of record is called ${kind.base}.`)
    return known
  }

  return {
    list,
    forget(ownerKind: OwnerKind, owner: number) {
      for (const kind of kinds) if (kind.owner === ownerKind) list(kind).removeAll(owner)
    },
  }
}
