/*
 * Puts the folder of a build behind the server. The files are compressed before the static handler
 * is registered, and the returned `sendPage` lets the caller answer further paths with the app's
 * page. The folder is looked for once, at the start, but the page on each request, with a 503 as
 * long as it doesn't exist.
 */
import { existsSync } from "node:fs"
import { readFile } from "node:fs/promises"
import { join } from "node:path"
import serveFolder from "@fastify/static"
import type { FastifyInstance, FastifyReply } from "fastify"
import type { SendAppPage } from "./appPage.ts"
import { compressBuild } from "./compress.ts"

/** Files whose names contain a hash of their content. */
const HASHED = /^\/(_expo|assets)\//
const FOREVER = "public, max-age=31536000, immutable"
const NOT_BUILT =
  "The browser app has not been built yet: `npm start` in the project's folder does."

/** Serves the files of the browser build, and the app's page for all other paths. */
export const serveBrowserBuild = async (
  app: FastifyInstance,
  folder: string,
  sendAppPage: SendAppPage,
) => {
  const sendPage = async (reply: FastifyReply) => {
    const page = join(folder, "index.html")
    if (!existsSync(page)) return reply.code(503).type("text/plain").send(NOT_BUILT)
    return sendAppPage(reply, await readFile(page, "utf8"))
  }

  app.get("/", (_, reply) => sendPage(reply))
  app.get("/index.html", (_, reply) => sendPage(reply))

  if (existsSync(folder)) {
    await compressBuild(folder)
    await app.register(serveFolder, {
      root: folder,
      index: false,
      preCompressed: true,
      cacheControl: false,
      // Cuts the folder off the file's path, so `<folder>/assets/a.js` becomes `/assets/a.js` and
      // is kept for a year, while `/icon.png` is revalidated. `folder` mustn't end with a slash,
      // or the leading one that `HASHED` expects would be lost.
      setHeaders: (response, file) => {
        const path = file.slice(folder.length).replaceAll("\\", "/")
        response.header("cache-control", HASHED.test(path) ? FOREVER : "no-cache")
      },
    })
  }

  return sendPage
}

/**
 * Judges by the path alone, whether or not the file exists.
 */
export const isBuildFile = (path: string) => HASHED.test(path)
