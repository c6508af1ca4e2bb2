import type { ServerResponse } from "node:http"
import { z } from "zod"
import type { Database } from "../database/database.ts"
import type { Account } from "../people.ts"

/** A message as the push service delivers it. Every value in `data` is a text. */
export const pushMessage = z.object({
  messageId: z.string().optional(),
  notification: z.object({ title: z.string(), body: z.string() }).optional(),
  data: z.record(z.string()).default({}),
})
export type PushMessage = z.infer<typeof pushMessage>

const KEPT = 100
const HEARTBEAT_MS = 20_000

export type Pushes = ReturnType<typeof createPushes>

/**
 * Stands in for the push service. Browsers listen under the push token that they have registered.
 */
export const createPushes = (database: Database) => {
  const owners = database.collection<{ appUserId: number }>("pushTokens")
  const listeners = new Map<string, Set<ServerResponse>>()
  /** Messages for browsers that are closed, delivered when they are back. */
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

    /**
     * Moves the token to this account, so that a shared phone only gets its present user's
     * messages.
     */
    register: ({ id }: Account, token: string) => owners.set(token, { appUserId: id }),

    /** Returns the number of registered browsers, whether they are listening or not. */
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
