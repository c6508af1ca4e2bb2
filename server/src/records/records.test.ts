/*
 * Drives one running app over HTTP as signed-in users and checks what the record routes answer:
 * windows, refusals, failed requests, ownership, speed, and the predictions of cycles. The tests
 * share that app and its data, and stay apart mostly by signing up users of their own. Two of them
 * also reach into `app.services`, one to make a write fail and one to fill a list without
 * thousands of requests.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { signIn } from "../testClient.ts"

let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  app = await createApp()
})
after(() => app.close())

const HOUR = 3600_000
const DAY = 24 * HOUR

/** Signs up a new parent with one child, whose lists are empty. */
const newParent = async () => {
  const parent = await signIn(app.address, "Nina")
  // Other tests lean on this birth day: a weight from 2026 is accepted, while one from 2019-12-31
  // is a day too early.
  const fields = { firstName: "Max", sex: "m", birthDay: "2020-01-01" }
  const { data } = await parent.main("POST", "children", fields)
  return { ...parent, childId: data.id as number }
}

test("a window holds its records and the next older one", async () => {
  const { main, list, childId } = await newParent()
  const dates = ["2026-01-01", "2026-01-10", "2026-01-17", "2026-01-20"].map(
    day => `${day}T08:00:00.000Z`,
  )
  // Posted out of order, so that the order of the answers has to come from the dates and not from
  // the time of adding.
  for (const date of [dates[2], dates[0], dates[3], dates[1]])
    await main("POST", "diapers-tracker", { childId, date, content: "urine", comment: "" })

  // The numbers are positions in `dates`. The first window holds the 20th and the 17th, newest
  // first, and the 10th follows as the next older one. The third holds nothing and still answers
  // the 10th, while the fourth has nothing older either. With "ASC" no older record is added. A
  // plain day as the end means its beginning, so the fifth window leaves out the record from eight
  // o'clock on the 10th.
  const cases: [filter: Record<string, string>, expected: number[]][] = [
    [{ start: "2026-01-15", end: "2026-01-21" }, [3, 2, 1]],
    [{ start: dates[1]!, end: dates[2]! }, [2, 1, 0]],
    [{ start: "2026-01-12", end: "2026-01-14" }, [1]],
    [{ start: "2025-12-01", end: "2025-12-31" }, []],
    [{ start: "2026-01-01", end: "2026-01-10", order: "ASC" }, [0]],
    [{ start: dates[1]!, end: dates[3]!, order: "ASC" }, [1, 2, 3]],
  ]
  for (const [filter, expected] of cases) {
    const { data } = await list(`diapers-tracker/all/${childId}`, filter)
    assert.deepEqual(
      data.map((record: { date: string }) => dates.indexOf(record.date)),
      expected,
      JSON.stringify(filter),
    )
  }
})

test("wrong input is answered with 400 and a sentence", async () => {
  const { main, list, call, childId } = await newParent()
  // In turn: a date that can't be read, an order outside the two known ones, an object in place of
  // a date, and a field that filters don't have.
  const filters = [
    { start: "yesterday" },
    { start: "2026-01-01", order: "RANDOM()" },
    { start: { $gt: "" } },
    { start: "2026-01-01", where: "1=1" },
  ]
  for (const filter of filters)
    assert.equal((await list(`child-feeding/all/${childId}`, filter)).status, 400)
  // The filter is cut off after its first brace, so it isn't valid JSON. This too has to be a 400
  // and not a 500.
  const path = `/main/apifo/child-feeding/all/${childId}?filter={`
  assert.equal((await call("GET", path)).status, 400)

  // Each body has one fault, and the pattern checks that the message names it. Dates have to exist
  // and not just look right: an offset of 99 hours, an hour of 25 and the 30th of February are all
  // refused. "constructor" is a name that plain objects inherit, so a bare lookup in a table of
  // types would find something.
  const bodies: [string, object, RegExp][] = [
    ["child-feeding", { childId, type: "BOTTLE", date: "noon", bottleMilliliter: 90 }, /^date: /],
    [
      "diapers-tracker",
      { childId, date: "2026-01-01T08:00:00+99:99", content: "urine" },
      /^date: /,
    ],
    ["diapers-tracker", { childId, date: "2026-01-01T25:00:00Z", content: "urine" }, /^date: /],
    ["child-care-entries", { childId, date: "2026-02-30", symptom: "bath" }, /^date: /],
    ["children/s3-uploader", { filename: "a", ContentType: "constructor" }, /^ContentType: /],
    ["child-weights", { childId, date: "2026-01-01", weight: 251 }, /must not be greater than 250/],
    ["child-weights", { childId, date: "2019-12-31", weight: 3 }, /^invalid date$/],
  ]
  for (const [kind, body, message] of bodies) {
    const answer = await main("POST", kind, body)
    assert.equal(answer.status, 400)
    assert.match(answer.data.message, message)
  }
  // The day alone decides: the second temperature differs, but its date is taken.
  const measure = { date: "2026-01-01", temperature: 36.5 }
  await main("POST", "base-temperature", measure)
  const another = await main("POST", "base-temperature", { ...measure, temperature: 36.7 })
  assert.equal(another.data.message, "This date already exists")
})

