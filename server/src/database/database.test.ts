/*
 * Checks the database layer by its visible results: which records remain, which requests fail and
 * with what message. Tests of turns, ownership and paging work in memory, while those of locks,
 * damage, deleted text and migration need real files and use names of their own in one temporary
 * folder. Several tests depend on timing: short waits inside a transaction give other requests the
 * chance to interfere, and their lengths are chosen against the patience of the turns or the delay
 * of the log's tidying.
 */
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
import { afterCommit, outsideTurn } from "./turns.ts"

let folder = ""
before(async () => {
  folder = await mkdtemp(join(tmpdir(), "database-"))
})
after(() => rm(folder, { recursive: true, force: true }))

/**
 * Names have no owner, so a test can store them without creating an account or family first.
 */
const openNames = (database: Database) => new Collection<string>(database, "names", "nobody")

test("turns follow one another, and a failure takes back its own changes only", async () => {
  const database = Database.inMemory()
  const names = openNames(database)
  const sent: string[] = []
  const add = (name: string, isFailing: boolean) =>
    database.transaction(async () => {
      // Each turn adds three names or none, so the size is 0, 3 and 3 when the turns start. A 1 or
      // 2 would mean that another turn's unfinished changes are visible.
      assert.equal(names.size % 3, 0, "Somebody else is half way")
      // The text is built when the callback runs, not here: Léa's turn starts with 0 names, but
      // the callback reports 3. Tom's callback is dropped with his turn.
      afterCommit(() => sent.push(`${name} of ${names.size}`))
      for (const part of [1, 2, 3]) {
        names.set(`${name} ${part}`, name)
        // Gives the event loop to the waiting requests between two changes, so they would mix if
        // turns didn't hold them back.
        await wait(2)
      }
      if (isFailing) throw new Error("half way")
    })
  const results = await Promise.allSettled([add("Léa", false), add("Tom", true), add("Zoé", false)])
  assert.deepEqual(
    results.map(({ status }) => status),
    ["fulfilled", "rejected", "fulfilled"],
  )
  assert.deepEqual(names.all(), ["Léa", "Léa", "Léa", "Zoé", "Zoé", "Zoé"])
  assert.deepEqual(sent, ["Léa of 3", "Zoé of 6"])
})

test("what takes long lets others go on, and comes before the first change", async () => {
  const database = Database.inMemory()
  const names = openNames(database)
  const slow = database.transaction(async () => {
    await outsideTurn(() => wait(20))
    // The quick request has used the pause, so the size is 1 by now. This is the first change,
    // after which the turn can't be paused again.
    names.set("slow", `after ${names.size}`)
    await outsideTurn(() => wait(1))
  })
  await database.transaction(() => names.set("quick", "first"))
  assert.deepEqual(names.all(), ["first"])
  // The second `outsideTurn` fails because pausing ends the turn, which would undo the change
  // already made. The error leaves the work, so "slow" is rolled back.
  await assert.rejects(slow, /before anything is changed/)
  assert.deepEqual(names.all(), ["first"])
})

test("who waits too long is refused, and who holds the others up loses the turn", async t => {
  const print = t.mock.method(console, "error", () => {})
  const database = new Database(new Sqlite(":memory:"), 20)
  const names = openNames(database)
  // Holds the turn for 60 ms with a patience of 20 ms, and has an uncommitted change when the
  // limit strikes.
  const hang = (key: number) =>
    database.transaction(async () => {
      names.set(key, "Léa")
      await wait(60)
      names.set(key + 1, "Tom")
    })
  // The first takes the turn at once and the others queue. After about 20 ms the first loses it to
  // the second, while the third has waited too long and is refused.
  const sent = [hang(1), hang(3), database.transaction(() => names.set(5, "Zoé"))]
  // A request may fail before the test awaits it, and Node.js would treat that as an unhandled
  // rejection.
  for (const request of sent) request.catch(() => {})
  await assert.rejects(sent[2]!, { statusCode: 503 })
  await database.transaction(() => names.set(6, "Ada"))
  // Losing the turn doesn't stop the code of `hang`. It fails at its next use of the database,
  // when it sets `key + 1` after the 60 ms.
  for (const request of sent) await assert.rejects(request, { statusCode: 503 })
  assert.deepEqual(names.all(), ["Ada"])
  // One message for each of the two turns that were cut off; being refused while waiting logs
  // nothing.
  assert.equal(print.mock.callCount(), 2)
})

