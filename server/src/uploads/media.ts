import { randomUUID } from "node:crypto"
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Sessions } from "../auth/sessions.ts"
import type { Database } from "../database/database.ts"
import { afterCommit, outsideTurn } from "../database/turns.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { Files } from "./files.ts"

/** The accepted types, with their file extensions. None of them can run scripts in a page. */
const ENDINGS: Record<string, string> = {
  "image/jpeg": "jpg",
  "image/png": "png",
  "image/webp": "webp",
  "image/gif": "gif",
  "image/heic": "heic",
  "image/heif": "heif",
  "video/mp4": "mp4",
  "video/quicktime": "mov",
  "video/webm": "webm",
  "application/pdf": "pdf",
}
const UPLOAD_SECONDS = 15 * 60
const NOT_EXPECTED = "This file is no longer expected."
/** Collections whose records refer to a file by `mediaId`. */
const SHOWING = ["accounts", "belly", "children"] as const

interface Medium {
  appUserId: number
  type: string
  isStored: boolean
}

/** The body of every request for a signed upload address. */
export const uploadRequest = z.object({
  filename: z.string().min(1).max(300),
  ContentType: z
    .string()
    .toLowerCase()
    .refine(
      type => Object.hasOwn(ENDINGS, type),
      "Only pictures, videos and PDF files can be stored.",
    ),
})

export const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`

export type Media = ReturnType<typeof createMedia>

export const createMedia = (database: Database, sessions: Sessions, files: Files) => {
  const media = database.collection<Medium>("media")

  const addressAt = (origin: string, id: string) => {
    const medium = media.get(id)
    return medium && `${origin}/files/${id}.${ENDINGS[medium.type]}`
  }
  const addressOf = (request: FastifyRequest, id: string) => addressAt(originOf(request), id)

  const expected = (token: string) => {
    const id = String(sessions.verify("upload", token, 403).mediaId)
    return { id, medium: media.get(id) ?? refuse(404, NOT_EXPECTED) }
  }

  /**
   * Removes files whose record was deleted. Others stay, so that a lost database doesn't remove
   * any.
   */
  const removeForgotten = async () => {
    for (const [name] of database.read("SELECT name FROM forgottenFiles")) {
      await files.remove(String(name))
      await database.transaction(() =>
        database.change("DELETE FROM forgottenFiles WHERE name = ?", String(name)),
      )
    }
  }

  return {
    addressOf,
    /** Like the address for a request, for somebody who gets it by a live event. */
    addressAt,

    /** The id in an address of this service, on any port. */
    idIn(address: string, owner: Account) {
      const id = address.match(/\/files\/([\w-]+)\.\w+$/)?.[1] ?? ""
      return media.get(id)?.appUserId === owner.id ? id : undefined
    },

    /** Checks that an account may use a file for a child or as an avatar. */
    assertOwn(id: string, owner: Account) {
      const medium = media.get(id) ?? refuse(404, "mediaId: there is no such file.")
      if (medium.appUserId !== owner.id) refuse(403, "mediaId: this file belongs to somebody else.")
      if (!medium.isStored) refuse(400, "mediaId: this file has not been uploaded yet.")
      return medium
    },

    announce(request: FastifyRequest, owner: Account) {
      const { ContentType } = uploadRequest.parse(request.body)
      const mediaId = randomUUID()
      media.set(mediaId, { appUserId: owner.id, type: ContentType, isStored: false })
      const token = sessions.sign("upload", { mediaId }, UPLOAD_SECONDS)
      return {
        mediaId,
        url: `${originOf(request)}/files/upload?token=${token}`,
        readUrl: addressOf(request, mediaId),
      }
    },

    assertExpected: (token: string) => void expected(token),

    async store(token: string, type: string | undefined, bytes: Buffer) {
      const { id, medium } = expected(token)
      if (type !== medium.type) refuse(415, `This file was announced as ${medium.type}.`)
      if (bytes.length === 0) refuse(400, "The file is empty.")
      await outsideTurn(() => files.write(id, bytes))
      if (!media.get(id)) {
        // The account may have been closed meanwhile.
        await outsideTurn(() => files.remove(id))
        refuse(404, NOT_EXPECTED)
      }
      media.set(id, { ...medium, isStored: true })
    },

    /** Stores a file that no phone has uploaded. */
    keep(owner: Account, type: string, bytes: Buffer) {
      if (!Object.hasOwn(ENDINGS, type)) refuse(415, `Files of the type ${type} aren't stored.`)
      const id = randomUUID()
      media.set(id, { appUserId: owner.id, type, isStored: true })
      afterCommit(() => files.write(id, bytes))
      return id
    },

    /** Removes a file with its record, unless another record uses it. */
    forget(id: string) {
      if (
        SHOWING.some(
          name => database.collection<{ mediaId?: string }>(name).where("mediaId", id)[0],
        )
      )
        return
      media.delete(id)
      afterCommit(removeForgotten)
    },

    async read(id: string, isVisible: (ownerId: number) => boolean) {
      const medium = media.get(id)
      if (!medium?.isStored) refuse(404, "There is no such file.")
      if (!isVisible(medium.appUserId)) refuse(403, "This file belongs to another family.")
      return { type: medium.type, bytes: await outsideTurn(() => files.read(id)) }
    },

    /** Gives the photos that an account took of another family's children to that family. */
    handOverPhotos(people: People, owner: Account) {
      for (const id of media.keysOf(owner.id))
        for (const { familyId } of people.children.where("mediaId", id)) {
          const appUserId = people.founderOf(familyId)
          const medium = media.get(id)
          if (medium && appUserId && familyId !== owner.ownFamilyId)
            media.set(id, { ...medium, appUserId })
        }
    },

    removeForgotten,
    removeDrafts: files.removeDrafts,
  }
}
