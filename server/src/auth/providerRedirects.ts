/*
 * Runs sign-ins that leave for a provider's page and come back, with a PKCE challenge. The first
 * step stores a record under a random state and hands the verifier to the client. The second finds
 * the record by the state in the return link, checks it against the request, and turns the signed
 * code into an identity. Only the challenge is stored, so the client must keep the verifier until
 * it returns.
 */
import { createHash, randomBytes, randomUUID } from "node:crypto"
import type { FastifyRequest } from "fastify"
import type { Database } from "../database/database.ts"
import type { Account, Identity } from "../people.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"
import { type ProvenIdentity, provenIdentity } from "./identities.ts"
import type { Sessions } from "./sessions.ts"

export type Purpose = "authorize" | "signup" | "attach"

interface Redirect {
  purpose: Purpose
  provider: Identity["provider"]
  challenge: string
  /** The account that the identity is attached to; undefined while signed out. */
  accountId?: number
  until: number
}

const MINUTES = 15

/**
 * Gives, for example, /attach/mobile/google.
 */
export const returnPath = (purpose: Purpose, provider: string) => `/${purpose}/mobile/${provider}`

const challengeOf = (verifier: string) => createHash("sha256").update(verifier).digest("base64url")

/**
 * Sign-ins by redirect to a provider's page. Each verifier works only for its own sign-in, and
 * once.
 */
export const createProviderRedirects = (database: Database, sessions: Sessions) => {
  const redirects = database.collection<Redirect>("providerRedirects")

  return {
    begin(
      request: FastifyRequest,
      purpose: Purpose,
      provider: Identity["provider"],
      account?: Account,
    ) {
      // Abandoned sign-ins are cleared here, whenever another one begins.
      for (const [state, { until }] of redirects.entries())
        if (until < Date.now()) redirects.delete(state)
      const codeVerifier = randomBytes(32).toString("base64url")
      const challenge = challengeOf(codeVerifier)
      const state = randomUUID()
      // 15 * 60,000 is 900,000 ms, a quarter of an hour.
      const until = Date.now() + MINUTES * 60_000
      redirects.set(state, { purpose, provider, challenge, accountId: account?.id, until })
      const query = new URLSearchParams({
        response_type: "code",
        scope: "openid email profile",
        redirect_uri: originOf(request) + returnPath(purpose, provider),
        state,
        code_challenge: challenge,
        code_challenge_method: "S256",
      })
      return {
        authorizationUrl: `${originOf(request)}/demo/provider/${provider}?${query}`,
        codeVerifier,
      }
    },

    async finish(
      purpose: Purpose,
      provider: Identity["provider"],
      { redirectUrl, codeVerifier }: { redirectUrl: string; codeVerifier: string },
      account?: Account,
    ): Promise<ProvenIdentity> {
      // new URL throws on malformed text, so such a link is left without parameters and fails the
      // check below.
      const answer = URL.canParse(redirectUrl) ? new URL(redirectUrl).searchParams : undefined
      const state = answer?.get("state") ?? ""
      const redirect = redirects.get(state)
      // A link begun for signup can't finish an attach, nor one account's link another's. While
      // signed out both account ids are undefined, which counts as equal.
      const isOwn =
        redirect &&
        redirect.until > Date.now() &&
        redirect.purpose === purpose &&
        redirect.provider === provider &&
        redirect.accountId === account?.id &&
        redirect.challenge === challengeOf(codeVerifier)
      if (!isOwn) refuse(403, "This return link belongs to no sign-in that was begun here.")
      redirects.delete(state)
      const code = sessions.verify("provider-code", answer?.get("code") ?? "", 403)
      // The code carries the challenge it was given for, so a code from another sign-in fails even
      // with a valid state.
      if (code.challenge !== redirect.challenge) refuse(403, "This code was given for another way.")
      return provenIdentity.parse(code)
    },
  }
}
