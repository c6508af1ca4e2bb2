import { AsyncLocalStorage } from "node:async_hooks"
import { setTimeout as wait } from "node:timers/promises"
import Sqlite from "libsql"
import { Collection, type Key } from "./collection.ts"
import { COLLECTIONS, OWNERS, type OwnerKind } from "./owners.ts"

const SCHEMA = `
  PRAGMA foreign_keys = ON;
  CREATE TABLE IF NOT EXISTS records (
    place INTEGER PRIMARY KEY,
    collection TEXT NOT NULL,
    key NOT NULL,
    ownerCollection TEXT,
    owner,
    time REAL,
    record TEXT NOT NULL CHECK (json_valid(record)),
    UNIQUE (collection, key),
    FOREIGN KEY (ownerCollection, owner) REFERENCES records (collection, key) ON DELETE CASCADE
  );
  CREATE INDEX IF NOT EXISTS recordsOfOwner ON records (ownerCollection, owner, collection, time);
  CREATE TABLE IF NOT EXISTS lastId (value INTEGER NOT NULL);
  INSERT INTO lastId SELECT 0 WHERE NOT EXISTS (SELECT * FROM lastId);
`
type Value = Key | null
type Change = [sql: string, values: Value[]]

/** What one request has changed so far. */
interface Unit {
  changes: Change[]
  isOver: boolean
  end: () => void
}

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
 * The records on disk; nothing is kept in memory. What a request changes, only this request sees
 * until all of it is committed at once. The one connection shows each request its own state: who
 * comes in between puts the other's changes away, and they are made again when that one goes on.
 */
export class Database {
  private readonly statements = new Map<string, Sqlite.Statement>()
  private readonly units = new AsyncLocalStorage<Unit>()
  /** Whose changes the connection holds, uncommitted. */
  private shown: Unit | undefined
  private lastTurn: Promise<unknown> = Promise.resolve()
  private lastId: number

  constructor(
    private readonly sqlite: Sqlite.Database,
    /** Nobody waits longer for a request that hangs. */
    private readonly patienceMs = 5_000,
  ) {
    sqlite.exec(SCHEMA)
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
    return this.lastId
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
    const unit = this.current()
    this.show(unit?.changes.length ? unit : undefined)
    return this.prepare(sql).raw().all(values) as unknown[][]
  }

  change(sql: string, ...values: Value[]) {
    const unit = this.current()
    this.show(unit)
    try {
      this.prepare(sql).run(values)
    } catch (error) {
      // Some failures end the transaction: the changes before this one are made again.
      this.putAway()
      throw error
    }
    unit?.changes.push([sql, values])
  }

  /**
   * Keeps all that `work` changes or, when it throws, none of it. One transaction waits for the
   * other, so that nothing that it has read changes under it.
   */
  async transaction<T>(work: () => T | Promise<T>): Promise<T> {
    if (this.current()) return work()
    const former = this.lastTurn
    let end = () => {}
    this.lastTurn = new Promise<void>(done => {
      end = done
    })
    await Promise.race([former, wait(this.patienceMs, undefined, { ref: false })])
    return this.perform(work, end)
  }

  /** A transaction that doesn't wait: for work that mostly reads. */
  async perform<T>(work: () => T | Promise<T>, end = () => {}): Promise<T> {
    const unit: Unit = { changes: [], isOver: false, end }
    return this.units.run(unit, async () => {
      try {
        const result = await work()
        this.commit()
        return result
      } finally {
        this.rollBack()
      }
    })
  }

  /** Ends the current transaction early. What is changed after it stands by itself. */
  commit() {
    const unit = this.current()
    if (!unit) return
    try {
      if (unit.changes.length > 0) {
        this.show(unit)
        this.sqlite.exec("COMMIT")
        this.shown = undefined
      }
    } finally {
      this.rollBack()
    }
  }

  rollBack() {
    const unit = this.current()
    if (!unit) return
    if (this.shown === unit) this.putAway()
    unit.isOver = true
    unit.end()
  }

  close() {
    this.putAway()
    release(this.sqlite)
  }

  private current() {
    const unit = this.units.getStore()
    return unit?.isOver ? undefined : unit
  }

  private show(unit: Unit | undefined) {
    if (this.shown === unit) return
    this.putAway()
    if (!unit) return
    this.sqlite.exec("BEGIN")
    this.shown = unit
    try {
      for (const [sql, values] of unit.changes) this.prepare(sql).run(values)
    } catch (error) {
      this.putAway()
      throw error
    }
  }

  private putAway() {
    // Asking a closed connection would end the program.
    if (this.sqlite.open && this.sqlite.inTransaction) this.sqlite.exec("ROLLBACK")
    this.shown = undefined
  }

  private prepare(sql: string) {
    const statement = this.statements.get(sql) ?? this.sqlite.prepare(sql)
    this.statements.set(sql, statement)
    return statement
  }
}
