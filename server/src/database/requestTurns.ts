import type { FastifyInstance } from "fastify"
import type { Database } from "./database.ts"

/** Gives each request a turn at the database, so that all its changes are saved, or none. */
export const answerInTurns = (app: FastifyInstance, database: Database) => {
  app.addHook("onRoute", route => {
    const { handler } = route
    route.handler = async function (request, reply) {
      const { answer } = await database.transaction(async () => {
        const answer = handler.call(this, request, reply)
        // Without a return value the handler sends its answer later.
        if (answer === undefined || answer === reply) return { answer: reply }
        return { answer: await answer }
      })
      return answer
    }
  })

  // Ends the turn of a handler that sends its answer itself.
  app.addHook("onSend", (_, reply) => database.endTurn(reply.statusCode < 400))
}
