import { join } from "node:path"
import serveFolder from "@fastify/static"
import type { Routes } from "../app.ts"
import { refuse } from "../refusal.ts"
import { languageOf, openLibrary, pictureFolder } from "./library.ts"
import { recordingFolder } from "./music.ts"
import { videoPage } from "./videoPage.ts"

const DEMO = join(import.meta.dirname, "../demo")
/** What `artwork/` draws. The app looks for the baby's models beside the pictures. */
const FOLDERS = {
  pictures: [pictureFolder, join(DEMO, "baby")],
  audio: recordingFolder,
  animations: join(DEMO, "animations"),
}

/** The files of the editorial content, for everybody. */
export const registerContentFiles: Routes = async app => {
  for (const [prefix, root] of Object.entries(FOLDERS))
    await app.register(serveFolder, {
      root,
      prefix: `/${prefix}/`,
      decorateReply: false,
      maxAge: "1h",
      // The baby's models lie there compressed.
      preCompressed: true,
    })

  app.get<{ Params: { id: string; language: string } }>(
    "/videos/:id/:language",
    (request, reply) => {
      const language = languageOf(request.params.language)
      const library = openLibrary(language)
      const video = library
        .collection("partner-video")
        ?.find(({ id }) => String(id) === request.params.id)
      return reply
        .type("text/html; charset=utf-8")
        .send(videoPage(library, video ?? refuse(404, "There is no such video."), language))
    },
  )
}
