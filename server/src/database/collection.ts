import type { Database } from "./database.ts"
import { OWNERS, type OwnerKind, type Ownership } from "./owners.ts"

export type Key = number | string

/** Checks a name that becomes part of a query, as the index isn't used for parameters. */
const nameOf = (text: string) => {
  if (!/^[\w-]+$/.test(text)) throw new Error(`"${text}" is no name.`)
  return text
}

const OF_OWNER = "collection = ? AND ownerCollection = ? AND owner = ?"

/** The records of one kind, in the order of their creation. */
export class Collection<T> {
  private readonly owner: (typeof OWNERS)[OwnerKind] | undefined
  private readonly literal: string

  constructor(
    private readonly database: Database,
    readonly name: string,
    ownership: Ownership,
    /** The field by which an owner's records are sorted and found. */
    private readonly dateField?: string,
  ) {
    this.owner = ownership === "nobody" ? undefined : OWNERS[ownership]
    this.literal = `collection = '${nameOf(name)}'`
  }

  get size() {
    const [[size] = []] = this.database.read(
      "SELECT count(*) FROM records WHERE collection = ?",
      this.name,
    )
    return Number(size)
  }

  get(key: Key): T | undefined {
    return this.select("collection = ? AND key = ?", this.name, key)[0]
  }

  all(): T[] {
    return this.select("collection = ? ORDER BY place", this.name)
  }

  entries(): [Key, T][] {
    return this.database
      .read("SELECT key, record FROM records WHERE collection = ? ORDER BY place", this.name)
      .map(([key, record]) => [key as Key, JSON.parse(String(record))])
  }

  find(matches: (record: T) => boolean): T | undefined {
    return this.all().find(matches)
  }

  /** The records with this value in a field. Fast for INDEXED_FIELDS. */
  where(field: keyof T & string, value: Key): T[] {
    return this.select(
      `${this.literal} AND record ->> '${nameOf(field)}' = ? ORDER BY place`,
      value,
    )
  }

  /** Removes the records with a smaller number in a field, such as expired ones. */
  deleteBelow(field: keyof T & string, value: number) {
    this.database.change(
      `DELETE FROM records WHERE ${this.literal} AND record ->> '${nameOf(field)}' < ?`,
      value,
    )
  }

  /** The records of an owner, sorted by date if they have one. */
  of(owner: number): T[] {
    return this.select(`${OF_OWNER} ORDER BY time, place`, ...this.ofOwner(owner))
  }

  keysOf(owner: number): Key[] {
    const sql = `SELECT key FROM records WHERE ${OF_OWNER} ORDER BY time, place`
    return this.database.read(sql, ...this.ofOwner(owner)).map(([key]) => key as Key)
  }

  /** The records of an owner from `start` to `end`, both included. */
  between(owner: number, start: number, end: number): T[] {
    const where = `${OF_OWNER} AND time BETWEEN ? AND ? ORDER BY time, place`
    return this.select(where, ...this.ofOwner(owner), start, end)
  }

  lastBefore(owner: number, time: number): T | undefined {
    const where = `${OF_OWNER} AND time < ? ORDER BY time DESC, place DESC LIMIT 1`
    return this.select(where, ...this.ofOwner(owner), time)[0]
  }

  /**
   * The newest records of an owner, newest first; with `before`, those older than that record.
   * Records without a date are sorted by their creation.
   */
  newest(owner: number, count: number, before?: Key): T[] {
    const place = this.dateField ? "time, place" : "place"
    const order = this.dateField ? "time DESC, place DESC" : "place DESC"
    const older = `AND (${place}) < (SELECT ${place} FROM records WHERE collection = ? AND key = ?)`
    return this.select(
      `${OF_OWNER} ${before === undefined ? "" : older} ORDER BY ${order} LIMIT ?`,
      ...this.ofOwner(owner),
      ...(before === undefined ? [] : [this.name, before]),
      count,
    )
  }

  nextId() {
    return this.database.nextId()
  }

  set(key: Key, record: T): T {
    this.database.change(
      `INSERT INTO records (collection, key, ownerCollection, owner, time, record)
      VALUES (?, ?, ?, ?, ?, ?)
      ON CONFLICT (collection, key) DO UPDATE SET
        owner = excluded.owner, time = excluded.time, record = excluded.record`,
      this.name,
      key,
      this.owner?.collection ?? null,
      this.owner ? this.numberIn(record, this.owner.field) : null,
      this.dateField ? this.timeOf(record, this.dateField) : null,
      JSON.stringify(record),
    )
    return record
  }

  /** Removes a record and everything that belongs to it. */
  delete(key: Key) {
    this.database.change("DELETE FROM records WHERE collection = ? AND key = ?", this.name, key)
  }

  deleteOf(owner: number) {
    this.database.change(`DELETE FROM records WHERE ${OF_OWNER}`, ...this.ofOwner(owner))
  }

  private select(where: string, ...values: Key[]): T[] {
    return this.database
      .read(`SELECT record FROM records WHERE ${where}`, ...values)
      .map(([record]) => JSON.parse(String(record)))
  }

  private ofOwner(owner: number): Key[] {
    if (!this.owner) throw new Error(`${this.name} belong to nobody.`)
    return [this.name, this.owner.collection, owner]
  }

  private numberIn(record: T, field: string) {
    const value = Reflect.get(Object(record), field)
    if (typeof value === "number") return value
    throw new Error(`${this.name}: a record doesn't say whose it is in ${field}.`)
  }

  private timeOf(record: T, field: string) {
    // A day text counts as midnight in UTC.
    const time = Date.parse(Reflect.get(Object(record), field))
    if (Number.isNaN(time)) throw new Error(`${this.name}: a record has no time in ${field}.`)
    return time
  }
}
