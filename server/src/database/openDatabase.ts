/*
 * Opens the records of a folder for one program at a time. A connection first takes the lock, then
 * the file is checked, and only a sound one goes to `Database`, which prepares the tables. A reset
 * tries the lock before it moves anything, then opens a new file in the same place.
 */
import { existsSync } from "node:fs"
import { mkdir, rename } from "node:fs/promises"
import { join } from "node:path"
import Sqlite from "libsql"
import { Database, release } from "./database.ts"

const FILE = "records.db"
export const UPLOADS = "uploads"
const FORMER = "former"

const codeOf = (error: unknown) => (error instanceof Sqlite.SqliteError ? error.code : "")

const SETTINGS = `
  -- Other programs are kept out until it is closed, on whatever way they come to this folder.
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA journal_mode = WAL;
  -- What is committed outlives a kill at any moment; only a power cut can cost the last seconds.
  PRAGMA synchronous = NORMAL;
`

const connect = (folder: string) => {
  const sqlite = new Sqlite(join(folder, FILE))
  try {
    sqlite.exec(SETTINGS)
    return sqlite
  } catch (error) {
    sqlite.close()
    if (codeOf(error) === "SQLITE_BUSY")
      throw new Error(`The local services are running already with the data in ${folder}.`)
    throw error
  }
}

const isDamage = (error: unknown) => ["SQLITE_CORRUPT", "SQLITE_NOTADB"].includes(codeOf(error))

const openSound = (folder: string) => {
  try {
    const sqlite = connect(folder)
    // Stops at the first problem; a sound file gives the single row "ok".
    const [first] = sqlite.prepare("PRAGMA quick_check(1)").all() as { quick_check: string }[]
    if (first?.quick_check === "ok") return new Database(sqlite)
    release(sqlite)
  } catch (error) {
    // Damage leads to the advice below, whereas a lock or a newer version keeps its own message.
    if (!isDamage(error)) throw error
  }
  throw new Error(
    `${join(folder, FILE)} is damaged. Start with --reset to begin anew: the damaged file and all
uploads are kept in ${join(folder, FORMER)}.`,
  )
}

/** Makes sure that no other program uses the folder. */
const assertFree = (folder: string) => {
  try {
    release(connect(folder))
  } catch (error) {
    // A damaged file may be moved, as that is what a reset is for.
    if (!isDamage(error)) throw error
  }
}

const moveAside = async (folder: string) => {
  assertFree(folder)
  // Windows allows no colons in file names, so 10:15:30 becomes 10.15.30.
  const place = join(folder, FORMER, new Date().toISOString().replaceAll(":", "."))
  await mkdir(place, { recursive: true })
  // The log can hold commits that the main file lacks, so they have to stay together.
  for (const name of [FILE, `${FILE}-wal`, UPLOADS])
    if (existsSync(join(folder, name))) await rename(join(folder, name), join(place, name))
  console.log(`The former data is kept in ${place}.`)
}

/** Opens the database in a folder. A reset moves the old one aside, with the uploaded files. */
export const openDatabase = async (folder: string, isReset = false) => {
  await mkdir(folder, { recursive: true })
  if (isReset && existsSync(join(folder, FILE))) await moveAside(folder)
  return openSound(folder)
}
