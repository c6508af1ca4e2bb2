/*
 * Serves single entries of two collections by id and records which recipes a user has looked at.
 * Each route first waits for the caller.
 */
import { z } from "zod"
import type { Routes } from "../app.ts"
import { getEntry } from "./query.ts"
import { refuseUnknownItem } from "./requestChecks.ts"

const recipeView = z.object({ recipe: z.coerce.number().int() })

/** Serves the screens of the onboarding and of the notification prompt. */
export const registerScenarios: Routes = (app, { database, caller }) => {
  for (const collection of ["onboarding-scenarios", "flows"])
    app.get<{ Params: { id: string } }>(`/${collection}/:id`, async request => {
      await caller(request)
      return getEntry(request, collection, request.params.id)
    })

  app.post("/recipe-trackers", async request => {
    const { id: appUserId } = await caller(request)
    const { recipe } = recipeView.parse(request.body)
    refuseUnknownItem("recipe", recipe)
    // The key joins user and recipe, so a repeated view is stored under the same key with its new
    // time.
    const view = { appUserId, recipe, seenAt: new Date().toISOString() }
    return database.collection<typeof view>("recipeViews").set(`${appUserId}/${recipe}`, view)
  })
}
