import { readFile } from "node:fs/promises"
import { join } from "node:path"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { provenIdentity, signIdentity } from "../auth/identities.ts"
import { outsideTurn } from "../database/turns.ts"
import { DEMO_ACCOUNTS, DEMO_PASSWORD } from "../demo/accounts.ts"
import { refuse } from "../refusal.ts"
import { fault } from "./faults.ts"
import { addHelpPage } from "./helpPage.ts"
import { openAsRoutes } from "./openAs.ts"
import { addProviderPage } from "./providerPage.ts"
import { pushMessage } from "./pushes.ts"
import { listReminders } from "./reminders.ts"
import { openSwitches } from "./switches.ts"

const PAGE = join(import.meta.dirname, "page.html")

/**
 * The demo page and the calls behind it, which tests use too:
 * - GET accounts; GET messages?to=... (newest first, with the `code` of each SMS and e-mail)
 * - POST push {to: e-mail, notification?: {title, body}, data?}
 * - GET reminders?to=...: what this person will be pushed, and when
 * - GET push-events?token=...: an event stream for the browser that has registered this push token
 *   with POST /main/apifo/push_notifications; each event's data is one message as JSON
 * - GET remote-config: the switches as one record; PUT remote-config {key: value or null}
 * - GET faults; POST faults {path, method?, status?, delayMs?, drop?, times?}; DELETE faults[/id]
 * - POST identity-token {provider, subject, email, givenName?}: what a phone's own sign-in would give
 */
export const controlRoutes: Routes = (app, services) => {
  const { database, people, sessions, outbox, pushes, faults } = services
  const switches = openSwitches(database)

  app.get("/", async (_, reply) =>
    reply.type("text/html; charset=utf-8").send(await outsideTurn(() => readFile(PAGE))),
  )

  app.get("/accounts", () =>
    DEMO_ACCOUNTS.filter(({ email }) => people.accountByEmail(email)).map(account => ({
      ...account,
      password: DEMO_PASSWORD,
    })),
  )

  app.get("/messages", request => {
    const { to } = z.object({ to: z.string().optional() }).parse(request.query)
    return outbox.messages.filter(message => !to || message.to === to)
  })

  app.post("/push", request => {
    const { to, ...message } = pushMessage.extend({ to: z.string() }).parse(request.body)
    const account = people.accountByEmail(to) ?? refuse(404, "to: nobody has this e-mail address.")
    const browsers = pushes.send(account, message)
    if (browsers === 0) refuse(409, "This account has no browser that allows notifications.")
    return { browsers }
  })

  app.get("/reminders", request => {
    const { to } = z.object({ to: z.string() }).parse(request.query)
    const account = people.accountByEmail(to) ?? refuse(404, "to: nobody has this e-mail address.")
    return listReminders(services, account)
  })

  app.get("/push-events", (request, reply) => {
    const { token } = z.object({ token: z.string().min(1) }).parse(request.query)
    reply.hijack()
    pushes.listen(token, reply.raw)
  })

  app.get("/remote-config", switches.read)
  app.put("/remote-config", request => {
    switches.change(
      z.record(z.union([z.string(), z.number(), z.boolean(), z.null()])).parse(request.body),
    )
    return switches.read()
  })

  app.get("/faults", faults.list)
  app.post("/faults", request => ({ id: faults.add(fault.parse(request.body)) }))
  app.delete("/faults", () => {
    faults.remove()
    return {}
  })
  app.delete("/faults/:id", request => {
    faults.remove(z.object({ id: z.coerce.number() }).parse(request.params).id)
    return {}
  })

  app.post("/identity-token", async request => ({
    identityToken: signIdentity(sessions, provenIdentity.parse(request.body)),
  }))

  addProviderPage(app, services)
  addHelpPage(app)
  openAsRoutes(app, services)
}
