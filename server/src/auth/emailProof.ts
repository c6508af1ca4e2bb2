import type { FastifyRequest } from "fastify"
import type { Services } from "../app.ts"
import { afterCommit } from "../database/turns.ts"
import type { Account } from "../people.ts"
import { originOf } from "../uploads/media.ts"

const WEEK_SECONDS = 7 * 24 * 3600

/**
 * Sends a link that proves that an address belongs to the account. Until it is opened the address
 * isn't used.
 */
export const askForProof = (
  { sessions, outbox }: Pick<Services, "sessions" | "outbox">,
  request: FastifyRequest,
  { id, email }: Account,
) => {
  const token = sessions.sign("email", { id, email }, WEEK_SECONDS)
  const link = `${originOf(request)}/main/apifo/signup/confirm/${token}`
  const text = `Please confirm your e-mail address: ${link} If you haven't signed up, do nothing.`
  afterCommit(() => outbox.send({ way: "email", to: email, text, link }))
}

/** Returns whether the link is valid and still matches the account's address. */
export const proveEmail = (
  { people, sessions }: Pick<Services, "people" | "sessions">,
  token: string,
) => {
  const claims = sessions.read("email", token)
  const account = people.accounts.get(Number(claims?.id))
  if (!account || account.email !== claims?.email) return false
  people.change(account, { provenEmail: account.email })
  return true
}
