/*
 * Keeps the bytes of each upload under its id, in a folder or in a map, behind the same
 * operations. On disk, a write fills a draft and renames it when complete, so a half-written file
 * never bears the plain id.
 */
import { mkdir, open, readdir, readFile, rename, rm } from "node:fs/promises"
import { join } from "node:path"

const DRAFT = ".part"

export type Files = ReturnType<typeof createFiles>

/** Stores uploaded files by id, in a folder or, without one, in memory. */
export const createFiles = (folder?: string) => (folder ? filesIn(folder) : filesInMemory())

const filesInMemory = () => {
  const files = new Map<string, Buffer>()
  return {
    write: async (id: string, bytes: Buffer) => void files.set(id, bytes),
    read: async (id: string) => files.get(id),
    remove: async (name: string) => void files.delete(name),
    removeDrafts: async () => {},
  }
}

const filesIn = (folder: string) => ({
  async write(id: string, bytes: Buffer) {
    await mkdir(folder, { recursive: true })
    const draft = join(folder, id + DRAFT)
    const file = await open(draft, "w")
    try {
      await file.writeFile(bytes)
      await file.sync()
    } finally {
      await file.close()
    }
    // Reached only after the bytes are synced; a failed write throws before this and leaves just
    // the draft.
    await rename(draft, join(folder, id))
  },
  read: (id: string): Promise<Buffer | undefined> => readFile(join(folder, id)),
  remove: (id: string) => rm(join(folder, id), { force: true }),

  /** Removes files that were only partly written when the program was killed. */
  async removeDrafts() {
    const names = await readdir(folder).catch((): string[] => [])
    // A draft still being written matches too, so run this while no write is under way.
    for (const name of names) if (name.endsWith(DRAFT)) await rm(join(folder, name))
  },
})