test("a request that fails half way changes nothing, and nobody else's work", async t => {
  const { main, list, childId } = await newParent()
  const { data: before } = await main("GET", "patients")
  // Has to exist before `set` is replaced below, as the births refer to an existing pregnancy.
  await main("POST", "pregnancies", { expectedEnd: "2027-01-01" })
  t.mock.method(console, "error", () => {})
  // Makes a birth fail when it comes to store the pregnancy. The mocks belong to this test's
  // context, so they are undone when it ends.
  t.mock.method(app.services.people.pregnancies, "set", () => {
    throw new Error("half way")
  })
  const birth = { firstName: "Ivy", sex: "f", birthDay: "2026-01-01", fromExistingPregnancy: true }
  const date = "2026-01-01T08:00:00.000Z"
  // The three are sent together, with the diaper between two births that fail. Undoing the births
  // must not take the diaper along.
  const answers = await Promise.all([
    main("POST", "children", birth),
    main("POST", "diapers-tracker", { childId, date, content: "urine" }),
    main("POST", "children", birth),
  ])
  assert.deepEqual(
    answers.map(({ status }) => status),
    [500, 200, 500],
  )
  // The same children as before, so neither birth has left an Ivy behind.
  assert.deepEqual((await main("GET", "patients")).data.kids, before.kids)
  assert.equal((await list(`diapers-tracker/all/${childId}`, { start: date })).data.length, 1)
})

test("a belly picture is one that its own user has uploaded", async () => {
  const [one, other] = await Promise.all([newParent(), signIn(app.address, "Olivia")])
  // Asks for an address to upload to, sends a body of one byte there and returns the address under
  // which the picture can be read.
  const announce = async ({ main }: Pick<typeof one, "main">) => {
    const file = { filename: "a.jpg", ContentType: "image/jpeg" }
    const { data } = await main("POST", "belly/s3-uploader", file)
    await fetch(data.url, { method: "PUT", headers: { "content-type": "image/jpeg" }, body: "1" })
    return data.readUrl as string
  }
  const [own, foreign] = [await announce(one), await announce(other)]
  // Somebody else's upload, an address that was never handed out and no address at all are refused
  // alike.
  for (const url of [foreign, "https://elsewhere.example/a.jpg", ""])
    assert.equal((await one.main("POST", "belly", { url, month: 3 })).status, 400)
  const { status, data } = await one.main("POST", "belly", { url: own, month: 3 })
  assert.deepEqual([status, data.url, data.month], [200, own, 3])
})

