import Sqlite from "libsql"
import { Refusal } from "../refusal.ts"
import { Collection, type Key } from "./collection.ts"
import { COLLECTIONS, OWNERS, type OwnerKind } from "./owners.ts"
import { prepareSchema } from "./schema.ts"
import { Turns } from "./turns.ts"

type Value = Key | null

/** How long deleted text may still be read in the write-ahead log. */
const TIDY_MS = 1_000

/** A closed connection would keep its lock for as long as a statement of it is in memory. */
export const release = (sqlite: Sqlite.Database) => {
  try {
    sqlite.exec("PRAGMA journal_mode = DELETE; PRAGMA locking_mode = NORMAL; PRAGMA user_version")
  } catch {
    // A full disk, for example. The next start tidies up.
  }
  sqlite.close()
}

/**
 * The records on disk; nothing is kept in memory. Requests use it one after the other: each has a
 * turn, in which nobody else reads or writes, and what it changes is kept as a whole or not at all.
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

  /** The type is the caller's promise: the database only ever holds what this program wrote. */
  collection<T>(name: keyof typeof COLLECTIONS) {
    return new Collection<T>(this, name, COLLECTIONS[name])
  }

  /** A number that no record of any kind has ever had, so that ids can't be mixed up. */
  nextId() {
    this.lastId += 1
    this.change("UPDATE lastId SET value = max(value, ?)", this.lastId)
    const turn = this.turns.current()
    if (turn) turn.firstId ??= this.lastId
    return this.lastId
  }

  /** The first record that the current request has created. */
  firstCreated() {
    return this.turns.current()?.firstId
  }

  /** Whether a record still stands, of whatever kind it is. It looks through all. */
  isStanding(id: number) {
    return this.read("SELECT 1 FROM records WHERE key = ? LIMIT 1", id).length > 0
  }

  /** Whom or what a record belongs to. */
  ownerOf(collection: string, key: Key) {
    const [[collectionOfOwner, owner] = []] = this.read(
      "SELECT ownerCollection, owner FROM records WHERE collection = ? AND key = ?",
      collection,
      key,
    )
    return owner ? { collection: String(collectionOfOwner), key: owner as Key } : undefined
  }

  /** Gives all that belongs to one family, child ... to another. */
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

  /** Rows as lists of their columns. */
  read(sql: string, ...values: Value[]) {
    // A turn that was ended for its length reads nothing any more.
    this.turns.current()
    return this.prepare(sql).raw().all(values) as unknown[][]
  }

  change(sql: string, ...values: Value[]) {
    const turn = this.turns.beginChanges()
    try {
      this.prepare(sql).run(values)
    } catch (error) {
      // Some failures, such as a full disk, take back all that the turn has changed.
      if (turn && !this.isInTransaction()) turn.failure = error
      throw error
    }
    this.tidySoon()
  }

  /**
   * Keeps all that `work` changes or, when it throws, none of it. Nobody else reads or writes
   * meanwhile, so `work` waits for nothing but the database: see `outsideTurn` and `afterCommit`.
   */
  transaction<T>(work: () => T | Promise<T>): Promise<T> {
    return this.turns.take(work)
  }

  /** Ends the current turn before its work has ended: an answer is about to leave. */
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
    // Asking a closed connection would end the program.
    return this.sqlite.open && this.sqlite.inTransaction
  }

  /** What was deleted or replaced is gone from the log, too. */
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
    // A statement would still write after the end. Requests can come while the services close.
    if (!this.sqlite.open) throw new Refusal(503, "The database is not open any more.")
    const statement = this.statements.get(sql) ?? this.sqlite.prepare(sql)
    this.statements.set(sql, statement)
    return statement
  }
}
