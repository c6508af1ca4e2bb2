/*
 * Replaces a forgotten password in two requests: the first mails a code, the second trades that
 * code for a new password. Both count attempts by address before they look up the account, so
 * unknown addresses are limited too.
 */
import { z } from "zod"
import type { Routes } from "../app.ts"
import { afterCommit, outsideTurn } from "../database/turns.ts"
import { hasProvenEmail } from "../people.ts"
import { refuse } from "../refusal.ts"
import { hashPassword, newPassword } from "./passwords.ts"

const MAILS_A_MINUTE = 5
const TRIES_A_MINUTE = 10

const email = z.string().trim().toLowerCase().email()

export const passwordRoutes: Routes = (app, { people, attempts, codes, outbox, sessions }) => {
  app.post("/auth/reset_email", async request => {
    const address = z.object({ email }).parse(request.body).email
    attempts.spend(`reset mail ${address}`, MAILS_A_MINUTE)
    const account = people.accountByEmail(address)
    // An unknown address gets the same answer as a known one.
    if (!account) return {}
    // An account without a password gets no code, but the names of the providers it signs in with.
    if (!account.passwordHash)
      return { providers: account.identities.map(({ provider }) => provider) }
    const code = codes.issue(account, "password-reset")
    const text = `Your code for a new password is ${code}.`
    afterCommit(() => outbox.send({ way: "email", to: account.email, text, code }))
    return {}
  })

  app.post("/auth/reset_password", async request => {
    const body = z
      .object({ email, new_password: newPassword, pwd_reset_code: z.string().trim() })
      .parse(request.body)
    attempts.spend(`reset ${body.email}`, TRIES_A_MINUTE)
    // Hashed before the account is read, so nothing is awaited between reading it, redeeming the
    // code and changing it.
    const passwordHash = await outsideTurn(() => hashPassword(body.new_password))
    const account =
      people.accountByEmail(body.email) ?? refuse(400, "The code is wrong or has expired.")
    codes.redeemPasswordReset(account, body.pwd_reset_code)
    people.change(account, {
      passwordHash,
      provenEmail: account.email,
      // Removes the identities of somebody who may have signed up with another person's address.
      ...(!hasProvenEmail(account) && { identities: [] }),
    })
    // Whoever was signed in with the old password has to sign in again.
    sessions.closeAllOf(account)
    return {}
  })
}
