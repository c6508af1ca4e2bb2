/*
 * Moves what is to stay over to the co-parent first, then deletes the account, and leaves the
 * removal of files for later.
 */
import type { Services } from "../app.ts"
import { afterCommit } from "../database/turns.ts"
import { endSharing, isGuest, leavePregnanciesToMother } from "../family/invitations.ts"
import { type Account, hasProvenEmail } from "../people.ts"

/**
 * Removes an account and everything that belongs to it. What the family shares stays with the
 * co-parent.
 */
export const closeAccount = ({ database, people, records, media }: Services, account: Account) => {
  leavePregnanciesToMother(people, account)
  const coparent = people.coparentOf(account)
  // A guest's sharing is ended first, and the family to hand over to is read from the record that
  // this returns.
  const heir = coparent && isGuest(coparent) ? endSharing(people, coparent) : coparent
  if (heir) database.handOver("family", account.ownFamilyId, heir.familyId)
  records.forgetAppointmentsOf("targetedAppUserId", account.id)

  media.handOverPhotos(people, account)
  // Invitations go by address alone, so only a proven one may delete them.
  if (hasProvenEmail(account))
    for (const { id } of people.invitations.where("targetEmail", account.email))
      people.invitations.delete(id)
  people.accounts.delete(account.id)
  // Passed on, not called here.
  afterCommit(media.removeForgotten)
}
