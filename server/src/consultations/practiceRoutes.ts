import { readFile } from "node:fs/promises"
import type { ServerResponse } from "node:http"
import { join } from "node:path"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { refuse } from "../refusal.ts"
import { openConsultations } from "./consultations.ts"

const PAGE = join(import.meta.dirname, "practice.html")
const HEARTBEAT_MS = 20_000

/** What the practitioner shows in a video call. */
const presence = z.object({ isThere: z.boolean(), hasVideo: z.boolean() })
type Presence = z.infer<typeof presence>
const ABSENT: Presence = { isThere: false, hasVideo: false }

/** Stands in for the video service: tells the family's browser what the practitioner does. */
const createCalls = () => {
  const presences = new Map<string, Presence>()
  const listeners = new Map<string, Set<ServerResponse>>()
  const write = (listener: ServerResponse, state: Presence) =>
    listener.write(`data: ${JSON.stringify(state)}\n\n`)
  return {
    presenceIn: (code: string) => presences.get(code) ?? ABSENT,
    isWaiting: (code: string) => !!listeners.get(code)?.size,
    change(code: string, state: Presence) {
      presences.set(code, state)
      for (const listener of listeners.get(code) ?? []) write(listener, state)
    },
    listen(code: string, response: ServerResponse) {
      response.writeHead(200, { "content-type": "text/event-stream", "cache-control": "no-store" })
      const others = listeners.get(code) ?? new Set()
      listeners.set(code, others.add(response))
      write(response, presences.get(code) ?? ABSENT)
      const heartbeat = setInterval(() => response.write(": still here\n\n"), HEARTBEAT_MS)
      response.on("close", () => {
        clearInterval(heartbeat)
        others.delete(response)
      })
    },
    close() {
      for (const open of listeners.values()) for (const listener of open) listener.end()
    },
  }
}

/**
 * The practice's page, on which anybody is the professional, and the calls behind it:
 * - GET state: the free slots and the consultations
 * - POST slots {start, minutes?}; DELETE slots/START takes a free one away
 * - POST calls/VISIO_CODE {isThere, hasVideo}; GET calls/VISIO_CODE?token=... tells the family's browser
 * - PUT credits {to: e-mail, consultationsNumber, companyPlanAlias?}
 * - POST payments {secret, state: "paid" or "failed"}: what the payment sheet of a browser reports
 */
export const practiceRoutes: Routes = (app, services) => {
  const { people, sessions } = services
  const consultations = openConsultations(services)
  const calls = createCalls()
  app.addHook("preClose", async () => calls.close())

  app.get("/", async (_, reply) =>
    reply.type("text/html; charset=utf-8").send(await readFile(PAGE)),
  )

  app.get("/state", () => ({
    slots: consultations.listFree(),
    consultations: consultations
      .listStanding()
      .filter(({ end }) => Date.parse(end) > Date.now())
      .sort((one, other) => one.start.localeCompare(other.start))
      .map(({ id, appUserId, childId, start, end, reason, phoneOnly, visioCode }) => ({
        ...{ id, start, end, reason, phoneOnly, visioCode },
        parent: people.accounts.get(appUserId)?.firstName,
        child: people.children.get(childId)?.firstName,
        isWaiting: calls.isWaiting(visioCode),
        ...calls.presenceIn(visioCode),
      })),
  }))

  const slot = z.object({
    start: z.coerce.date(),
    minutes: z.number().int().min(1).max(240).optional(),
  })
  app.post("/slots", request => {
    const { start, minutes } = slot.parse(request.body)
    return consultations.open(start.getTime(), minutes)
  })
  app.delete("/slots/:start", request => {
    consultations.takeAway(slot.parse(request.params).start.getTime())
    return {}
  })

  const call = z.object({ code: z.string() })
  app.post("/calls/:code", request => {
    calls.change(call.parse(request.params).code, presence.parse(request.body))
    return {}
  })
  app.get("/calls/:code", async (request, reply) => {
    const { code } = call.parse(request.params)
    const { token } = z.object({ token: z.string() }).parse(request.query)
    const { visioCode } = await sessions.verify("video-call", token, 403)
    if (visioCode !== code) refuse(403, "The token is another call's.")
    reply.hijack()
    calls.listen(code, reply.raw)
  })

  app.put("/credits", request => {
    const { to, ...changes } = z
      .object({
        to: z.string(),
        consultationsNumber: z.number().int().min(0).max(100),
        companyPlanAlias: z.string().optional(),
      })
      .parse(request.body)
    const account = people.accountByEmail(to) ?? refuse(404, "to: nobody has this e-mail address.")
    people.change(account, changes)
    return {}
  })

  app.post("/payments", request => {
    const { secret, state } = z
      .object({ secret: z.string(), state: z.enum(["paid", "failed"]) })
      .parse(request.body)
    consultations.payments.settle(secret, state)
    return {}
  })
}
