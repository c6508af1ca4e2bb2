/*
 * Offers the family sharing over HTTP: inviting by email or by QR code, answering or withdrawing
 * an invitation, and ending the sharing. Each handler first finds the calling account, then checks
 * that it may act, and leaves the rules of joining and parting to the functions on invitations. An
 * emailed invitation is a stored record, while a QR code is only a signed text that expires; both
 * end in the same joining step. Where there is nothing to describe, the reply is an empty object.
 */
import { z } from "zod"
import type { Routes } from "../app.ts"
import { afterCommit } from "../database/turns.ts"
import { type Account, hasProvenEmail } from "../people.ts"
import { refuse } from "../refusal.ts"
import {
  describeCoparent,
  describeInvitation,
  endSharing,
  invite,
  isGuest,
  joinFamily,
  receivedInvitation,
  sentInvitation,
} from "./invitations.ts"

const QR_CODE_SECONDS = 15 * 60

/**
 * Path parameters arrive as text: "12" becomes 12, while "x" and "1.5" fail.
 */
const invitationId = z.object({ id: z.coerce.number().int() })

export const familyRoutes: Routes = (app, { people, sessions, outbox, caller }) => {
  // Finds the invitation that a path names and lets the given test decide on its sender and
  // target. An unknown id gives 404, one that the caller may not touch 403.
  const invitationFor = (
    params: unknown,
    isAllowed: (fromId: number, target: string) => boolean,
  ) => {
    const { id } = invitationId.parse(params)
    const invitation =
      people.invitations.get(id) ?? refuse(404, "This invitation has been answered or withdrawn.")
    if (!isAllowed(invitation.appUserId, invitation.targetEmail))
      refuse(403, "This invitation is between other people.")
    return invitation
  }

  // A matching address isn't enough, as an account can take on an address that it hasn't proven.
  const invitationTo = (account: Account, params: unknown) =>
    invitationFor(
      params,
      (_, targetEmail) => targetEmail === account.email && hasProvenEmail(account),
    )

  app.post("/family-pending-invite", async request => {
    const account = await caller(request)
    const { targetEmail } = z
      .object({ targetEmail: z.string().trim().toLowerCase().email() })
      .parse(request.body)
    const invitation = invite(people, account, targetEmail)
    const text = `${account.firstName} invites you to share a family account.`
    // The mail waits for the commit, so nobody is told of an invitation that wasn't stored.
    afterCommit(() => outbox.send({ way: "email", to: targetEmail, text }))
    return describeInvitation(people, invitation)
  })

  app.get(
    "/family-pending-invite/received",
    async request =>
      describeInvitation(people, receivedInvitation(people, await caller(request))) ?? {},
  )

  app.get(
    "/family-pending-invite/sent",
    async request =>
      describeInvitation(people, sentInvitation(people, await caller(request))) ?? {},
  )

  app.put("/family-pending-invite/:id/accept", async request => {
    const account = await caller(request)
    const invitation = invitationTo(account, request.params)
    // An invitation names its sender only by id, so the account may be gone by now.
    const founder =
      people.accounts.get(invitation.appUserId) ?? refuse(404, "The inviting account is closed.")
    joinFamily(people, account, founder)
    return {}
  })

  app.put("/family-pending-invite/:id/decline", async request => {
    const invitation = invitationTo(await caller(request), request.params)
    people.invitations.delete(invitation.id)
    return {}
  })

  app.put("/family-pending-invite/:id/revoke", async request => {
    const account = await caller(request)
    // Only the sender can revoke. Their own address needs no proof for that.
    const invitation = invitationFor(request.params, fromId => fromId === account.id)
    people.invitations.delete(invitation.id)
    return {}
  })

  app.get("/family-pending-invite/qrCode", async request => {
    const { id } = await caller(request)
    // Nothing is stored, so this code can't be revoked and doesn't count as a pending invitation.
    // It stops working after 15 * 60 = 900 seconds.
    return { invite: sessions.sign("family-invite", { fromId: id }, QR_CODE_SECONDS) }
  })

  app.put("/family-pending-invite/qrCode/accept", async request => {
    const account = await caller(request)
    const body = z.object({ invite: z.string() }).parse(request.body)
    // The purpose has to be the one that the code was signed with. The 400 is the status for a
    // code that fails.
    const { fromId } = sessions.verify("family-invite", body.invite, 400)
    const founder =
      people.accounts.get(Number(fromId)) ?? refuse(404, "The inviting account is closed.")
    // No address is compared here: whoever holds the code may join, within the limits that joining
    // sets.
    joinFamily(people, account, founder)
    return { appUser: { firstName: founder.firstName } }
  })

  app.get(
    "/family/coparent",
    async request => describeCoparent(people, await caller(request)) ?? {},
  )

  app.put("/family/leave", async request => {
    const account = await caller(request)
    // The founder is in their own family and so can't leave it; they end the sharing by removing
    // the guest.
    if (!isGuest(account)) refuse(400, "Only who has joined a family can leave it.")
    endSharing(people, account)
    return {}
  })

  app.put("/family/kick", async request => {
    const account = await caller(request)
    const guest = people.coparentOf(account)
    // A guest who calls this finds the founder as coparent, who is no guest, and is refused too.
    if (!guest || !isGuest(guest)) refuse(400, "Nobody has joined your family.")
    endSharing(people, guest)
    return {}
  })
}
