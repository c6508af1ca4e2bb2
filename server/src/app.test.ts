/*
 * Tests the services as a whole, over HTTP. The first test runs them as a separate process, since
 * only a process can be killed without a chance to tidy up; the others create the app within the
 * test. They cover what survives a kill, the faults and pushes of the demo page, and whether the
 * queries behind the home screen use an index.
 */
import assert from "node:assert/strict"
import { spawn } from "node:child_process"
import { once } from "node:events"
import { mkdtemp, rm } from "node:fs/promises"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { test } from "node:test"
import { createApp } from "./app.ts"
import { createClient, signIn } from "./testClient.ts"

/**
 * Starts the program on a free port and reads the address from its output. Resolves only once a
 * "grace@" has been printed as well.
 */
const startProgram = async (data: string) => {
  const main = join(import.meta.dirname, "main.ts")
  const child = spawn(process.execPath, ["--import", "tsx", main, "--port", "0", "--data", data], {
    cwd: import.meta.dirname,
    stdio: ["ignore", "pipe", "inherit"],
  })
  let output = ""
  for await (const chunk of child.stdout) {
    // A chunk may end in the middle of a line, so the search runs over everything printed so far.
    output += chunk
    const address = output.match(/http:\/\/127\.0\.0\.1:\d+/)?.[0]
    if (address && output.includes("grace@")) return { child, address }
  }
  throw new Error("The program has ended.")
}

test("whatever was answered is there after a kill and a restart", async () => {
  const data = await mkdtemp(join(tmpdir(), "services-"))
  try {
    const first = await startProgram(data)
    const camille = await signIn(first.address, "Camille")
    const childId = camille.appUser.kids[0].id
    const answered: number[] = []
    const write = async () => {
      // Has no end of its own: the loop stops when a request fails because the program is gone.
      for (let turn = 0; ; turn++) {
        const date = new Date(Date.parse("2030-01-01") + turn * 60_000).toISOString()
        const body = { childId, type: "BOTTLE", date, bottleMilliliter: 100 }
        const { status, data: record } = await camille.main("POST", "child-feeding", body)
        assert.equal(status, 200)
        // Noted only after the answer has arrived, as only answered records are promised to last.
        answered.push(record.id)
        // An exact comparison, so that just one of the four writers sends the kill while the
        // others still have requests under way.
        if (answered.length === 200) first.child.kill("SIGKILL")
      }
    }
    const ends = await Promise.allSettled([write(), write(), write(), write()])
    // A lost connection rejects with "fetch failed". A wrong status would reject with another
    // message and fail here.
    assert.ok(ends.every(end => String(end.status === "rejected" && end.reason).match(/fetch/)))

    const second = await startProgram(data)
    // The session goes on as well: its tokens are still good.
    const { list } = createClient(second.address, camille.tokens.jwt)
    const window = { start: "2030-01-01", end: "2031-01-01" }
    const found = (await list(`child-feeding/all/${childId}`, window)).data
    const ids = new Set(found.map(({ id }: { id: number }) => id))
    // Compares in one direction only: a record may have been saved although the kill cut off its
    // answer. A failure lists the missing ids.
    assert.deepEqual(
      answered.filter(id => !ids.has(id)),
      [],
    )
    second.child.kill()
    // The folder is removed next, so the program has to be gone first.
    await once(second.child, "exit")
  } finally {
    await rm(data, { recursive: true, force: true })
  }
})

test("the demo page's calls slow down, break and inform the app", async () => {
  const app = await createApp()
  const { address } = app
  const { call, main } = await signIn(address, "Camille")
  const fault = (details: object) => call("POST", "/demo/faults", details)

  await fault({ path: "/main/apifo/patients", status: 502, times: 1 })
  assert.equal((await main("GET", "patients")).status, 502)
  assert.equal((await main("GET", "patients")).status, 200)
  // The star stands for one part of the path; `patients` below still answers.
  await fault({ path: "/main/*/coparent", drop: true })
  await assert.rejects(main("GET", "family/coparent"))
  assert.equal((await main("GET", "patients")).status, 200)
  await fault({ path: "/main/apifo/patients", method: "GET", delayMs: 150 })
  const started = performance.now()
  await main("GET", "patients")
  assert.ok(performance.now() - started >= 150)

  await call("PUT", "/demo/remote-config", { therapyEnable: true, shouldCallKexo: null })
  // Only the named switch changes, and one set to null doesn't appear.
  assert.deepEqual((await call("GET", "/demo/remote-config")).data, {
    chatEnable: true,
    therapyEnable: true,
  })

  const push = { to: "camille@demo.example", notification: { title: "Hi", body: "There" } }
  // Refused because no device of Camille's has registered a token yet.
  assert.equal((await call("POST", "/demo/push", push)).status, 409)
  await main("POST", "push_notifications", { token: "abc", platform: "android", timezone: "UTC" })
  // The hash of "abc": 97, then 97 * 31 + 98 = 3105, then 3105 * 31 + 99 = 96354.
  assert.deepEqual((await main("GET", "patients")).data.pushTokenHashes, [96354])
  await call("POST", "/demo/push", push)
  const events = await fetch(`${address}/demo/push-events?token=abc`)
  let text = ""
  // The push was sent before anybody listened, so it has to be kept for the token. The loop breaks
  // at the first event rather than wait for the stream to end.
  for await (const chunk of events.body!) {
    text += Buffer.from(chunk).toString()
    if (text.includes("data:")) break
  }
  assert.match(text, /"title":"Hi"/)
  await app.close()
})

test("the home's requests find what they ask for without looking through all families", async t => {
  const app = await createApp()
  t.after(app.close)
  const { database } = app.services
  const { call, main, list, appUser } = await signIn(app.address, "Camille")
  // Still calls the real method and notes its arguments. Set after the sign-in, whose queries
  // don't count here.
  const read = t.mock.method(database, "read")
  const week = { start: new Date(Date.now() - 7 * 24 * 3600_000).toISOString() }
  const answers = await Promise.all([
    ...[
      "patients",
      "tools/home",
      "family/coparent",
      "family-pending-invite/sent",
      "staffUsers",
      "cycle-preferences",
      "discussion_events/notSeenCount",
    ].map(path => main("GET", path)),
    ...["trackers", "favoritesWithDates", "selected/family"].map(path =>
      call("GET", `/content/${path}`),
    ),
    ...["appointments", `child-feeding/all/${appUser.kids[0].id}`].map(path => list(path, week)),
    main("POST", "push_notifications", { token: "abc" }),
    main("POST", "todo-list", { title: "Suitcase" }),
  ])
  for (const { status } of answers) assert.equal(status, 200)
  const queries = new Set(read.mock.calls.map(({ arguments: [sql] }) => sql))
  read.mock.restore()
  // Without any queries the loop below would pass and prove nothing.
  assert.ok(queries.size > 5)
  for (const sql of queries) {
    // Each placeholder needs a value, but any will do, as the query is explained and not run.
    const values = Array.from(sql.matchAll(/\?/g), () => null)
    const plan = JSON.stringify(database.read(`EXPLAIN QUERY PLAN ${sql}`, ...values))
    // The name of a collection alone finds the records of everybody.
    assert.doesNotMatch(plan, /SCAN|\(collection=\?\)/, sql)
  }
})
