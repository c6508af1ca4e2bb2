import type { Services } from "../app.ts"
import { endSharing, isGuest } from "../family/invitations.ts"
import type { Account } from "../people.ts"

/** Removes an account with all it holds. What a family shares stays with the co-parent. */
export const closeAccount = async (
  { database, people, records, media }: Services,
  account: Account,
) => {
  const coparent = people.coparentOf(account)
  const heir = coparent && isGuest(coparent) ? endSharing(people, coparent) : coparent
  if (heir) database.handOver("family", account.ownFamilyId, heir.familyId)
  records.forgetAppointmentsOf("targetedAppUserId", account.id)

  for (const { familyId, mediaId } of people.children.all())
    if (mediaId && familyId !== account.ownFamilyId)
      media.handOver(mediaId, account, people.founderOf(familyId))
  for (const { id } of people.invitations.where("targetEmail", account.email))
    people.invitations.delete(id)
  people.accounts.delete(account.id)

  // Only now: a file can't be brought back when the changes fail.
  database.commit()
  await media.removeForgotten()
}
