import type { FastifyInstance } from "fastify"
import type { Routes } from "../app.ts"
import { describeFailure } from "../refusal.ts"
import { doneMarkRoutes } from "../therapies/doneMarkRoutes.ts"
import { familyRoutes } from "./family.ts"
import { favouriteRoutes } from "./favourites.ts"
import { getEntry, listEntries } from "./query.ts"
import { viewRoutes } from "./views.ts"

/** Can be read without an account, such as legal pages. */
const PUBLIC_COLLECTIONS = ["static-content"]

/** Adds the content service's own form of errors to the common one. */
const answerContentFailures = (app: FastifyInstance) =>
  app.setErrorHandler((error: Error, _, reply) => {
    const failure = describeFailure(error)
    reply.code(failure.statusCode).send({ ...failure, errors: [{ message: failure.message }] })
  })

/** The content service: editorial collections, family endpoints, favourites and read marks. */
export const registerContent: Routes = (app, services) => {
  answerContentFailures(app)
  favouriteRoutes(app, services)
  viewRoutes(app, services)
  familyRoutes(app, services)
  doneMarkRoutes(app, services)

  app.get<{ Params: { collection: string } }>("/:collection", async request => {
    const { collection } = request.params
    if (!PUBLIC_COLLECTIONS.includes(collection)) await services.caller(request)
    return listEntries(request, collection)
  })
  app.get<{ Params: { collection: string; id: string } }>("/:collection/:id", async request => {
    const { collection, id } = request.params
    if (!PUBLIC_COLLECTIONS.includes(collection)) await services.caller(request)
    return getEntry(request, collection, id)
  })
}
