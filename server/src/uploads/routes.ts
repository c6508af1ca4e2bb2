import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Routes } from "../app.ts"

/** Enough for a short video. Photos are resized before they are sent. */
const LARGEST_FILE = 100 * 1024 * 1024

/** The storage behind signed upload addresses. Reading needs the access token as `Bearer`. */
export const fileRoutes: Routes = (app, { media, people, threads, caller }) => {
  app.removeAllContentTypeParsers()
  app.addContentTypeParser("*", { parseAs: "buffer" }, (_, bytes, done) => done(null, bytes))

  const tokenOf = ({ query }: FastifyRequest) => z.object({ token: z.string() }).parse(query).token

  const beforeBody = async (request: FastifyRequest) => media.assertExpected(tokenOf(request))

  app.put("/upload", { bodyLimit: LARGEST_FILE, onRequest: beforeBody }, async request => {
    const type = request.headers["content-type"]?.split(";")[0]?.trim().toLowerCase()
    const bytes = Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0)
    await media.store(tokenOf(request), type, bytes)
    return {}
  })

  app.get("/:name", async (request, reply) => {
    const { name } = z.object({ name: z.string() }).parse(request.params)
    const id = name.replace(/\.\w+$/, "")
    const account = await caller(request)
    const { familyId } = account
    // A child's photo stays with the child when the parent who took it leaves the family.
    const isChildPhoto = people.childrenOf(familyId).some(child => child.mediaId === id)
    const { type, bytes } = await media.read(
      id,
      ownerId =>
        isChildPhoto ||
        people.members(familyId).some(member => member.id === ownerId) ||
        threads.showsPicture(account, id),
    )
    return reply
      .type(type)
      .header("cache-control", "private, max-age=31536000, immutable")
      .header("x-content-type-options", "nosniff")
      .send(bytes)
  })
}