test("nobody reads or changes another family's records", async () => {
  const camille = await signIn(app.address, "Camille")
  const { main, list, appUser, childId } = await newParent()
  // Relies on Camille's account having a child with at least one feed, as `theirs` is taken from
  // that child's list.
  const foreignChild = camille.appUser.kids[0].id
  const window = { start: "2020-01-01", end: "2100-01-01" }
  const theirs = (await camille.list(`child-feeding/all/${foreignChild}`, window)).data[0]
  const bottle = { type: "BOTTLE", date: "2026-01-01T08:00:00Z", bottleMilliliter: 90 }

  // The edit and the deletion name no child, so their refusal has to come from the owner of the
  // stored record. The appointment would belong to the sender's own family and is refused for the
  // child it targets.
  const refused = await Promise.all([
    list(`child-feeding/all/${foreignChild}`, window),
    main("POST", "child-feeding", { ...bottle, childId: foreignChild }),
    main("PUT", `child-feeding/${theirs.id}`, bottle),
    main("DELETE", `child-feeding/${theirs.id}`),
    main("PUT", `children/${foreignChild}`, { firstName: "Mine" }),
    main("DELETE", `children/${foreignChild}`),
    main("POST", "appointments", {
      title: "Check-up",
      start: bottle.date,
      targetedChildId: foreignChild,
    }),
  ])
  assert.deepEqual(
    refused.map(({ status }) => status),
    refused.map(() => 403),
  )

  const own = (await main("POST", "child-feeding", { ...bottle, childId })).data
  const moved = { ...own, childId: foreignChild, bottleMilliliter: 120 }
  assert.equal((await main("PUT", `child-feeding/${own.id}`, moved)).status, 403)
  const sibling = { firstName: "Zoé", sex: "f", birthDay: "2022-01-01" }
  const { id: siblingId } = (await main("POST", "children", sibling)).data
  // Naming a sibling is no error, but it doesn't move the record either: the schema drops
  // `childId` and the stored owner is written back, so only the amount goes from 90 to 120.
  const toSibling = { ...own, childId: siblingId, bottleMilliliter: 120 }
  const kept = (await main("PUT", `child-feeding/${own.id}`, toSibling)).data
  assert.deepEqual(kept, { ...own, bottleMilliliter: 120 })
  assert.deepEqual((await list(`child-feeding/all/${siblingId}`, window)).data, [])

  // The owner of a symptom is the sender, whatever the body says, be it 0 or another user's id.
  for (const appUserId of [0, camille.appUser.id]) {
    const symptom = { date: "2026-01-01", symptom: "WELL", appUserId }
    assert.equal((await main("POST", "cycle-symptoms", symptom)).data.appUserId, appUser.id)
  }
})

test("an edit answers the whole record in its new place, without what the app has added", async () => {
  const { main, list, childId } = await newParent()
  const feed = { childId, type: "BREAST", date: "2026-03-02T08:00:00.000Z" }
  const { data } = await main("POST", "child-feeding", { ...feed, leftBreastDurationSecond: 60 })
  const date = "2026-03-01T08:00:00.000Z"
  // Builds what the app sends back: the whole record with a new date, an added `day` that the
  // schema doesn't know, and no id, as that is in the path.
  const { id, ...others } = { ...data, date, day: "2026-03-01" }
  const edited = (await main("PUT", `child-feeding/${id}`, others)).data
  assert.deepEqual(edited, { ...data, date })
  // Ends at the beginning of 2 March, before the old time of eight o'clock. The record is found
  // here only if the edit has also moved it in the order by time.
  const window = { start: "2026-03-01", end: "2026-03-02" }
  assert.deepEqual((await list(`child-feeding/all/${childId}`, window)).data, [edited])
  assert.equal((await main("DELETE", `child-feeding/${id}`)).status, 200)
  // Deleting a record that is already gone succeeds as well, so a client can safely repeat a
  // request whose answer was lost.
  assert.equal((await main("DELETE", `child-feeding/${id}`)).status, 200)
  assert.deepEqual((await list(`child-feeding/all/${childId}`, window)).data, [])
})

test("five years of feeds are as quick as a week of them", async () => {
  const { main, list, childId } = await newParent()
  // Filled directly, as sending thousands of feeds over HTTP would take up most of the test.
  const feeds = app.services.records.list({ base: "child-feeding" })
  const now = Date.now()
  const add = (ago: number) =>
    feeds.add({
      childId,
      type: "BREAST",
      date: new Date(now - ago).toISOString(),
      leftBreastDurationSecond: 300,
    })
  const week = { start: new Date(now - 7 * DAY).toISOString(), end: new Date(now).toISOString() }
  // Times a hundred turns of reading the week, adding a bottle and deleting it again, so the list
  // is as long afterwards as before. The bottle is 30 days old: in the long list it belongs among
  // many older and newer feeds, not at an end.
  const measure = async () => {
    const started = performance.now()
    for (let turn = 0; turn < 100; turn++) {
      await list(`child-feeding/all/${childId}`, week)
      const bottle = { childId, type: "BOTTLE", bottleMilliliter: 90 }
      const date = new Date(now - 30 * DAY).toISOString()
      const { data } = await main("POST", "child-feeding", { ...bottle, date })
      await main("DELETE", `child-feeding/${data.id}`)
    }
    return performance.now() - started
  }
  // One feed every three hours makes 56 a week. The 15,000 reached further down cover 45,000
  // hours, or about five years.
  for (let feed = 0; feed < 56; feed++) add(feed * 3 * HOUR)
  // A first round whose time is thrown away, so that warming up isn't counted against the short
  // list.
  await measure()
  const few = await measure()
  for (let feed = 56; feed < 15_000; feed++) add(feed * 3 * HOUR)
  const many = await measure()
  // Compares the two runs with each other and not with a fixed time, so the speed of the machine
  // matters little. The list grows more than 250 times, so work that goes through all of it should
  // exceed the factor of two.
  assert.ok(many < 2 * few, `${Math.round(many)} ms after ${Math.round(few)} ms`)
})

