import type { Routes } from "../app.ts"
import { languageOf, openLibrary } from "../content/library.ts"
import { originOf } from "../uploads/media.ts"

/** What they are, by their ids among the experts of the demo content. */
const PROFESSIONS: Record<number, string | undefined> = {
  1: "midwife",
  2: "paediatric_doctor",
  4: "paediatric_nurse",
}

/** The professionals who answer families. Who has no profession here hasn't told about themselves yet. */
export const staffRoutes: Routes = (app, { caller }) => {
  app.get("/staffUsers", async request => {
    const { locale } = await caller(request)
    const library = openLibrary(languageOf(locale))
    return (library.collection("expert") ?? []).map(({ id, name, image, longDescription }) => {
      const profession = PROFESSIONS[id]
      const picture = library.entry(image as Parameters<typeof library.entry>[0])
      return {
        id,
        name,
        profession: profession ?? "admin",
        avatar: profession ? originOf(request) + String(picture.url) : null,
        description: profession ? longDescription : "",
      }
    })
  })
}
