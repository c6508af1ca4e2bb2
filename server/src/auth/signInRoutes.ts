/*
 * Signs in by password, renews sessions and closes the caller's account. An account without a
 * second factor gets its session from the password alone; any other gets a few details and no
 * tokens, and has to come back with a code.
 */
import { closeAccount } from "../account/closeAccount.ts"
import type { Routes } from "../app.ts"
import { refuse } from "../refusal.ts"
import { emailLogin, proveByPassword } from "./firstFactor.ts"
import { openSession } from "./openSession.ts"

export const signInRoutes: Routes = (app, services) => {
  const { sessions, caller } = services

  app.post("/auth/login", async request => {
    const account = await proveByPassword(services, emailLogin.parse(request.body))
    if (!account.twoFAActivated) return openSession(services, request, account)
    const { id, email, phone, firstName } = account
    // The phone is left out when empty, so its presence tells that a text message is possible.
    return { id, email, firstName, ...(phone && { phone }) }
  })

  app.post("/auth/refresh", async request => {
    const token = request.headers.authorization?.match(/^refresh (.+)$/i)?.[1]
    return sessions.renew(token ?? refuse(401, "The refresh token is missing."))
  })

  app.post("/auth/deactivate", async request => {
    closeAccount(services, await caller(request))
    return {}
  })
}