/** Signs up a user with these periods, each of four days. */
const followCycles = async (starts: string[]) => {
  const nina = await signIn(app.address, "Nina")
  // Names whatever cycles the account already has as old ones, so that only the given periods are
  // left.
  const { data: former } = await nina.main("GET", "cycle-data")
  const oldCycles = former.map(({ id }: { id: number }) => id)
  const newCycles = starts.map(startDate => ({ startDate, menstruationDurationInDay: 4 }))
  const { data } = await nina.main("PUT", "cycle-data/set", { newCycles, oldCycles })
  return { ...nina, newCycles, ...data }
}

test("cycles are replaced as a whole and predictCycles the next one", async () => {
  const { main, appUser, newCycles, created, result } = await followCycles([
    "2026-01-01",
    "2026-01-29",
    "2026-02-28",
  ])
  const [newest, ...older] = result
  assert.equal(created, true)
  // Newest first: 30 days from 29 January to 28 February, and 28 from 1 to 29 January. The newest
  // cycle is left out, as no later period ends it.
  assert.deepEqual(
    older.map((cycle: { durationInDay: number }) => cycle.durationInDay),
    [30, 28],
  )
  // 29 days after 28 February, which is the mean of 28 and 30.
  assert.equal(newest.nextCycleStartPrediction, "2026-03-29")
  assert.equal(newest.appUserId, appUser.id)

  // Sent as strings here and as numbers in `followCycles`; both have to be understood.
  const oldCycles = result.map(({ id }: { id: number }) => String(id))
  const moved = [...newCycles.slice(0, 2), { ...newCycles[2], startDate: "2026-02-26" }]
  // The second request stands for one whose first answer was lost: the old cycles are gone by then.
  for (const _ of ["first", "again"]) {
    const { data } = await main("PUT", "cycle-data/set", { newCycles: moved, oldCycles })
    assert.equal(data.created, false)
    assert.deepEqual(
      data.result.map((cycle: { startDate: string }) => cycle.startDate),
      ["2026-02-26", "2026-01-29", "2026-01-01"],
    )
    // Both cycles now last 28 days, and 28 days after 26 February is 26 March.
    assert.equal(data.result[0].nextCycleStartPrediction, "2026-03-26")
  }
  const second = await main("GET", "cycle-data")
  // This list is oldest first, unlike the answer to the PUT, so the last entry is the newest.
  // Without it the prediction starts from 29 January again, and 28 days later is 26 February.
  await main("DELETE", `cycle-data/${second.data.at(-1).id}`)
  const { data: left } = await main("GET", "cycle-data")
  assert.equal(left.at(-1).nextCycleStartPrediction, "2026-02-26")
})

test("a period that stays as it was keeps its record", async () => {
  const starts = ["2026-01-01", "2026-01-29", "2026-02-28"]
  const { main, newCycles, result } = await followCycles(starts)
  const getIds = (cycles: { id: number }[]) => cycles.map(({ id }) => id)
  const [newest, ...older] = getIds(result)
  const moved = [...newCycles.slice(0, 2), { ...newCycles[2], startDate: "2026-03-01" }]
  const { data } = await main("PUT", "cycle-data/set", {
    newCycles: moved,
    oldCycles: [newest, ...older],
  })
  // The two periods that weren't moved are sent as old and as new ones, and still have their
  // former ids.
  assert.deepEqual(getIds(data.result).slice(1), older)
  // Another phone adds one, and knows nothing of the move.
  const added = { startDate: "2025-12-04", menstruationDurationInDay: 4 }
  const { data: after } = await main("PUT", "cycle-data/set", { newCycles: [added], oldCycles: [] })
  // The added period is the oldest and comes last, so the first three have to be the known ones,
  // with the move kept. An empty `oldCycles` removes nothing.
  assert.deepEqual(getIds(after.result).slice(0, 3), getIds(data.result))
})

