import type { OwnerKind } from "../database/owners.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"

/**
 * Fields of a body that name other records. `appUserId` and `familyId` aren't among them, as they
 * are always taken from the token.
 */
const REFERENCES: [field: string, kind: OwnerKind][] = [
  ["childId", "child"],
  ["pregnancyId", "pregnancy"],
  ["todoListId", "todoList"],
  ["targetedChildId", "child"],
  ["targetedAppUserId", "user"],
]

/** Refuses ids of other families. The app sends 0 for an id that it doesn't know yet. */
export const refuseForeign = (people: People, account: Account, body: unknown) => {
  for (const [field, kind] of REFERENCES) {
    const id = Reflect.get(Object(body), field)
    if (id && !people.isOurs(account, kind, Number(id)))
      refuse(403, `${field}: this belongs to somebody else.`)
  }
}
