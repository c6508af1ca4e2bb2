import type { Services } from "../app.ts"
import { endSharing, isGuest } from "../family/invitations.ts"
import type { Account } from "../people.ts"

/** Removes an account with all it holds. What a co-parent has shared until now stays with them. */
export const closeAccount = async (
  { people, records, sessions, media, deviceKeys }: Services,
  account: Account,
) => {
  sessions.closeAllOf(account)
  deviceKeys.forget(account)

  const coparent = people.coparentOf(account)
  const heir = coparent && isGuest(coparent) ? endSharing(people, coparent) : coparent
  for (const child of people.children.all()) {
    if (child.familyId !== account.ownFamilyId) continue
    if (heir) {
      people.children.set(child.id, { ...child, familyId: heir.familyId })
    } else {
      records.forget("child", child.id)
      people.children.delete(child.id)
    }
  }
  for (const { id, appUserId } of people.pregnancies.all()) {
    if (appUserId !== account.id) continue
    records.forget("pregnancy", id)
    people.pregnancies.delete(id)
  }
  for (const { id, fromId, targetEmail } of people.invitations.all())
    if (fromId === account.id || targetEmail === account.email) people.invitations.delete(id)
  records.forget("user", account.id)
  records.forget("family", account.ownFamilyId)
  people.accounts.delete(account.id)
  await media.forget(account, id => people.children.all().some(child => child.mediaId === id))
}
