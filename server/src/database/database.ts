import Sqlite from "libsql"
import { Refusal } from "../refusal.ts"
import { Collection, type Key } from "./collection.ts"
import { COLLECTIONS, OWNERS, type OwnerKind } from "./owners.ts"
import { prepareSchema } from "./schema.ts"
import { Turns } from "./turns.ts"

type Value = Key | null

/** In ms, how long deleted text can stay readable in the write-ahead log. */
const TIDY_MS = 1_000

/**
 * Frees the file. Without it a closed connection keeps its lock until its statements are
 * garbage-collected.
 */
export const release = (sqlite: Sqlite.Database) => {
  try {
    sqlite.exec("PRAGMA journal_mode = DELETE; PRAGMA locking_mode = NORMAL; PRAGMA user_version")
  } catch {
    // Fails for example on a full disk. The next start cleans up.
  }
  sqlite.close()
}

/**
 * The records on disk. Requests take turns: during a turn nobody else reads or writes, and its
 * changes are saved as a whole or not at all.
 */
export class Database {
  private readonly statements = new Map<string, Sqlite.Statement>()
  private readonly turns: Turns
  private lastId: number
  private tidying: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly sqlite: Sqlite.Database,
    patienceMs = 5_000,
  ) {
    prepareSchema(sqlite)
    this.turns = new Turns(
      {
        begin: () => sqlite.exec("BEGIN"),
        commit: () => sqlite.exec("COMMIT"),
        rollBack: () => this.isInTransaction() && sqlite.exec("ROLLBACK"),
      },
      patienceMs,
    )
    this.lastId = Number(this.read("SELECT value FROM lastId")[0]?.[0])
  }

  static inMemory() {
    return new Database(new Sqlite(":memory:"))
  }

  /** The type isn't checked: only this program writes to the database. */
  collection<T>(name: keyof typeof COLLECTIONS) {
    return new Collection<T>(this, name, COLLECTIONS[name])
  }

  /** Returns a new id. Ids are unique across all kinds of records. */
  nextId() {
    this.lastId += 1
    this.change("UPDATE lastId SET value = max(value, ?)", this.lastId)
    const turn = this.turns.current()
    if (turn) turn.firstId ??= this.lastId
    return this.lastId
  }

  /** The id of the first record that the current request has created. */
  firstCreated() {
    return this.turns.current()?.firstId
  }

  /** Whether a record of any kind has this id. Slow. */
  isStanding(id: number) {
    return this.read("SELECT 1 FROM records WHERE key = ? LIMIT 1", id).length > 0
  }

  /** The owner of a record. */
  ownerOf(collection: string, key: Key) {
    const [[collectionOfOwner, owner] = []] = this.read(
      "SELECT ownerCollection, owner FROM records WHERE collection = ? AND key = ?",
      collection,
      key,
    )
    return owner ? { collection: String(collectionOfOwner), key: owner as Key } : undefined
  }

  /** Gives everything that belongs to one owner to another. */
  handOver(kind: OwnerKind, from: number, to: number) {
    const { collection, field } = OWNERS[kind]
    this.change(
      `UPDATE records SET owner = ?, record = json_set(record, ?, ?)
      WHERE ownerCollection = ? AND owner = ?`,
      to,
      `$.${field}`,
      to,
      collection,
      from,
    )
  }

  /** Runs a query and returns its rows as arrays. */
  read(sql: string, ...values: Value[]) {
    // Throws if the turn was ended because it took too long.
    this.turns.current()
    return this.prepare(sql).raw().all(values) as unknown[][]
  }

  change(sql: string, ...values: Value[]) {
    const turn = this.turns.beginChanges()
    try {
      this.prepare(sql).run(values)
    } catch (error) {
      // Some failures, such as a full disk, undo all changes of the turn.
      if (turn && !this.isInTransaction()) turn.failure = error
      throw error
    }
    this.tidySoon()
  }

  /**
   * Runs `work` in a turn: saves all its changes or, if it throws, none. Others wait meanwhile, so
   * it must not wait for anything but the database: see `outsideTurn` and `afterCommit`.
   */
  transaction<T>(work: () => T | Promise<T>): Promise<T> {
    return this.turns.take(work)
  }

  /** Ends the current turn early, because its answer is about to be sent. */
  endTurn(isKept: boolean) {
    return this.turns.endEarly(isKept)
  }

  close() {
    clearTimeout(this.tidying)
    if (this.isInTransaction()) this.sqlite.exec("ROLLBACK")
    this.statements.clear()
    release(this.sqlite)
  }

  private isInTransaction() {
    // Using a closed connection would crash the program.
    return this.sqlite.open && this.sqlite.inTransaction
  }

  /** Removes deleted and replaced text from the log soon. */
  private tidySoon() {
    this.tidying ??= setTimeout(() => {
      this.tidying = undefined
      if (this.isInTransaction()) return this.tidySoon()
      try {
        this.sqlite.exec("PRAGMA wal_checkpoint(TRUNCATE)")
      } catch (error) {
        console.error(error)
      }
    }, TIDY_MS)
  }

  private prepare(sql: string) {
    // Requests can still arrive while the services close, and a statement would still write.
    if (!this.sqlite.open) throw new Refusal(503, "The database is not open any more.")
    const statement = this.statements.get(sql) ?? this.sqlite.prepare(sql)
    this.statements.set(sql, statement)
    return statement
  }
}
