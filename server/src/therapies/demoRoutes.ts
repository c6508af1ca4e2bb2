import { z } from "zod"
import type { Routes } from "../app.ts"
import type { Child } from "../people.ts"
import { type FollowedProgram, findChild } from "./followed.ts"
import { findProgramme } from "./programmes.ts"

const DAY_MS = 24 * 3_600_000

/**
 * For the demo page: POST days {days} lets so many days pass in the programmes that are followed.
 * Weeks counted from a birth pass by making the newborn older.
 */
export const programmeDemoRoutes: Routes = (app, services) => {
  const { database, people } = services
  const items = database.collection<FollowedProgram>("therapyItems")
  app.post("/days", request => {
    const { days } = z.object({ days: z.number().int().min(1).max(365) }).parse(request.body)
    const earlier = (time = new Date().toISOString()) =>
      new Date(Date.parse(time) - days * DAY_MS).toISOString()
    const followed = items.all()
    const newborns = new Map<number, Child>()
    for (const item of followed) {
      const programme = findProgramme(item.therapySlug)
      const newborn =
        programme?.trigger === "NEW_BORN" ? findChild(services, item, programme) : undefined
      if (newborn) newborns.set(newborn.id, newborn)
      items.set(item.id, {
        ...item,
        childId: newborn?.id ?? item.childId,
        startedAt: earlier(item.startedAt ?? item.followedAt),
      })
    }
    for (const child of newborns.values())
      people.children.set(child.id, { ...child, birthDay: earlier(child.birthDay).slice(0, 10) })
    return { programmes: followed.length }
  })
}
