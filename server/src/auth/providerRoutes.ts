/*
 * Signs people in, signs them up and attaches identities to accounts that are already signed in.
 * Each of the three can start from a redirect, with one route to begin and one to finish, or from
 * a token the phone already has. Either way yields a proven identity, which then goes to the same
 * few helpers.
 */
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import { LOCALES, localeFromHeader } from "../account/locales.ts"
import type { Routes } from "../app.ts"
import { refuse } from "../refusal.ts"
import {
  linkIdentity,
  type ProvenIdentity,
  provider,
  readIdentity,
  signIdentity,
} from "./identities.ts"
import { openSession } from "./openSession.ts"
import { createProviderRedirects } from "./providerRedirects.ts"

const pathOf = z.object({ provider })
const returned = z.object({ redirectUrl: z.string(), codeVerifier: z.string() })
const vendor = z.object({ provider, identityToken: z.string().min(1) })

/** Google and Apple, by a redirect through their page or with a token from the phone itself. */
export const providerRoutes: Routes = (app, services) => {
  const { database, people, sessions, caller } = services
  const redirects = createProviderRedirects(database, sessions)
  const providerIn = (request: FastifyRequest) => pathOf.parse(request.params).provider

  // Opens a session only for an attached identity. If just the address matches, it returns the
  // email, and the phone if there is one, without tokens, so the client has to take another step.
  const signIn = async (request: FastifyRequest, identity: ProvenIdentity) => {
    const linked = people.accountByIdentity(identity)
    if (linked) return openSession(services, request, linked)
    const { email, phone } =
      people.accountByEmail(identity.email) ?? refuse(404, "No account belongs to this identity.")
    return { email, ...(phone && { phone }) }
  }

  const signUp = async (
    request: FastifyRequest,
    identity: ProvenIdentity,
    { locale, newsLetter }: { locale: string; newsLetter: boolean },
  ) => {
    const { email, givenName, subject } = identity
    // An account with this address blocks the sign-up even if the identity isn't attached to it.
    if (people.accountByIdentity(identity) ?? people.accountByEmail(email))
      refuse(400, "This e-mail address has an account.")
    // The provider vouches for the address, so it counts as proven from the start and no
    // confirmation mail is sent here.
    const account = people.createAccount({
      email,
      provenEmail: email,
      firstName: givenName,
      locale,
      identities: [{ provider: identity.provider, subject }],
      consents: { newsLetter, survey: false },
    })
    return openSession(services, request, account)
  }

  app.get("/auth/signinEndpoint/:provider", async request =>
    redirects.begin(request, "authorize", providerIn(request)),
  )

  app.post("/auth/signinValidation/:provider", async request => {
    const identity = await redirects.finish(
      "authorize",
      providerIn(request),
      returned.parse(request.body),
    )
    const answer = await signIn(request, identity)
    if ("tokens" in answer) return answer
    // The redirect is used up by now, so the client gets a token that can stand for the identity
    // in later requests, such as attaching it.
    const providerToken = signIdentity(sessions, identity)
    return { ...answer, providerToken, vendorMethod: false }
  })

  app.post("/auth/vendorSignin", async request => {
    const body = vendor.parse(request.body)
    // No new token is needed here, because the phone still holds its own.
    return signIn(request, readIdentity(sessions, body.identityToken, body.provider, 403))
  })

  app.get("/signup/endpoint/:provider", async request =>
    redirects.begin(request, "signup", providerIn(request)),
  )

  app.post("/signup/finalize/:provider", async request => {
    const body = returned.extend({ newsLetter: z.boolean().default(false) }).parse(request.body)
    const identity = await redirects.finish("signup", providerIn(request), body)
    const locale = localeFromHeader(request.headers["accept-language"])
    return signUp(request, identity, { locale, newsLetter: body.newsLetter })
  })

  app.post("/signup/vendor", async request => {
    const body = vendor
      .extend({
        givenName: z.string().nullish(),
        familyName: z.string().nullish(),
        newsLetter: z.boolean().default(false),
        locale: z.enum(LOCALES),
      })
      .parse(request.body)
    const identity = readIdentity(sessions, body.identityToken, body.provider, 403)
    // Uses || so that an empty name, like null, falls back to the one in the token.
    const givenName = body.givenName || identity.givenName
    return signUp(request, { ...identity, givenName }, body)
  })

  // The caller is stored with the redirect, so only the same account can finish it.
  app.get("/auth/attachEndpoint/:provider", async request =>
    redirects.begin(request, "attach", providerIn(request), await caller(request)),
  )

  app.post("/auth/attachValidation/:provider", async request => {
    const account = await caller(request)
    // The token form comes first, so a body that has both is read as a token and its redirect
    // isn't used up.
    const body = z
      .union([z.object({ providerToken: z.string().min(1) }), returned])
      .parse(request.body)
    const identity =
      "providerToken" in body
        ? readIdentity(sessions, body.providerToken, providerIn(request), 403)
        : await redirects.finish("attach", providerIn(request), body, account)
    linkIdentity(people, account, identity)
    return {}
  })

  app.post("/auth/attachWithVendor", async request => {
    const account = await caller(request)
    const body = vendor.parse(request.body)
    const identity = readIdentity(sessions, body.identityToken, body.provider, 403)
    linkIdentity(people, account, identity)
    return {}
  })
}
