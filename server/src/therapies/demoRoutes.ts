import { z } from "zod"
import type { Routes } from "../app.ts"
import type { FollowedProgram } from "./followed.ts"

const DAY_MS = 24 * 3_600_000

/** For the demo page: POST days {days} lets so many days pass in the programmes that are followed. */
export const programmeDemoRoutes: Routes = (app, { database }) => {
  const items = database.collection<FollowedProgram>("therapyItems")
  app.post("/days", request => {
    const { days } = z.object({ days: z.number().int().min(1).max(365) }).parse(request.body)
    const earlier = (time?: string) =>
      time && new Date(Date.parse(time) - days * DAY_MS).toISOString()
    const followed = items.all()
    for (const item of followed)
      items.set(item.id, { ...item, startedAt: earlier(item.startedAt ?? item.followedAt) })
    return { programmes: followed.length }
  })
}
