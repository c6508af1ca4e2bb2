/*
 * Registers the routes of records on the app: one generic set for each entry of `KINDS`, then the
 * groups that bring handlers of their own.
 */
import type { Routes } from "../app.ts"
import { addBellyPictureRoutes } from "./bellyPictures.ts"
import { addCycleRoutes } from "./cycles.ts"
import { addHomeToolsRoute } from "./homeTools.ts"
import { KINDS } from "./kinds.ts"
import { addListRoutes } from "./listRoutes.ts"
import { addPregnancyWeightRoutes } from "./pregnancyWeights.ts"
import { addTodoRoutes } from "./todo.ts"

/** The routes of everything that parents write down. */
export const recordRoutes: Routes = (app, services) => {
  // A kind served by a group below must stay out of `KINDS`, as Fastify refuses to register the
  // same method and path twice.
  for (const kind of KINDS) addListRoutes(app, services, kind)
  addCycleRoutes(app, services)
  addPregnancyWeightRoutes(app, services)
  addBellyPictureRoutes(app, services)
  addTodoRoutes(app, services)
  addHomeToolsRoute(app, services)
}
