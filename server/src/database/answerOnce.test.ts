/*
 * Tests that a repeated write with the same idempotency key gives the first answer and creates
 * nothing new, and where that ends: at deleted records, settings, other people, other bodies and
 * refusals. The requests go to a running app through signed-in clients, while the database is read
 * directly to see what was stored.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { signIn } from "../testClient.ts"

/**
 * The tests share this app and its records, so counts are compared with each other and not with
 * fixed numbers.
 */
let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  app = await createApp()
})
after(() => app.close())

/**
 * Kept answers are records themselves, so they are left out: only what the requests created should
 * count.
 */
const countRecords = () => {
  const sql = "SELECT count(*) FROM records WHERE collection <> 'answers'"
  return Number(app.services.database.read(sql)[0]?.[0])
}

test("whatever is sent again with its key gives the record that stands", async () => {
  const { main } = await signIn(app.address, "Emma")
  const child = { firstName: "Max", sex: "m", birthDay: "2026-01-01" }
  const { data: list } = await main("POST", "todo-list", { title: "Suitcase" })
  // The belly request below refers to this picture, so it is uploaded first.
  const { data: upload } = await main("POST", "belly/s3-uploader", {
    filename: "a.jpg",
    ContentType: "image/jpeg",
  })
  const headers = { "content-type": "image/jpeg" }
  await fetch(upload.url, { method: "PUT", headers, body: "bytes" })
  const period = { startDate: "2026-01-01", menstruationDurationInDay: 4 }
  const requests: [method: string, path: string, body: object][] = [
    ["POST", "children", child],
    ["POST", "todo-list", { title: "Bedroom", todoTasks: [{ title: "Curtains" }] }],
    ["POST", "todo-task", { title: "Pyjamas", todoListId: list.id }],
    ["POST", "belly", { url: upload.readUrl, month: 3 }],
    ["POST", "user-weights", { date: "2026-01-01", weight: 60 }],
    ["POST", "base-temperature", { date: "2026-01-01", temperature: 36.5 }],
    ["POST", "appointments", { title: "Check-up", start: "2026-01-01T08:00:00.000Z" }],
    ["PUT", "cycle-data/set", { newCycles: [period], oldCycles: [] }],
  ]
  // The index gives each request a key of its own, such as "key 0" for the child.
  for (const [index, [method, path, body]] of requests.entries()) {
    const send = () => main(method, path, body, { "idempotency-key": `key ${index}` })
    // Two go out together, as when a client repeats a request before the first answer has arrived.
    const [first, other] = await Promise.all([send(), send()])
    assert.equal(first.status, 200, path)
    const count = countRecords()
    // The third is sent after both have finished. Equal answers include equal ids, so all three
    // mean one record.
    assert.deepEqual([other, await send()], [first, first], path)
    assert.equal(countRecords(), count, path)
  }
})

test("what was deleted meanwhile is created again, and a setting is set again", async () => {
  const { main } = await signIn(app.address, "Olivia")
  const headers = { "idempotency-key": "key" }
  const note = { date: "2026-01-01", symptom: "WELL" }
  const first = await main("POST", "cycle-symptoms", note, headers)
  await main("DELETE", `cycle-symptoms/${first.data.id}`)
  const second = await main("POST", "cycle-symptoms", note, headers)
  // The same id would mean that the kept answer was given for a record that is gone.
  assert.notEqual(second.data.id, first.data.id)

  const setMode = (mode: string) => main("POST", "cycle-preferences", { mode }, headers)
  // The third request equals the first in key and body. If it only got the kept answer, the mode
  // would stay at PREDICTION.
  for (const mode of ["MANUAL", "PREDICTION", "MANUAL"]) await setMode(mode)
  assert.equal((await main("GET", "cycle-preferences")).data.mode, "MANUAL")
})

test("a key is one person's and one request's, and a refusal isn't kept", async () => {
  const [emma, nina] = await Promise.all(["Emma", "Nina"].map(name => signIn(app.address, name)))
  const headers = { "idempotency-key": "key" }
  const send = async (who: typeof emma, title: string) =>
    (await who!.main("POST", "todo-list", { title }, headers)).data
  const first = await send(emma, "Bedroom")
  // First the person differs with the same key and title, then the title with the same person and
  // key. Both must create a list.
  assert.notEqual((await send(nina, "Bedroom")).id, first.id)
  assert.notEqual((await send(emma, "Kitchen")).id, first.id)

  const weight = { date: "2026-01-02", weight: 61 }
  // Nina has no pregnancy yet, so the weight is refused. The identical request must succeed once
  // there is one, which a kept refusal would prevent.
  assert.equal((await nina!.main("POST", "user-weights", weight, headers)).status, 400)
  await nina!.main("POST", "pregnancies", { expectedEnd: "2027-01-01" })
  assert.equal((await nina!.main("POST", "user-weights", weight, headers)).status, 200)
  const kept = app.services.database.read("SELECT record FROM records WHERE collection = 'answers'")
  // Neither a title nor a field name may be legible in the stored answers.
  assert.doesNotMatch(JSON.stringify(kept), /Bedroom|weight/)
})
