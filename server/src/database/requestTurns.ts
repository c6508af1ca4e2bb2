import type { FastifyInstance } from "fastify"
import type { Database } from "./database.ts"

/** Each request has a turn of its own at the database: all that it changes is kept, or nothing. */
export const answerInTurns = (app: FastifyInstance, database: Database) => {
  app.addHook("onRoute", route => {
    const { handler } = route
    route.handler = async function (request, reply) {
      const { answer } = await database.transaction(async () => {
        const answer = handler.call(this, request, reply)
        // Without a result the handler sends its answer later.
        if (answer === undefined || answer === reply) return { answer: reply }
        return { answer: await answer }
      })
      return answer
    }
  })

  // Comes before the end of a handler that sends its answer itself.
  app.addHook("onSend", (_, reply) => database.endTurn(reply.statusCode < 400))
}
