import { createServer } from "node:http"
import type { FastifyInstance } from "fastify"
import { Server, type Socket } from "socket.io"
import type { Sessions } from "../auth/sessions.ts"
import type { Account, People } from "../people.ts"

/** Below the app's build setting NEST_SOCKET_URL. */
const PATH = "/chat/socket.io"
/** The longest delay of a timer. */
const LONGEST_MS = 2 ** 31 - 1

/** Answers an event that the app sends. The payload is outside input: check it. */
type Handler = (sender: Account, payload: unknown) => void | Promise<void>

export type Live = ReturnType<typeof createLive>

/** The live connections of the apps that are open. Each belongs to a session, and ends with it. */
export const createLive = (sessions: Sessions, people: People) => {
  // It listens nowhere: the routes below hand their requests to it.
  const http = createServer()
  const io = new Server(http, { path: PATH, serveClient: false })
  const handlers = new Map<string, Handler>()

  /** The account of a connection. Ends the connection when its session has ended. */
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
        // There is no answer that could tell it.
        console.error(`The event ${event} has failed.`, error)
      }
    })
  })

  return {
    /** Serves the connections. Other hooks of `app` hold for them too. */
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
      // Signing out, a new password or a closed account end connections at once.
      app.addHook("onResponse", async ({ method }) => {
        if (method !== "GET") for (const socket of io.sockets.sockets.values()) accountOf(socket)
      })
      app.addHook("preClose", () => io.close())
    },

    /** Sends an event to whoever sees the records of a family now. Call it after the commit. */
    sendToFamily(familyId: number, event: string, payload: unknown) {
      for (const socket of io.sockets.sockets.values()) {
        const account = accountOf(socket)
        if (account && people.visibleFamilyIds(account.familyId).has(familyId))
          socket.emit(event, payload)
      }
    },

    /** Sends an event to one person's phones alone. Call it after the commit. */
    sendToAccount(id: number, event: string, payload: unknown) {
      for (const socket of io.sockets.sockets.values())
        if (accountOf(socket)?.id === id) socket.emit(event, payload)
    },

    /** Names who answers an event of the app. */
    onEvent(event: string, handler: Handler) {
      handlers.set(event, handler)
    },
  }
}
