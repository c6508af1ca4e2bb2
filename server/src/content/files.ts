import serveFolder from "@fastify/static"
import type { Routes } from "../app.ts"
import { refuse } from "../refusal.ts"
import { babyFiles } from "./baby/files.ts"
import { babyFileNames } from "./baby/modelFiles.ts"
import { breathingCircle } from "./breathing.ts"
import { languageOf, openLibrary, pictureFolder } from "./library.ts"
import { getRecording } from "./music.ts"
import { videoPage } from "./videoPage.ts"

/** Reads ranges such as `bytes=100-` or `bytes=100-199`, which players send when they seek. */
const readRange = (header: string | undefined, size: number) => {
  const [, from, to] = header?.match(/^bytes=(\d+)-(\d*)$/) ?? []
  if (from === undefined) return undefined
  const end = Math.min(to ? Number(to) : size - 1, size - 1)
  return Number(from) <= end ? { start: Number(from), end } : refuse(416, "The file ends before.")
}

/** The files of the editorial content, for everybody. */
export const registerContentFiles: Routes = async app => {
  await app.register(serveFolder, {
    root: pictureFolder,
    prefix: "/pictures/",
    decorateReply: false,
    maxAge: "1h",
  })

  const types: Record<string, string> = { png: "image/png", obj: "model/obj", mtl: "model/mtl" }
  for (const name of babyFileNames)
    app.get(`/pictures/${name}`, async (_, reply) => {
      const file = (await babyFiles()).get(name)
      return reply.type(types[name.slice(-3)] ?? "").send(file?.content)
    })
  // MD5 digests, so that the app only loads files that have changed.
  app.get("/pictures/baby3dMD5.json", async () =>
    Object.fromEntries(Array.from(await babyFiles(), ([name, { md5 }]) => [name, md5])),
  )

  app.get("/animations/breathing.json", () => breathingCircle)

  app.get<{ Params: { name: string } }>("/audio/:name.wav", (request, reply) => {
    const file = getRecording(request.params.name) ?? refuse(404, "There is no such recording.")
    const range = readRange(request.headers.range, file.length)
    reply.type("audio/wav").header("accept-ranges", "bytes")
    if (!range) return reply.send(file)
    return reply
      .code(206)
      .header("content-range", `bytes ${range.start}-${range.end}/${file.length}`)
      .send(file.subarray(range.start, range.end + 1))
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
