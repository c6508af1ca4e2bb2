import { createServer } from "node:http"
import type { FastifyInstance } from "fastify"
import { Server, type Socket } from "socket.io"
import type { Sessions } from "../auth/sessions.ts"
import type { Account, People } from "../people.ts"

/** Has to be below the app's setting NEST_SOCKET_URL. */
const PATH = "/chat/socket.io"
/** The longest possible delay of a timer. */
const LONGEST_MS = 2 ** 31 - 1

/** Handles an event from an app. Check the payload: it can be anything. */
type Handler = (sender: Account, payload: unknown) => void | Promise<void>

export type Live = ReturnType<typeof createLive>

/** The live connections of open apps. Each belongs to a session and is closed with it. */
export const createLive = (sessions: Sessions, people: People) => {
  // Doesn't listen itself: the routes below pass requests to it.
  const http = createServer()
  const io = new Server(http, { path: PATH, serveClient: false })
  const handlers = new Map<string, Handler>()

  /** Returns the account of a connection, or closes the connection if its session has ended. */
  const accountOf = (socket: Socket) => {
    const account = sessions.accountOf(socket.data.sessionId)
    if (!account) socket.disconnect(true)
    return account
  }

  io.use(async (socket, next) => {
    try {
      const { sessionId, until } = await sessions.readToken(socket.handshake)
      const remaining = Math.min(until - Date.now(), LONGEST_MS)
      const end = setTimeout(() => socket.disconnect(true), remaining)
      socket.on("disconnect", () => clearTimeout(end))
      socket.data.sessionId = sessionId
      next(sessions.accountOf(sessionId) ? undefined : new Error("This session has ended."))
    } catch (error) {
      next(error as Error)
    }
  })

  io.on("connection", socket => {
    socket.onAny(async (event: string, payload: unknown) => {
      const sender = accountOf(socket)
      try {
        if (sender) await handlers.get(event)?.(sender, payload)
      } catch (error) {
        // Logged, as the sender expects no answer.
        console.error(`The event ${event} has failed.`, error)
      }
    })
  })

  return {
    /** Adds the routes of the connections. Hooks of `app` apply to them. */
    attach(app: FastifyInstance) {
      app.register(async scope => {
        scope.removeAllContentTypeParsers()
        scope.addContentTypeParser("*", (_, __, done) => done(null))
        scope.route({
          method: ["GET", "POST"],
          url: `${PATH}/`,
          handler: (request, reply) => {
            reply.hijack()
            if (request.headers.upgrade) return
            for (const [name, value] of Object.entries(reply.getHeaders()))
              if (value !== undefined) reply.raw.setHeader(name, value)
            http.emit("request", request.raw, reply.raw)
          },
        })
      })
      app.server.on("upgrade", (request, socket, head) => {
        if (request.url?.startsWith(PATH)) http.emit("upgrade", request, socket, head)
      })
      // Closes connections at once after a sign-out, a new password or a closed account.
      app.addHook("onResponse", async ({ method }) => {
        if (method !== "GET") for (const socket of io.sockets.sockets.values()) accountOf(socket)
      })
      app.addHook("preClose", () => io.close())
    },

    /** Sends an event to all accounts that see a family's records. Call it after the commit. */
    sendToFamily(familyId: number, event: string, payload: unknown) {
      for (const socket of io.sockets.sockets.values()) {
        const account = accountOf(socket)
        if (account && people.visibleFamilyIds(account.familyId).has(familyId))
          socket.emit(event, payload)
      }
    },

    /** Sends an event to the phones of one account. Call it after the commit. */
    sendToAccount(id: number, event: string, payload: unknown) {
      for (const socket of io.sockets.sockets.values())
        if (accountOf(socket)?.id === id) socket.emit(event, payload)
    },

    /** Sets the handler of an event that apps send. */
    onEvent(event: string, handler: Handler) {
      handlers.set(event, handler)
    },
  }
}