test("a full disk and a record that can't become text fail their own request only", async () => {
  const sqlite = new Sqlite(":memory:")
  const database = new Database(sqlite)
  const names = openNames(database)
  // With no turn under way, a change outside a transaction is saved at once, so later rollbacks
  // can't touch it.
  names.set(1, "Léa")
  const [[pages] = []] = database.read("PRAGMA page_count")
  // Leaves room for one more page. Tom fits, but 100,000 characters need over twenty pages of
  // SQLite's usual 4,096 bytes.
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
  // The error is caught inside the work, which therefore ends normally and is committed: Tom
  // stays, and only the statement that failed is undone.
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
  // Makes two chains, family 1 with child 11 and feed 21, and family 2 with child 12 and feed 22.
  for (const familyId of [1, 2]) {
    families.set(familyId, {})
    children.set(familyId + 10, { familyId })
    feeds.set(familyId + 20, { childId: familyId + 10, date: "2026-01-01" })
  }
  database.handOver("family", 2, 1)
  // The field inside the record has to change together with the owner column, or child 12 would
  // still name family 2.
  assert.deepEqual(children.of(1), [{ familyId: 1 }, { familyId: 1 }])
  families.delete(2)
  // Child 12 belongs to family 1 now, so the deletion of family 2 no longer reaches it or its
  // feed.
  assert.equal(feeds.size, 2)
  children.delete(11)
  assert.deepEqual(feeds.entries(), [[22, { childId: 12, date: "2026-01-01" }]])
  families.delete(1)
  // The deletion passes through two levels, from family 1 to child 12 and on to feed 22.
  assert.equal(feeds.size + children.size, 0)
  assert.throws(() => feeds.set(30, { childId: 12, date: "2026-01-01" }), /FOREIGN KEY/)
  // Child 12 is gone here too, so this message shows that the date is checked before the foreign
  // key.
  assert.throws(() => feeds.set(30, { childId: 12, date: "2026-01-01T25:00" }), /no time/)
})

