import type { FastifyInstance } from "fastify"
import { refuse } from "../refusal.ts"

const LOCAL_HOST = /^(localhost|127\.0\.0\.1|\[::1\])$/

/**
 * Only answers requests to this machine's own names. Otherwise a foreign page could point its own
 * domain to this machine and read everything.
 */
export const answerOwnHost = (app: FastifyInstance, configured?: string) => {
  app.addHook("onRequest", async ({ hostname }) => {
    if (!LOCAL_HOST.test(hostname) && hostname !== configured)
      refuse(421, `The services don't answer as ${hostname}. The option --host names another host.`)
  })
}

const LOCAL_PAGE = /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/

/** Allows requests from other ports of this machine, for live reload, but from no other page. */
export const allowLocalPages = (app: FastifyInstance) => {
  app.addHook("onRequest", async (request, reply) => {
    const { origin } = request.headers
    if (!origin || !LOCAL_PAGE.test(origin)) return
    reply.headers({
      "access-control-allow-origin": origin,
      "access-control-allow-credentials": "true",
      vary: "origin",
    })
    if (request.method !== "OPTIONS") return
    await reply
      .headers({
        "access-control-allow-methods": "GET, POST, PUT, PATCH, DELETE",
        "access-control-allow-headers":
          request.headers["access-control-request-headers"] ?? "content-type",
        "access-control-max-age": "600",
      })
      .code(204)
      .send()
  })
}
