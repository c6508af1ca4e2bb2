import { join } from "node:path"
import serveFolder from "@fastify/static"
import type { Routes } from "../app.ts"
import { PROGRAMME_FOLDER } from "./programmeCards.ts"

/** The films and icons of the programmes; everybody may see them. */
export const programmeFiles: Routes = async app => {
  for (const name of ["films", "icons"])
    await app.register(serveFolder, {
      root: join(PROGRAMME_FOLDER, name),
      prefix: `/${name}/`,
      decorateReply: false,
      maxAge: "1h",
    })
}
