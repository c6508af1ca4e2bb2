/*
 * Checks over HTTP what closing an account removes and what it leaves. The app runs once for both
 * tests, on a temporary data folder, so the database and the uploaded files can be looked at
 * directly. The first test compares everything stored before an account existed with what is
 * stored after it was closed. The second closes one parent's account and then looks at the family
 * through the other's, so it changes the shared data for any test added after it.
 */
import assert from "node:assert/strict"
import { mkdtemp, readdir, rm } from "node:fs/promises"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { UPLOADS } from "../database/openDatabase.ts"
import { createClient, signIn } from "../testClient.ts"

let data = ""
let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  data = await mkdtemp(join(tmpdir(), "accounts-"))
  app = await createApp({ dataFolder: data })
})
after(async () => {
  // The app is closed first, as it still uses the folder that is removed next.
  await app.close()
  await rm(data, { recursive: true, force: true })
})

/**
 * Both lists have a fixed order, so that two of them can be compared as a whole.
 */
const listEverything = async () => ({
  records: app.services.database.read("SELECT collection, key, record FROM records ORDER BY place"),
  files: (await readdir(join(data, UPLOADS))).sort(),
})

/**
 * An upload takes two steps: the first request announces the file and gets an address, the second
 * puts the bytes there. The returned data holds the id and the address to read it from.
 */
const upload = async ({ main }: ReturnType<typeof createClient>, path: string) => {
  const { data } = await main("POST", path, { filename: "a.jpg", ContentType: "image/jpeg" })
  const headers = { "content-type": "image/jpeg" }
  assert.equal((await fetch(data.url, { method: "PUT", headers, body: "bytes" })).status, 200)
  return data
}

test("nothing is left of somebody on their own, on disk neither", async () => {
  // Taken before the signup, so that the account's own record has to disappear too.
  const before = await listEverything()
  const account = { email: "zoe@new.example", password: "Secret99" }
  const visitor = createClient(app.address)
  await visitor.main("POST", "signup", { ...account, firstName: "Zoé", locale: "en" })
  const { tokens, appUser } = (await visitor.main("POST", "auth/login", account)).data
  const zoe = createClient(app.address, tokens.jwt)
  const { mediaId } = await upload(zoe, "children/s3-uploader")
  const child = { firstName: "Max", sex: "m", birthDay: "2026-01-01", mediaId }
  const { id: childId } = (await zoe.main("POST", "children", child)).data
  const { readUrl } = await upload(zoe, "belly/s3-uploader")
  const date = "2026-02-01T08:00:00.000Z"
  const day = "2026-02-01"
  // Each request stores something of another kind. When a new kind of record is added to the
  // server, a request here makes the final comparison cover it.
  const requests: [path: string, body: object][] = [
    ["child-feeding", { childId, type: "BOTTLE", date, bottleMilliliter: 90 }],
    ["appointments", { title: "Check-up", start: date, targetedChildId: childId }],
    ["pregnancies", { expectedEnd: "2027-01-01" }],
    ["user-weights", { date: day, weight: 60 }],
    ["belly", { url: readUrl, month: 3 }],
    ["cycle-preferences", { purpose: "TRACKING" }],
    ["cycle-symptoms", { date: day, symptom: "WELL" }],
    ["family-pending-invite", { targetEmail: "friend@new.example" }],
    ["auth/reset_email", { email: account.email }],
  ]
  for (const [path, body] of requests)
    assert.equal((await zoe.main("POST", path, body)).status, 200, path)
  const seen = { appUserId: appUser.id, articleId: 1 }
  assert.equal((await zoe.call("POST", "/content/post-tracker/upsert", seen)).status, 200)

  assert.equal((await zoe.main("POST", "auth/deactivate")).status, 200)
  // Compares the records themselves and not just their number, so a changed leftover is noticed as
  // well.
  assert.deepEqual(await listEverything(), before)
})

test("the co-parent keeps what the family shares, its photos included", async () => {
  const camille = await signIn(app.address, "Camille")
  const thomas = await signIn(app.address, "Thomas")
  const window = { start: "2020-01-01", end: "2100-01-01" }
  const readTitles = async () =>
    (await thomas.list("appointments", window)).data.map((one: { title: string }) => one.title)
  // Read before the account is closed, to compare with what the co-parent still sees afterwards.
  const titles = await readTitles()
  const avatar = await upload(camille, "patients/s3-uploader")
  await camille.main("PATCH", "patients/avatar", { mediaId: avatar.mediaId })

  assert.equal((await camille.main("POST", "auth/deactivate")).status, 200)
  // The token was valid until now; with its account gone it must no longer be accepted.
  assert.equal((await camille.main("GET", "patients")).status, 401)
  const { data } = await thomas.main("GET", "patients")
  assert.equal(data.coparent, null)
  // The children must be the same as at the sign-in, including the addresses of their photos,
  // which are fetched below.
  assert.deepEqual(data.kids, thomas.appUser.kids)
  const headers = { authorization: `Bearer ${thomas.tokens.jwt}` }
  for (const { image, id } of data.kids) {
    assert.equal((await fetch(image, { headers })).status, 200)
    assert.ok((await thomas.list(`child-sleep/all/${id}`, window)).data.length > 0)
  }
  // The avatar was the closed account's own and not shared, so its file is gone even for the
  // co-parent.
  assert.equal((await fetch(avatar.readUrl, { headers })).status, 404)
  // Her own appointment is gone, the children's are still there to be changed.
  const left = titles.filter((title: string) => title !== "Rééducation")
  // Makes sure that exactly one title was taken out. Otherwise a renamed appointment would leave
  // the list whole, and the next comparison would expect the wrong thing.
  assert.equal(left.length, titles.length - 1)
  assert.deepEqual(await readTitles(), left)
  const [visit] = (await thomas.list("appointments", window)).data
  assert.equal((await thomas.main("PUT", `appointments/${visit.id}`, visit)).status, 200)
})
