/*
 * Opens the app as a demo person without a sign-in form. The page's script posts the e-mail
 * address from the URL's hash to the session route, stores the returned tokens and user in
 * localStorage, and then loads the start page. The script calls /demo/session, so these routes
 * have to be registered under the prefix /demo.
 */
import { z } from "zod"
import type { Routes } from "../app.ts"
import { openSession } from "../auth/openSession.ts"
import { DEMO_ACCOUNTS } from "../demo/accounts.ts"
import { refuse } from "../refusal.ts"

/** Its script puts a session where the app keeps its own, once no other page of the app is in the way. */
const PAGE = `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Opening the app</title>
<body style="font: 16px system-ui, sans-serif; padding: 24px; background: #f9f4ef">
<script type="module">
const answer = await fetch("/demo/session", {
  method: "POST",
  headers: { "content-type": "application/json" },
  body: JSON.stringify({ email: decodeURIComponent(location.hash.slice(1)) }),
})
const { tokens, appUser, message } = await answer.json()
if (answer.ok) {
  localStorage.clear()
  const state = {
    auth: { isLogged: true, password: false, scenarios: [], hasCompletedOnboarding: true },
    hasLoggedOnce: { value: true },
    user: { data: appUser, isFetching: false },
  }
  const session = {
    token: tokens.jwt,
    refreshToken: tokens.refreshToken,
    refreshFetchTime: Date.now(),
    email: appUser.email,
  }
  localStorage.setItem("root", JSON.stringify({ version: 6, state }))
  for (const [key, value] of Object.entries(session)) localStorage.setItem("secure." + key, value)
  location.replace("/")
} else document.body.textContent = message
</script></body></html>`

/** The demo page opens the app as one of its people: /demo/open#emma@demo.example. */
export const openAsRoutes: Routes = (app, services) => {
  // Browsers don't send the hash to the server, so the page is the same for everyone and its
  // script has to read the address.
  app.get("/open", (_, reply) => reply.type("text/html; charset=utf-8").send(PAGE))

  app.post("/session", request => {
    const { email } = z.object({ email: z.string() }).parse(request.body)
    // The list is checked first: an address outside it gives `false` without a lookup, and ends in
    // the same 404 as an account that isn't found.
    const account =
      DEMO_ACCOUNTS.some(known => known.email === email) && services.people.accountByEmail(email)
    return openSession(services, request, account || refuse(404, `Nobody is called ${email}.`))
  })
}
