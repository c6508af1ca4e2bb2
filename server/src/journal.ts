import {
  type FileHandle,
  mkdir,
  open,
  readFile,
  rename,
  truncate,
  writeFile,
} from "node:fs/promises"
import { join } from "node:path"

export type Key = number | string
type Change = [collection: string, key: Key, record: unknown]

/** The records of one kind. Changes are visible at once and on disk once `Journal.saved()` ends. */
export class Collection<T> {
  private readonly records = new Map<Key, T>()

  constructor(
    readonly name: string,
    private readonly log: (change: Change) => void,
    /** A number that no record of any kind has ever had, so that ids can't be mixed up. */
    readonly nextId: () => number,
  ) {}

  get size() {
    return this.records.size
  }

  get(key: Key): T | undefined {
    return this.records.get(key)
  }

  all(): T[] {
    return [...this.records.values()]
  }

  entries(): [Key, T][] {
    return [...this.records]
  }

  find(matches: (record: T) => boolean): T | undefined {
    for (const record of this.records.values()) if (matches(record)) return record
    return undefined
  }

  /** Records are replaced, never changed in place: the journal only knows what it is given. */
  set(key: Key, record: T): T {
    this.apply(key, record)
    this.log([this.name, key, record])
    return record
  }

  delete(key: Key) {
    if (this.records.delete(key)) this.log([this.name, key, null])
  }

  apply(key: Key, record: T | null) {
    if (record === null) this.records.delete(key)
    else this.records.set(key, record)
  }
}

const FILE_NAME = "journal.jsonl"
/** Below this many changes a file is never rewritten. */
const COMPACT_FROM = 20_000

/**
 * All records in memory, every change appended to one file. A line holds the changes made in one go
 * (without an `await` between them), so that a kill keeps all of them or none.
 */
export class Journal {
  private readonly collections = new Map<string, Collection<unknown>>()
  private pending: Change[] = []
  private current: Promise<void> = Promise.resolve()
  private next: Promise<void> | undefined
  private file: FileHandle | undefined
  private lastId = 0
  private fileSize = 0
  private changesInFile = 0

  private constructor(
    private readonly folder?: string,
    private readonly compactFrom = COMPACT_FROM,
  ) {}

  static inMemory() {
    return new Journal()
  }

  static async open(folder: string, compactFrom?: number) {
    const journal = new Journal(folder, compactFrom)
    await mkdir(folder, { recursive: true })
    await journal.replay()
    await journal.openFile()
    await journal.compactWhenWasteful()
    return journal
  }

  /** The type is the caller's promise: a journal only ever holds what this program wrote. */
  collection<T>(name: string): Collection<T> {
    let collection = this.collections.get(name)
    if (!collection) {
      collection = new Collection<unknown>(
        name,
        change => this.log(change),
        () => ++this.lastId,
      )
      this.collections.set(name, collection)
    }
    return collection as Collection<T>
  }

  /** Ends when every change made so far is on disk. Requests that wait together share one write. */
  saved(): Promise<void> {
    if (this.pending.length === 0) return this.current
    this.next ??= this.startNext(this.current)
    return this.next
  }

  async close() {
    await this.saved()
    await this.file?.close()
    this.file = undefined
  }

  private get path() {
    return join(this.folder ?? "", FILE_NAME)
  }

  private log(change: Change) {
    if (this.folder) this.pending.push(change)
  }

  private async startNext(former: Promise<void>) {
    await former.catch(() => undefined)
    this.current = this.next ?? Promise.resolve()
    this.next = undefined
    await this.write()
  }

  private async write() {
    const changes = this.pending
    this.pending = []
    const line = Buffer.from(`${JSON.stringify(changes)}\n`)
    try {
      if (!this.file) throw new Error("The journal is closed.")
      await this.file.appendFile(line)
      await this.file.datasync()
    } catch (error) {
      // The next write tries them again, after what this one may have left half written is gone.
      this.pending = [...changes, ...this.pending]
      await truncate(this.path, this.fileSize)
      throw error
    }
    this.fileSize += line.length
    this.changesInFile += changes.length
    await this.compactWhenWasteful()
  }

  private async replay() {
    const bytes = await readFile(this.path).catch((error: NodeJS.ErrnoException) => {
      if (error.code === "ENOENT") return Buffer.alloc(0)
      throw error
    })
    let start = 0
    for (let end = bytes.indexOf(10); end >= 0; end = bytes.indexOf(10, start)) {
      const changes = parseLine(bytes.toString("utf8", start, end))
      if (!changes) {
        if (end === bytes.length - 1) break
        throw new Error(
          `${this.path} is damaged at byte ${start}. Start with --reset to begin anew.`,
        )
      }
      for (const [name, key, record] of changes) {
        if (typeof key === "number") this.lastId = Math.max(this.lastId, key)
        this.collection(name).apply(key, record)
      }
      this.changesInFile += changes.length
      start = end + 1
    }
    // What follows was being written when the program was killed, and was never answered.
    if (start < bytes.length) await truncate(this.path, start)
    this.fileSize = start
  }

  private async openFile() {
    this.file = await open(this.path, "a")
    await syncFolder(this.folder ?? "")
  }

  private async compactWhenWasteful() {
    let live = 0
    for (const collection of this.collections.values()) live += collection.size
    if (this.changesInFile < this.compactFrom || this.changesInFile < 3 * live) return

    // The first line keeps the last id, whose record may be gone.
    const changes: Change[] = [["ids", this.lastId, null]]
    for (const [name, collection] of this.collections)
      for (const [key, record] of collection.entries()) changes.push([name, key, record])
    const lines = changes.map(change => `${JSON.stringify([change])}\n`)
    const bytes = Buffer.from(lines.join(""))
    const draft = `${this.path}.new`
    await writeFile(draft, bytes, { flush: true })
    await rename(draft, this.path)
    await this.file?.close()
    await this.openFile()
    this.fileSize = bytes.length
    this.changesInFile = lines.length
  }
}

const parseLine = (line: string): Change[] | undefined => {
  try {
    return JSON.parse(line) as Change[]
  } catch {
    return undefined
  }
}

/** A new or renamed file survives a power cut only when its folder is written too. */
const syncFolder = async (folder: string) => {
  if (process.platform === "win32") return
  const handle = await open(folder, "r")
  await handle.sync().finally(() => handle.close())
}
