import type { ServerResponse } from "node:http"
import { z } from "zod"
import type { Database } from "../database/database.ts"
import type { Account } from "../people.ts"

/** What a phone's push service hands to the app; every value in `data` is a text. */
export const pushMessage = z.object({
  messageId: z.string().optional(),
  notification: z.object({ title: z.string(), body: z.string() }).optional(),
  data: z.record(z.string()).default({}),
})
export type PushMessage = z.infer<typeof pushMessage>

const KEPT = 100
const HEARTBEAT_MS = 20_000

export type Pushes = ReturnType<typeof createPushes>

/** Stands in for the push service: a browser listens under the push token that it has registered. */
export const createPushes = (database: Database) => {
  const owners = database.collection<{ appUserId: number }>("pushTokens")
  const listeners = new Map<string, Set<ServerResponse>>()
  /** For browsers that are closed now, as a phone gets its messages once it is back. */
  const waiting = new Map<string, PushMessage[]>()
  let lastId = 0

  const write = (listener: ServerResponse, message: PushMessage) =>
    listener.write(`data: ${JSON.stringify(message)}\n\n`)

  return {
    listen(token: string, response: ServerResponse) {
      response.writeHead(200, {
        "content-type": "text/event-stream",
        "cache-control": "no-store",
      })
      response.write(": listening\n\n")
      const others = listeners.get(token) ?? new Set()
      listeners.set(token, others.add(response))
      for (const message of waiting.get(token) ?? []) write(response, message)
      waiting.delete(token)
      const heartbeat = setInterval(() => response.write(": still here\n\n"), HEARTBEAT_MS)
      response.on("close", () => {
        clearInterval(heartbeat)
        others.delete(response)
      })
    },

    tokensOf: ({ id }: Account) => owners.keysOf(id).map(String),

    /** A phone that has changed hands shows only its present user's messages. */
    register: ({ id }: Account, token: string) => owners.set(token, { appUserId: id }),

    /** Answers how many browsers are registered, listening now or not. */
    send(account: Account, message: PushMessage) {
      const pushTokens = this.tokensOf(account)
      lastId += 1
      const sent = { messageId: `push-${lastId}`, ...message }
      for (const token of pushTokens) {
        const open = listeners.get(token)
        if (open?.size) for (const listener of open) write(listener, sent)
        else waiting.set(token, [...(waiting.get(token) ?? []), sent].slice(-KEPT))
      }
      return pushTokens.length
    },

    close() {
      for (const open of listeners.values()) for (const listener of open) listener.end()
    },
  }
}
