import type { FastifyInstance } from "fastify"
import type { Database } from "./database.ts"

/**
 * What a request changes is committed as a whole before its answer leaves; a failure takes all of
 * it back. Requests that may change something follow one another, so that two at once can't undo
 * each other's work. What takes long belongs after the answer, in a `transaction` of its own.
 */
export const answerInTransactions = (app: FastifyInstance, database: Database) => {
  app.addHook("onRoute", route => {
    const { handler } = route
    route.handler = function (request, reply) {
      const answer = () => {
        const result = handler.call(this, request, reply)
        // Without a result the handler sends its answer later.
        return result === undefined ? reply : result
      }
      return request.method === "GET" ? database.perform(answer) : database.transaction(answer)
    }
  })

  // Comes before the end of a handler that sends its answer itself.
  app.addHook("onSend", (_, reply, __, done) => {
    if (reply.statusCode < 400) database.commit()
    else database.rollBack()
    done()
  })
}
