import type { Routes } from "../app.ts"
import { addBellyPictureRoutes } from "./bellyPictures.ts"
import { addCycleRoutes } from "./cycles.ts"
import { addDatedRoutes } from "./datedRoutes.ts"
import { KINDS } from "./kinds.ts"
import { addPregnancyWeightRoutes } from "./pregnancyWeights.ts"

/** Everything that parents write down. */
export const recordRoutes: Routes = (app, services) => {
  for (const kind of KINDS) addDatedRoutes(app, services, kind)
  addCycleRoutes(app, services)
  addPregnancyWeightRoutes(app, services)
  addBellyPictureRoutes(app, services)
}
