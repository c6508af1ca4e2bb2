/*
 * Lists the experts of the content library in the caller's language: those whom `isStaff` knows
 * with their full description, the others with a bare entry as "admin".
 */
import type { Routes } from "../app.ts"
import { describeStaff, isStaff } from "../chat/staff.ts"
import { languageOf, openLibrary } from "../content/library.ts"
import { originOf } from "../uploads/media.ts"

/** The professionals who answer families, and colleagues who haven't told about themselves yet. */
export const staffRoutes: Routes = (app, { caller }) => {
  app.get("/staffUsers", async request => {
    const language = languageOf((await caller(request)).locale)
    // A language without experts gives an empty list.
    const experts = openLibrary(language).collection("expert") ?? []
    return experts.map(({ id, name }) =>
      isStaff(id)
        ? describeStaff(id, language, originOf(request))
        : { id, name, profession: "admin", avatar: null, description: "" },
    )
  })
}