test("a positive ovulation test moves the next period, a pause of months doesn't", async () => {
  // The cycles last 28 and 368 days. Only the first counts for the prediction: 28 days after 1
  // February is 1 March.
  const { main, list } = await followCycles(["2025-01-01", "2025-01-29", "2026-02-01"])
  const getNext = async () => {
    // Both ends are the same day, so that cycle comes first and an older one may follow it.
    const { data } = await list("cycle-data", { start: "2026-02-01", end: "2026-02-01" })
    return data[0].nextCycleStartPrediction
  }
  assert.equal(await getNext(), "2026-03-01")
  const test = { date: "2026-02-18", symptom: "OVULATION_TEST_POSITIVE" }
  const { data } = await main("POST", "cycle-symptoms", test)
  // The test of 18 February now decides: the period is expected 16 days after it. Deleting the
  // test brings the former date back, so the prediction isn't fixed once and for all.
  assert.equal(await getNext(), "2026-03-06")
  await main("DELETE", `cycle-symptoms/${data.id}`)
  assert.equal(await getNext(), "2026-03-01")
})

test("eight weeks of pregnancy aren't a long cycle", async () => {
  const { main } = await signIn(app.address, "Nina")
  const { data } = await main("POST", "pregnancies", { expectedEnd: "2026-11-05", multiple: false })
  const end = { interrupted: true, keepInCycleData: false, endDate: "2026-03-26" }
  await main("PUT", `pregnancies/${data.id}`, { ...end, born: false, multiple: false })
  // The last gap is 56 days and ends on the day the pregnancy did. Left out, it gives 28 days
  // after 26 March, which is 23 April. Counted in, the mean would be 42 days and the date 7 May.
  const { result } = await followCycles(["2026-01-01", "2026-01-29", "2026-03-26"])
  assert.equal(result[0].nextCycleStartPrediction, "2026-04-23")
})

test("preferences are replaced by POST, changed by PUT, and count the cycles of the attempt", async () => {
  const { main } = await followCycles(["2026-01-01", "2026-01-29", "2026-02-28"])
  assert.deepEqual((await main("GET", "cycle-preferences")).data, {})
  const since = { purpose: "CONCEPTION", conceptionTrialsStartDate: "2026-02-10T09:00:00.000Z" }
  const first = await main("POST", "cycle-preferences", { ...since, mode: "MANUAL" })
  // Two cycles reach into the attempt that starts on 10 February: the one running since 29 January
  // and the one from 28 February.
  assert.deepEqual(first.data, { ...since, mode: "MANUAL", cycleNumber: 2 })
  const changed = await main("PUT", "cycle-preferences", { mode: "PREDICTION" })
  assert.deepEqual(changed.data, { ...since, mode: "PREDICTION", cycleNumber: 2 })
  const tracking = { purpose: "TRACKING", conceptionTrialsStartDate: null }
  const again = await main("POST", "cycle-preferences", tracking)
  // POST drops the `mode` set before, where PUT kept the other fields. Without a start date all
  // three cycles count.
  assert.deepEqual(again.data, { ...tracking, cycleNumber: 3 })
})

test("the settings' lengths count until six cycles tell enough", async () => {
  const days = ["2025-01-01", "2025-01-29", "2025-02-26", "2025-03-26", "2025-04-23", "2025-05-21"]
  // The number of periods, then the expected lengths of the next cycle and of its period. Up to
  // five, the setting joins in as one more value: one period gives 40 and (4 + 8) / 2 = 6; three
  // give (28 + 28 + 40) / 3 = 32 and (3 * 4 + 8) / 4 = 5. With six the recorded 28 and 4 stand
  // alone.
  for (const [count, next, period] of [
    [1, 40, 6],
    [3, 32, 5],
    [6, 28, 4],
  ]) {
    const { main, list } = await followCycles(days.slice(0, count))
    const set = { initialCycleDuration: 40, defaultMenstruationDuration: 8 }
    await main("POST", "cycle-preferences", set)
    const { data } = await list("cycle-data", { start: days[0], end: days[5] })
    const { nextDurationPredictionInDay, nextMenstruationDurationPredictionInDay } = data[0]
    assert.deepEqual(
      [nextDurationPredictionInDay, nextMenstruationDurationPredictionInDay],
      [next, period],
    )
  }
})
