import { randomUUID } from "node:crypto"
import { mkdir, open, readFile, rename, rm } from "node:fs/promises"
import { join } from "node:path"
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Sessions } from "../auth/sessions.ts"
import type { Journal } from "../journal.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"

/** What may be stored, and how its address ends. Nothing here can run in a page. */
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

interface Medium {
  ownerId: number
  type: string
  isStored: boolean
}

/** The body of every request for a signed upload address. */
export const uploadRequest = z.object({
  filename: z.string().min(1).max(300),
  ContentType: z
    .string()
    .toLowerCase()
    .refine(type => type in ENDINGS, "Only pictures, videos and PDF files can be stored."),
})

export const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`

export type Media = ReturnType<typeof createMedia>

export const createMedia = (journal: Journal, sessions: Sessions, dataFolder?: string) => {
  const media = journal.collection<Medium>("media")
  const folder = dataFolder && join(dataFolder, "media")
  const inMemory = new Map<string, Buffer>()

  const writeFile = async (id: string, bytes: Buffer) => {
    if (!folder) {
      inMemory.set(id, bytes)
      return
    }
    await mkdir(folder, { recursive: true })
    const draft = join(folder, `${id}.part`)
    const file = await open(draft, "w")
    try {
      await file.writeFile(bytes)
      await file.sync()
    } finally {
      await file.close()
    }
    await rename(draft, join(folder, id))
  }

  const addressOf = (request: FastifyRequest, id: string) => {
    const medium = media.get(id)
    return medium && `${originOf(request)}/files/${id}.${ENDINGS[medium.type]}`
  }

  return {
    addressOf,

    /** The id in an address that this service gave out, on whatever port it ran then. */
    idIn(address: string, owner: Account) {
      const id = address.match(/\/files\/([\w-]+)\.\w+$/)?.[1] ?? ""
      return media.get(id)?.ownerId === owner.id ? id : undefined
    },

    /** Whether somebody may use a medium for a child or as an avatar. */
    assertOwn(id: string, owner: Account) {
      const medium = media.get(id) ?? refuse(404, "mediaId: there is no such file.")
      if (medium.ownerId !== owner.id) refuse(403, "mediaId: this file belongs to somebody else.")
      if (!medium.isStored) refuse(400, "mediaId: this file has not been uploaded yet.")
    },

    async announce(request: FastifyRequest, owner: Account) {
      const { ContentType } = uploadRequest.parse(request.body)
      const mediaId = randomUUID()
      media.set(mediaId, { ownerId: owner.id, type: ContentType, isStored: false })
      const token = await sessions.sign("upload", { mediaId }, UPLOAD_SECONDS)
      return {
        mediaId,
        url: `${originOf(request)}/files/upload?token=${token}`,
        readUrl: addressOf(request, mediaId),
      }
    },

    async store(token: string, type: string | undefined, bytes: Buffer) {
      const { mediaId } = await sessions.verify("upload", token, 403)
      const id = String(mediaId)
      const medium = media.get(id) ?? refuse(404, "This file is no longer expected.")
      if (type !== medium.type) refuse(415, `This file was announced as ${medium.type}.`)
      if (bytes.length === 0) refuse(400, "The file is empty.")
      await writeFile(id, bytes)
      media.set(id, { ...medium, isStored: true })
    },

    /** Stores a file that didn't come from a phone. */
    async keep(owner: Account, type: string, bytes: Buffer) {
      const id = randomUUID()
      await writeFile(id, bytes)
      media.set(id, { ownerId: owner.id, type, isStored: true })
      return id
    },

    async read(id: string, isVisible: (ownerId: number) => boolean) {
      const medium = media.get(id)
      if (!medium?.isStored) refuse(404, "There is no such file.")
      if (!isVisible(medium.ownerId)) refuse(403, "This file belongs to another family.")
      const bytes = folder ? await readFile(join(folder, id)) : inMemory.get(id)
      return { type: medium.type, bytes }
    },

    async forget(owner: Account, isStillUsed: (id: string) => boolean) {
      for (const [id, medium] of media.entries()) {
        if (medium.ownerId !== owner.id || isStillUsed(String(id))) continue
        media.delete(id)
        inMemory.delete(String(id))
        if (folder) await rm(join(folder, String(id)), { force: true })
      }
    },
  }
}
