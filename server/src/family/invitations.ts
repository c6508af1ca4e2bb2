/*
 * Holds the rules by which two accounts come to share a family and part again. An invitation is a
 * stored record from a sender to an email address; joining sets the guest's family id to the
 * founder's, and parting sets it back to the guest's own. The difference between those two ids is
 * what marks a guest, so no other record of the sharing is kept here. Functions that change
 * something make all their checks before the first write.
 */
import { type Account, hasProvenEmail, type Invitation, type People } from "../people.ts"
import { refuse } from "../refusal.ts"

/** The app compares these sentences, so don't change them. */
const INVITE_FAILURES = {
  sharing: "This family already count more than one member",
  pending: "1 pending invite already existing",
  pendingForTarget: "1 pending invite for this email",
  targetSharing: "User is already in a shared account",
  oneself: "Invite cant be sent to oneself",
  acceptOwn: "Cannot invite yourself",
}

/**
 * Compares the whole locale, not only its language: "fr-FR" and "fr-BE" don't match.
 */
const assertSameCountry = (one: Account, other: Account) => {
  if (one.locale !== other.locale)
    refuse(400, "The two accounts belong to different countries.", "FAMILY_INVITE_INVALID_COUNTRY")
}

/** The invitation to an account, which needs a proven address. */
export const receivedInvitation = (people: People, account: Account) =>
  hasProvenEmail(account) ? people.invitations.where("targetEmail", account.email)[0] : undefined

/**
 * The first is enough, as a sender with a pending invitation can't add another.
 */
export const sentInvitation = (people: People, account: Account) =>
  people.invitations.of(account.id)[0]

/**
 * The order of the checks decides which sentence is given when several apply.
 */
export const invite = (people: People, sender: Account, targetEmail: string) => {
  if (people.coparentOf(sender)) refuse(400, INVITE_FAILURES.sharing)
  if (targetEmail === sender.email) refuse(400, INVITE_FAILURES.oneself)
  if (sentInvitation(people, sender)) refuse(400, INVITE_FAILURES.pending)
  // An address can have one pending invitation, whoever sent it, as the recipient is shown only
  // the first.
  if (people.invitations.where("targetEmail", targetEmail)[0])
    refuse(400, INVITE_FAILURES.pendingForTarget)
  const target = people.accountByEmail(targetEmail)
  // Without an account, or with an unproven address, nothing is known of the target yet. Joining
  // makes the same two checks again when the invitation is accepted.
  if (target && hasProvenEmail(target)) {
    if (people.coparentOf(target)) refuse(400, INVITE_FAILURES.targetSharing)
    assertSameCountry(sender, target)
  }
  const id = people.invitations.nextId()
  return people.invitations.set(id, { id, appUserId: sender.id, targetEmail })
}

/** Adds a guest to a founder's family. Neither may share a family yet. */
export const joinFamily = (people: People, guest: Account, founder: Account) => {
  if (guest.id === founder.id) refuse(400, INVITE_FAILURES.acceptOwn)
  if (people.coparentOf(founder)) refuse(400, INVITE_FAILURES.sharing)
  if (people.coparentOf(guest)) refuse(400, INVITE_FAILURES.targetSharing)
  assertSameCountry(founder, guest)
  // The guest's own family id stays as it is, which is what lets the sharing end later.
  people.change(guest, { familyId: founder.familyId })
  // Withdraws the invitations that either of them has sent.
  for (const { id } of [guest, founder]) people.invitations.deleteOf(id)
}

/**
 * Leaves the pregnancies that the father has entered to the mother, before the family separates.
 */
export const leavePregnanciesToMother = (people: People, { familyId }: Account) => {
  const mother = people.motherIn(familyId)
  const father = people.members(familyId).find(({ profile }) => profile.sex === "masculine")
  // Nothing moves unless both parents are there as two separate accounts.
  if (!mother || !father || mother.id === father.id) return
  for (const pregnancy of people.pregnancies.of(father.id))
    people.pregnancies.set(pregnancy.id, { ...pregnancy, appUserId: mother.id })
}

/** Moves the guest back to their own family, with its records. */
export const endSharing = (people: People, guest: Account) => {
  // This has to come first: it looks for the mother in the family that the guest still belongs to,
  // and after the change it would search the wrong one.
  leavePregnanciesToMother(people, guest)
  return people.change(guest, { familyId: guest.ownFamilyId })
}

export const isGuest = (account: Account) => account.familyId !== account.ownFamilyId

/**
 * Undefined without an invitation or once its sender's account is gone. Of the sender, only the
 * first name is passed on.
 */
export const describeInvitation = (people: People, invitation: Invitation | undefined) => {
  const sender = invitation && people.accounts.get(invitation.appUserId)
  if (!sender) return undefined
  const { id, targetEmail } = invitation
  return { id, targetEmail, appUser: { firstName: sender.firstName } }
}

export const describeCoparent = (people: People, account: Account) => {
  const coparent = people.coparentOf(account)
  if (!coparent) return undefined
  const { id, email, firstName, ownFamilyId } = coparent
  // For a founder the condition is false, and spreading false adds no field at all.
  return { id, email, firstName, ...(isGuest(coparent) && { previousFamilyId: ownFamilyId }) }
}
