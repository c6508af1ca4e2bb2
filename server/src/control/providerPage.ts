/*
 * Plays the provider's side of an OAuth sign-in with PKCE. The first route checks the query and
 * shows the accounts as forms; a form sends the same query and the chosen person to the consent
 * route, which puts a signed code into the return address. Nothing is stored here between the two
 * requests, so the second checks the query and the return address again.
 */
import type { FastifyInstance } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { provenIdentity, provider } from "../auth/identities.ts"
import { returnPath } from "../auth/providerRedirects.ts"
import { DEMO_IDENTITIES } from "../demo/accounts.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"

const CODE_SECONDS = 5 * 60

/**
 * Parsing refuses a missing state or a challenge method other than S256 before a page is built.
 */
const authorization = z.object({
  redirect_uri: z.string().url(),
  state: z.string().min(1),
  code_challenge: z.string().min(1),
  code_challenge_method: z.literal("S256"),
})

const choice = authorization.extend({
  email: z.string().trim().toLowerCase().email(),
  givenName: z.string().default(""),
})

const ENTITIES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" }

/**
 * Works in a single pass, so the "&" of a new entity isn't escaped again: `a&"` becomes
 * `a&amp;&quot;`. Apostrophes stay, so the result belongs in double quotes.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"]/g, mark => ENTITIES[mark] ?? mark)

const hiddenFields = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${name}" value="${escapeHtml(value)}">`)
    .join("")

const page = (name: string, way: z.infer<typeof authorization>) => {
  // Each form repeats these fields, because a GET form replaces the query of its action with its
  // own inputs.
  const hidden = hiddenFields(way)
  // The action is relative to /provider/google, so "google/consent" leads to
  // /provider/google/consent.
  const people = DEMO_IDENTITIES.map(
    ({ email, givenName, note }) => `<form action="${name}/consent">${hidden}
      ${hiddenFields({ email, givenName })}
      <button data-email="${email}"><b>${givenName}</b><span>${email}</span><small>${note}</small></button>
    </form>`,
  ).join("")
  // Cancelling needs no route: the link returns directly with the error and the state, by which
  // the app recognises its request.
  const cancelled = new URL(way.redirect_uri)
  cancelled.searchParams.set("error", "access_denied")
  cancelled.searchParams.set("state", way.state)
  const title = name === "google" ? "Google" : "Apple"
  return `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1"><title>Sign in with ${title}</title>
<style>
  body{font:16px/1.4 system-ui,sans-serif;margin:0;background:#f6f4fb;color:#2a2540}
  main{max-width:360px;margin:0 auto;padding:32px 16px}
  h1{font-size:22px;margin:0 0 4px} p{margin:0 0 20px;color:#6b6584}
  button{font:inherit;width:100%;text-align:left;background:#fff;border:1px solid #ddd7ee;border-radius:12px;
    padding:12px 16px;margin-bottom:8px;cursor:pointer;display:grid}
  button:hover{border-color:#7a5fd0} span,small{color:#6b6584}
  input{font:inherit;box-sizing:border-box;width:100%;padding:12px;margin-bottom:8px;border:1px solid #ddd7ee;border-radius:12px}
  a{color:#5b3fb5}
</style>
<main><h1>Choose an account</h1><p>This page stands in for ${title}.</p>${people}
<form action="${name}/consent">${hidden}
  <input name="givenName" placeholder="First name" aria-label="First name">
  <input name="email" type="email" required placeholder="Another e-mail address" aria-label="E-mail address">
  <button>Continue</button>
</form><a href="${escapeHtml(cancelled.href)}">Cancel</a></main></html>`
}

/** Stands in for the page of Google or Apple: choose an account, and return with a code. */
export const addProviderPage = (app: FastifyInstance, { sessions }: Services) => {
  // Compares the whole address, so another origin, another path or an added query is refused.
  // Otherwise a code could be sent to a foreign page.
  const assertKnownReturn = (address: string, name: string, origin: string) => {
    const known = (["authorize", "signup", "attach"] as const).map(
      purpose => origin + returnPath(purpose, name),
    )
    if (!known.includes(address)) refuse(400, "redirect_uri: this address isn't registered.")
  }

  app.get("/provider/:provider", (request, reply) => {
    const { provider: name } = z.object({ provider }).parse(request.params)
    const way = authorization.parse(request.query)
    assertKnownReturn(way.redirect_uri, name, originOf(request))
    return reply.type("text/html; charset=utf-8").send(page(name, way))
  })

  app.get("/provider/:provider/consent", async (request, reply) => {
    const { provider: name } = z.object({ provider }).parse(request.params)
    const { redirect_uri, state, code_challenge, email, givenName } = choice.parse(request.query)
    assertKnownReturn(redirect_uri, name, originOf(request))
    // The e-mail address is also the subject, so choosing it again gives the same identity.
    const identity = provenIdentity.parse({ provider: name, subject: email, email, givenName })
    // The challenge travels inside the signed code, so that the exchange can compare it with the
    // verifier.
    const code = { ...identity, challenge: code_challenge }
    const target = new URL(redirect_uri)
    target.searchParams.set("code", sessions.sign("provider-code", code, CODE_SECONDS))
    target.searchParams.set("state", state)
    return reply.redirect(target.href)
  })
}
