import type { Services } from "../app.ts"
import { dayAgo } from "../demo/days.ts"
import type { Account } from "../people.ts"
import type { CyclePreferences } from "../records/cycles.ts"

const NEWBORN_DAYS = 120

/** For whom the app is now, by what the account's family tells. */
export const getPersona = ({ people, journal }: Services, { id, familyId }: Account) => {
  if (people.pregnanciesOf(familyId).some(({ active }) => active)) return "pregnancy"
  const children = people.childrenOf(familyId)
  if (children.some(({ birthDay }) => birthDay > dayAgo(NEWBORN_DAYS))) return "newborn"
  if (children.length) return "child"
  return journal.collection<CyclePreferences>("cyclePreferences").get(id) ? "fertility" : undefined
}
