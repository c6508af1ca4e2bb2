import assert from "node:assert/strict"
import { mkdir, mkdtemp, open, readdir, readFile, rm, symlink, writeFile } from "node:fs/promises"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { after, before, test } from "node:test"
import { setTimeout as wait } from "node:timers/promises"
import Sqlite from "libsql"
import { Collection } from "./collection.ts"
import { Database } from "./database.ts"
import { openDatabase } from "./openDatabase.ts"

let folder = ""
before(async () => {
  folder = await mkdtemp(join(tmpdir(), "database-"))
})
after(() => rm(folder, { recursive: true, force: true }))

const openNames = (database: Database) => new Collection<string>(database, "names", "nobody")

test("of two requests at once the one that fails takes back its own changes only", async () => {
  const database = Database.inMemory()
  const names = openNames(database)
  const add = async (name: string, isFailing: boolean) => {
    for (const part of [1, 2, 3]) {
      names.set(`${name} ${part}`, name)
      await wait(5)
      assert.equal(names.all().filter(known => known === name).length, part)
    }
    if (isFailing) throw new Error("half way")
  }
  const both = [database.perform(() => add("Léa", false)), database.perform(() => add("Tom", true))]
  await wait(5)
  assert.equal(names.size, 0)
  const [lea, tom] = await Promise.allSettled(both)
  assert.equal(lea?.status, "fulfilled")
  assert.match(String(tom?.status === "rejected" && tom.reason), /half way/)
  assert.deepEqual(names.all(), ["Léa", "Léa", "Léa"])
})

test("transactions wait for one another, but not for ever", async t => {
  const database = Database.inMemory()
  const counts = new Collection<number>(database, "counts", "nobody")
  const count = () =>
    database.transaction(async () => {
      const former = counts.get("all") ?? 0
      await wait(1)
      counts.set("all", former + 1)
    })
  await Promise.all([count(), count(), count()])
  assert.equal(counts.get("all"), 3)

  const impatient = new Database(new Sqlite(":memory:"), 20)
  impatient.transaction(() => wait(60_000, undefined, { signal: t.signal }).catch(() => {}))
  await impatient.transaction(() => {})
})

test("a full disk and a record that can't become text fail their own request only", async () => {
  const sqlite = new Sqlite(":memory:")
  const database = new Database(sqlite)
  const names = openNames(database)
  names.set(1, "Léa")
  const [[pages] = []] = database.read("PRAGMA page_count")
  sqlite.exec(`PRAGMA max_page_count = ${Number(pages) + 1}`)
  const fill = () => {
    names.set(2, "Tom")
    names.set(3, "x".repeat(100_000))
  }
  await assert.rejects(database.transaction(fill), /full/)
  const unwritable = () => {
    names.set(2, "Tom")
    new Collection<bigint>(database, "numbers", "nobody").set(1, 1n)
  }
  await assert.rejects(database.transaction(unwritable), /BigInt/)
  assert.deepEqual(names.all(), ["Léa"])

  // A handler that goes on after a failure keeps what it has changed before.
  await database.transaction(() => assert.throws(fill, /full/))
  assert.deepEqual(names.all(), ["Léa", "Tom"])
  sqlite.exec("PRAGMA max_page_count = 1000000")
  await database.transaction(fill)
  assert.equal(names.size, 3)
})

test("who goes takes along all that is theirs", () => {
  const database = Database.inMemory()
  const families = new Collection(database, "families", "nobody")
  const children = database.collection<{ familyId: number }>("children")
  const feeds = new Collection<{ childId: number; date: string }>(
    database,
    "child-feeding",
    "child",
    "date",
  )
  for (const familyId of [1, 2]) {
    families.set(familyId, {})
    children.set(familyId + 10, { familyId })
    feeds.set(familyId + 20, { childId: familyId + 10, date: "2026-01-01" })
  }
  database.handOver("family", 2, 1)
  assert.deepEqual(children.of(1), [{ familyId: 1 }, { familyId: 1 }])
  families.delete(2)
  assert.equal(feeds.size, 2)
  children.delete(11)
  assert.deepEqual(feeds.entries(), [[22, { childId: 12, date: "2026-01-01" }]])
  families.delete(1)
  assert.equal(feeds.size + children.size, 0)
  assert.throws(() => feeds.set(30, { childId: 12, date: "2026-01-01" }), /FOREIGN KEY/)
  assert.throws(() => feeds.set(30, { childId: 12, date: "2026-01-01T25:00" }), /no time/)
})

test("a second program is refused, through a link too; ids are never used twice", async () => {
  const path = join(folder, "shared")
  const first = await openDatabase(path)
  const id = first.nextId()
  await symlink(path, join(folder, "link"))
  await assert.rejects(openDatabase(join(folder, "link")), /running already/)
  await assert.rejects(openDatabase(join(folder, "link"), true), /running already/)
  const late = first.transaction(async () => {
    openNames(first).set(1, "Léa")
    await wait(5)
    openNames(first).set(2, "Tom")
  })
  await wait(1)
  first.close()
  await assert.rejects(late, /not open/)
  const second = await openDatabase(join(folder, "link"))
  assert.equal(openNames(second).size, 0)
  assert.equal(second.nextId(), id + 1)
  second.close()
})

test("a damaged file is reported, and a reset keeps it with the uploads", async t => {
  const path = join(folder, "damaged")
  const first = await openDatabase(path)
  openNames(first).set(1, "Léa")
  first.close()
  await mkdir(join(path, "uploads"))
  await writeFile(join(path, "uploads", "photo"), "bytes")
  const file = await open(join(path, "records.db"), "r+")
  await file.write(Buffer.alloc(5_000, 1), 0, 5_000, 4_000)
  await file.close()
  const damaged = await readFile(join(path, "records.db"))

  await assert.rejects(openDatabase(path), /damaged.*--reset/)
  const print = t.mock.method(console, "log", () => {})
  const second = await openDatabase(path, true)
  assert.equal(openNames(second).size, 0)
  second.close()
  const [former = ""] = await readdir(join(path, "former"))
  assert.match(print.mock.calls[0]?.arguments[0], new RegExp(former))
  assert.deepEqual(await readFile(join(path, "former", former, "records.db")), damaged)
  assert.deepEqual(await readdir(join(path, "former", former, "uploads")), ["photo"])
  assert.deepEqual((await readdir(path)).sort(), ["former", "records.db"])
})
