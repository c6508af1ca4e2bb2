/*
 * Runs the whole app and calls it over HTTP to check how uploads are stored, removed and refused,
 * and which host names get an answer. The first test also looks into the upload folder, since
 * responses alone don't show what is left on disk.
 */
import assert from "node:assert/strict"
import { once } from "node:events"
import { mkdtemp, readdir, rm } from "node:fs/promises"
import { request } from "node:http"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { test } from "node:test"
import { createApp } from "../app.ts"
import { UPLOADS } from "../database/openDatabase.ts"
import { signIn } from "../testClient.ts"

test("a file goes when its record goes, and only then", async t => {
  const dataFolder = await mkdtemp(join(tmpdir(), "uploads-"))
  t.after(() => rm(dataFolder, { recursive: true, force: true }))
  const listFiles = async () => (await readdir(join(dataFolder, UPLOADS))).sort()
  const first = await createApp({ dataFolder })
  const { main } = await signIn(first.address, "Camille")
  // The baseline after sign-in: the upload must add exactly one file to it, and the deletion must
  // restore it.
  const demoFiles = await listFiles()
  const { data: upload } = await main("POST", "belly/s3-uploader", {
    filename: "a.jpg",
    ContentType: "image/jpeg",
  })
  const headers = { "content-type": "image/jpeg" }
  await fetch(upload.url, { method: "PUT", headers, body: "bytes" })
  const { data: picture } = await main("POST", "belly", { url: upload.readUrl, month: 3 })
  assert.equal((await listFiles()).length, demoFiles.length + 1)
  assert.equal((await main("DELETE", `belly/${picture.id}`)).status, 200)
  assert.deepEqual(await listFiles(), demoFiles)
  await first.close()

  // Deletes everything but the uploads, so the second start finds files without their earlier
  // records.
  for (const name of await readdir(dataFolder))
    if (name !== UPLOADS) await rm(join(dataFolder, name))
  const second = await createApp({ dataFolder })
  await second.close()
  const left = await listFiles()
  // Looks only for missing files; extra ones don't fail the test.
  assert.deepEqual(
    demoFiles.filter(name => !left.includes(name)),
    [],
  )
})

test("an upload is refused before its body is sent", async t => {
  const { address, close } = await createApp()
  t.after(close)
  // The announced 50 MB is below the route's 100 MB limit, so size isn't the reason for the
  // refusal.
  const headers = { "content-type": "image/jpeg", "content-length": 50_000_000 }
  const upload = request(`${address}/files/upload?token=forged`, { method: "PUT", headers })
  // Sends the headers alone. The body never follows, so an app that waited for it wouldn't answer.
  upload.flushHeaders()
  const [answer] = await once(upload, "response")
  assert.equal(answer.statusCode, 403)
  upload.destroy()
})

test("only the host's own names are answered", async t => {
  const { address, close } = await createApp({ host: "services.example" })
  t.after(close)
  const { port } = new URL(address)
  const cases = { localhost: 200, "127.0.0.1": 200, "services.example": 200, "evil.example": 421 }
  for (const [host, status] of Object.entries(cases)) {
    // Connects to the real address and varies only the Host header, so no name needs to resolve.
    const call = request(`${address}/demo/accounts`, { headers: { host: `${host}:${port}` } }).end()
    const [answer] = await once(call, "response")
    answer.resume()
    assert.equal(answer.statusCode, status, host)
  }
})
