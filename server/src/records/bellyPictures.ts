/*
 * Keeps users' belly pictures as records that hold the id of the uploaded file instead of its
 * address. The address is worked out for each request when a picture is described. Adding a
 * picture takes an upload first: the client then posts the file's url, which is turned back into a
 * media id and checked against the account before the record is stored.
 */
import type { FastifyInstance, FastifyRequest } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"

export interface BellyPicture {
  id: number
  appUserId: number
  mediaId: string
  month: number
  createdAt: string
}

const describe = (
  { media }: Pick<Services, "media">,
  request: FastifyRequest,
  { mediaId, id, month, createdAt }: BellyPicture,
) => ({ id, month, createdAt, url: media.addressOf(request, mediaId) })

/** Oldest first. */
export const listBellyPictures = (
  services: Pick<Services, "database" | "media">,
  request: FastifyRequest,
  { id }: Pick<Account, "id">,
) =>
  services.database
    .collection<BellyPicture>("belly")
    .of(id)
    .map(picture => describe(services, request, picture))

export const addBellyPictureRoutes = (app: FastifyInstance, services: Services) => {
  const { database, media, caller } = services
  const pictures = database.collection<BellyPicture>("belly")

  app.get("/belly", async request => listBellyPictures(services, request, await caller(request)))

  app.post("/belly/s3-uploader", async request => media.announce(request, await caller(request)))

  app.post("/belly", async request => {
    const account = await caller(request)
    const { url, month } = z
      .object({ url: z.string(), month: z.number().int().min(1).max(9) })
      .parse(request.body)
    const mediaId = media.idIn(url, account) ?? refuse(400, "url: this is none of your uploads.")
    media.assertOwn(mediaId, account)
    // Comes after the checks, so a refused url or month adds no record.
    const id = pictures.nextId()
    const createdAt = new Date().toISOString()
    return describe(
      services,
      request,
      pictures.set(id, { id, appUserId: account.id, mediaId, month, createdAt }),
    )
  })

  app.delete("/belly/:id", async request => {
    const account = await caller(request)
    const picture = pictures.get(z.object({ id: z.coerce.number() }).parse(request.params).id)
    // An unknown id counts as already deleted, so a repeated request succeeds.
    if (!picture) return {}
    if (picture.appUserId !== account.id) refuse(403, "This picture belongs to somebody else.")
    // The record goes before the file, so that no listed picture points to a file that is already
    // gone.
    pictures.delete(picture.id)
    media.forget(picture.mediaId)
    return {}
  })
}
