/*
 * Sorts an account into the first situation that applies: an active pregnancy, a child young
 * enough to be a newborn, any other child, then its own cycle preferences, or undefined if there
 * is none.
 */
import type { Services } from "../app.ts"
import { dayAgo } from "../demo/days.ts"
import type { Account } from "../people.ts"
import { CYCLE_PREFERENCES } from "../records/cycles.ts"
import { openSingles } from "../records/singleRoutes.ts"

const NEWBORN_DAYS = 120

/** The situation of the account's family, which decides what the app shows. */
export const getPersona = (services: Services, { id, familyId }: Account) => {
  const { people } = services
  if (people.pregnanciesOf(familyId).some(({ active }) => active)) return "pregnancy"
  const children = people.childrenOf(familyId)
  // One newborn is enough, whatever the age of its siblings.
  if (children.some(({ birthDay }) => birthDay > dayAgo(NEWBORN_DAYS))) return "newborn"
  if (children.length) return "child"
  return openSingles(services, CYCLE_PREFERENCES).get(id) ? "fertility" : undefined
}
