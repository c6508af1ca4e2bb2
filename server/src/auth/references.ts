import type { OwnerKind } from "../database/owners.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"

/** `appUserId` and `familyId` are missing here: they follow from the token, whatever a body says. */
const REFERENCES: [field: string, kind: OwnerKind][] = [
  ["childId", "child"],
  ["pregnancyId", "pregnancy"],
  ["todoListId", "todoList"],
  ["targetedChildId", "child"],
  ["targetedAppUserId", "user"],
]

/** The app sends 0 for an id that it doesn't know yet. */
export const refuseForeign = (people: People, account: Account, body: unknown) => {
  for (const [field, kind] of REFERENCES) {
    const id = Reflect.get(Object(body), field)
    if (id && !people.isOurs(account, kind, Number(id)))
      refuse(403, `${field}: this belongs to somebody else.`)
  }
}