test("a second program is refused, through a link too; ids are never used twice", async () => {
  const path = join(folder, "shared")
  const first = await openDatabase(path)
  const id = first.nextId()
  await symlink(path, join(folder, "link"))
  await assert.rejects(openDatabase(join(folder, "link")), /running already/)
  // A reset has to be refused as well, since it would move the files away from under the running
  // program.
  await assert.rejects(openDatabase(join(folder, "link"), true), /running already/)
  const late = first.transaction(async () => {
    openNames(first).set(1, "Léa")
    await wait(5)
    openNames(first).set(2, "Tom")
  })
  await wait(1)
  // Closes between the two changes of `late`: the first is rolled back, and the second finds the
  // connection closed.
  first.close()
  await assert.rejects(late, /not open/)
  const second = await openDatabase(join(folder, "link"))
  assert.equal(openNames(second).size, 0)
  // The last id is stored in the file, so counting goes on after a restart.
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
  // Overwrites bytes 4,000 to 8,999. SQLite's header, the first 100 bytes, stays intact, so the
  // file still looks like a database.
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

test("what was deleted or replaced can't be read from the file", async () => {
  const path = join(folder, "secret")
  const database = await openDatabase(path)
  const names = openNames(database)
  await database.transaction(() => {
    names.set(1, "fever since Monday")
    names.set(2, "an unwanted test")
  })
  await database.transaction(() => {
    names.delete(1)
    names.set(2, "nothing")
  })
  // Longer than the 1,000 ms after which the log is emptied. The files are read while the database
  // is open, because closing would clear the log as well.
  await wait(1_200)
  for (const name of await readdir(path))
    assert.doesNotMatch(await readFile(join(path, name), "latin1"), /fever|unwanted/, name)
  database.close()
})

test("an older folder is brought up to date, a newer one refused", async () => {
  const path = join(folder, "older")
  await mkdir(path)
  const sqlite = new Sqlite(join(path, "records.db"))
  // As the first version wrote it.
  sqlite.exec(`
    CREATE TABLE records (
      place INTEGER PRIMARY KEY, collection TEXT NOT NULL, key NOT NULL, ownerCollection TEXT, owner,
      time REAL, record TEXT NOT NULL CHECK (json_valid(record)), UNIQUE (collection, key),
      FOREIGN KEY (ownerCollection, owner) REFERENCES records (collection, key) ON DELETE CASCADE
    );
    CREATE TABLE lastId (value INTEGER NOT NULL);
    INSERT INTO lastId VALUES (7);
    INSERT INTO records (collection, key, record) VALUES ('accounts', 5,
      '{"id":5,"email":"zoe@new.example","phone":"","pushTokens":["a","b"]}');
  `)
  sqlite.close()
  // The file has tables but no `user_version`, which SQLite then reads as 0, so all migrations
  // run.
  const database = await openDatabase(path)
  const account = database.collection<Record<string, unknown>>("accounts").get(5)
  assert.equal(account?.provenEmail, "zoe@new.example")
  assert.deepEqual(database.collection("pushTokens").keysOf(5), ["a", "b"])
  assert.equal(database.nextId(), 8)
  database.change("PRAGMA user_version = 99")
  database.close()
  await assert.rejects(openDatabase(path), /newer version.*--reset/)
})

test("pages go back in time, whether records have dates or not", () => {
  const database = Database.inMemory()
  const accounts = database.collection("accounts")
  accounts.set(1, {})
  const notes = new Collection<{ appUserId: number; date: string }>(database, "n", "user", "date")
  const visits = new Collection<{ appUserId: number; date: string }>(database, "v", "user")
  // The index serves as key, and the days are out of order, so sorting by date and sorting by key
  // give different pages.
  for (const [key, day] of [3, 1, 2, 2, 4].entries())
    for (const list of [notes, visits]) list.set(key, { appUserId: 1, date: `2026-01-0${day}` })
  const days = (list: typeof notes, before?: number) =>
    list.newest(1, 2, before).map(({ date }) => Number(date.at(-1)))
  // By date the keys come as 4, 0, 3, 2, 1, the later key first on equal days. Each call passes
  // the last key of the page before, and key 0 must not count as missing.
  assert.deepEqual([days(notes), days(notes, 0), days(notes, 2)], [[4, 3], [2, 2], [1]])
  assert.deepEqual([days(visits), days(visits, 3), days(visits, 0)], [[4, 2], [2, 1], []])
})

test("a room has two parties, and a payment outlives its account", () => {
  const database = Database.inMemory()
  const accounts = database.collection("accounts")
  const families = database.collection<{ appUserId: number }>("families")
  const rooms = new Collection<{ familyId: number; staffId: number }>(database, "rooms", "family")
  const payments = new Collection<{ appUserId: number }>(database, "payments", "nobody")
  for (const id of [1, 2]) {
    accounts.set(id, {})
    families.set(id, { appUserId: id })
    rooms.set(id, { familyId: id, staffId: 7 })
    payments.set(id, { appUserId: id })
  }
  assert.equal(rooms.where("staffId", 7).length, 2)
  accounts.delete(1)
  // Account 1 takes family 1 along, and that its room. The staff id is a plain field, so it
  // neither needs a record 7 nor keeps the room.
  assert.deepEqual(rooms.where("staffId", 7), [{ familyId: 2, staffId: 7 }])
  assert.deepEqual(payments.where("appUserId", 1), [{ appUserId: 1 }])
})
