/*
 * Decides whose account a first sign-in step points to, by a password or by a signed identity
 * token. Both ways end in an account or a refusal with 401, and neither opens a session here. The
 * body's shape picks the way.
 */
import { z } from "zod"
import type { Services } from "../app.ts"
import { outsideTurn } from "../database/turns.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { provider, readIdentity } from "./identities.ts"
import { isPassword } from "./passwords.ts"

const LOGINS_A_MINUTE = 10

export const emailLogin = z.object({
  email: z.string().trim().toLowerCase().min(1),
  password: z.string().min(1).max(1_000),
})
const providerLogin = z.object({ provider, providerToken: z.string().min(1) })
/**
 * The provider form is tried first and zod drops unknown keys, so a body that fits both forms
 * counts as a provider login.
 */
const firstFactor = z.union([providerLogin, emailLogin], {
  errorMap: () => ({ message: "Expected email and password, or provider and providerToken." }),
})

/**
 * Returns the account with this password. A wrong password and an unknown address get the same
 * answer.
 */
export const proveByPassword = async (
  { people, attempts }: Services,
  { email, password }: z.infer<typeof emailLogin>,
): Promise<Account> => {
  const limit = `login ${email}`
  // Spent before the slow hash and forgiven only after success, so wrong guesses keep counting
  // against the address.
  attempts.spend(limit, LOGINS_A_MINUTE)
  const hash = people.accountByEmail(email)?.passwordHash
  const isRight = await outsideTurn(() => isPassword(password, hash))
  const account = people.accountByEmail(email)
  // The password may have been changed meanwhile.
  if (!account || !isRight || account.passwordHash !== hash)
    refuse(401, "The e-mail address or the password is wrong.")
  attempts.forgive(limit)
  return account
}

/** Returns the account that requests a second factor. */
export const proveFirstFactor = async (services: Services, body: unknown): Promise<Account> => {
  const proof = firstFactor.parse(body)
  if ("password" in proof) return proveByPassword(services, proof)
  const { people, sessions } = services
  const identity = readIdentity(sessions, proof.providerToken, proof.provider, 401)
  // An attached identity wins over a matching address. A match by address attaches nothing.
  return (
    people.accountByIdentity(identity) ??
    people.accountByEmail(identity.email) ??
    refuse(401, "No account belongs to this identity.")
  )
}
