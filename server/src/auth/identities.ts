/*
 * Defines what counts as a proven identity and carries it as a signed token between requests. A
 * token is signed from an identity, read back against the provider the caller expects, and then
 * linked to an account.
 */
import { z } from "zod"
import { type Account, hasProvenEmail, type Identity, type People } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { Sessions } from "./sessions.ts"

export const provider = z.enum(["google", "apple"])

/** A person's identity at Google or Apple. */
export const provenIdentity = z.object({
  provider,
  subject: z.string().min(1),
  email: z.string().trim().toLowerCase().email(),
  givenName: z.string().default(""),
  familyName: z.string().default(""),
})
export type ProvenIdentity = z.infer<typeof provenIdentity>

/** Long enough to wait for an SMS before the identity is attached. */
const TOKEN_SECONDS = 30 * 60

/** Makes the token that proves an identity, as a phone's own sign-in service would. */
export const signIdentity = (sessions: Sessions, identity: ProvenIdentity) =>
  sessions.sign("identity", identity, TOKEN_SECONDS)

/**
 * The caller picks the status, so the same mismatch is a 401 at login and a 403 when attaching.
 */
export const readIdentity = (
  sessions: Sessions,
  token: string,
  expected: Identity["provider"],
  status: number,
): ProvenIdentity => {
  const identity = provenIdentity.parse(sessions.verify("identity", token, status))
  if (identity.provider !== expected) refuse(status, "This identity is another provider's.")
  return identity
}

export const linkIdentity = (people: People, account: Account, identity: ProvenIdentity) => {
  const namesake = people.accountByEmail(identity.email)
  // An account that merely claims this address without having proven it doesn't block the link.
  const holder =
    people.accountByIdentity(identity) ??
    (namesake && hasProvenEmail(namesake) ? namesake : undefined)
  if (holder && holder.id !== account.id) refuse(400, "Another account uses this identity.")
  // Keeps one identity for each provider: linking a second Google identity replaces the first and
  // leaves Apple's alone.
  const others = account.identities.filter(known => known.provider !== identity.provider)
  const { provider, subject } = identity
  return people.change(account, {
    identities: [...others, { provider, subject }],
    ...(identity.email === account.email && { provenEmail: account.email }),
  })
}
