import type { Services } from "../app.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"

/** A programme that somebody follows. */
export interface FollowedProgram {
  id: number
  appUserId: number
  therapySlug: string
  childId?: number
}

const WITH_CONSULTATION = ["sleep_cs"]

export const includesConsultation = ({ therapySlug }: FollowedProgram) =>
  WITH_CONSULTATION.includes(therapySlug)

/** A programme that the caller's family follows. */
export const findFollowed = (
  { database, people }: Pick<Services, "database" | "people">,
  account: Account,
  id: number,
) => {
  const item = database.collection<FollowedProgram>("therapyItems").get(id)
  if (!item) refuse(404, "There is no such programme.")
  if (!people.isOurs(account, "user", item.appUserId))
    refuse(403, "This programme belongs to somebody else.")
  return item
}
