/*
 * Makes chosen requests fail, wait or lose their connection. The schema checks a fault's details,
 * `createFaults` holds the list in its closure, and the hook looks for a match before the handler
 * runs. The oldest matching fault decides, so a later one for the same path waits until that one
 * is gone.
 */
import { setTimeout as wait } from "node:timers/promises"
import type { FastifyReply, FastifyRequest } from "fastify"
import { z } from "zod"

export const fault = z.object({
  /** The beginning of the path, with "*" for anything: "/main/apifo/children", "/content/*". */
  path: z.string().startsWith("/"),
  method: z.string().toUpperCase().optional(),
  status: z.number().int().min(400).max(599).optional(),
  delayMs: z.number().int().min(0).max(600_000).optional(),
  /** Closes the connection without an answer, like a lost network. */
  drop: z.boolean().optional(),
  /** How many requests fail before it ends. */
  times: z.number().int().min(1).optional(),
  message: z.string().optional(),
})
export type Fault = z.infer<typeof fault>

export type Faults = ReturnType<typeof createFaults>

/** Makes requests fail on demand. Kept in memory. */
export const createFaults = () => {
  let faults: (Fault & { id: number; pattern: RegExp })[] = []
  let lastId = 0

  const strike = (method: string, path: string) => {
    const hit = faults.find(
      known => (!known.method || known.method === method) && known.pattern.test(path),
    )
    // With `times` 2, the first hit leaves 1 and the second removes the fault, but still fails
    // because `hit` is returned. Without `times` it stays until removed.
    if (hit?.times !== undefined) {
      hit.times -= 1
      if (hit.times === 0) faults = faults.filter(known => known !== hit)
    }
    return hit
  }

  return {
    list: () => faults.map(({ pattern, ...known }) => known),

    add(details: Fault) {
      lastId += 1
      const text = details.path.replace(/[.+?^${}()|[\]\\]/g, "\\$&").replaceAll("*", ".*")
      faults.push({ ...details, id: lastId, pattern: new RegExp(`^${text}`) })
      return lastId
    },

    remove(id?: number) {
      faults = id === undefined ? [] : faults.filter(known => known.id !== id)
    },

    /** Runs before every request. */
    async hook(request: FastifyRequest, reply: FastifyReply) {
      const path = request.url.split("?")[0] ?? ""
      // Exempt paths return before `strike`, so they don't use up `times`.
      if (path.startsWith("/demo") && path !== "/demo/remote-config") return
      const hit = strike(request.method, path)
      if (hit?.delayMs) await wait(hit.delayMs)
      if (hit?.drop) {
        // Tells Fastify not to answer by itself, as the socket is about to go.
        reply.hijack()
        request.raw.socket.destroy()
      } else if (hit?.status) {
        const message = hit.message ?? "This failure was asked for on the demo page."
        const { status } = hit
        await reply.code(status).send({ statusCode: status, message, errors: [{ message }] })
      }
    },
  }
}
