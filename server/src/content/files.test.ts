/*
 * Starts the app and compares the files it serves over HTTP with the MD5 digests in
 * `baby3dMD5.json`, a list fetched from the app itself.
 */
import assert from "node:assert/strict"
import { createHash } from "node:crypto"
import test from "node:test"
import { createApp } from "../app.ts"

test("each file of the 3D baby is served as the list of digests says", async t => {
  const { address, close } = await createApp()
  t.after(close)
  const read = (name: string) => fetch(`${address}/files/content/pictures/${name}`)
  const digests: Record<string, string> = await (await read("baby3dMD5.json")).json()
  const names = Object.keys(digests)
  // An empty or short list fails here, since the loop below would otherwise pass without checking
  // much.
  assert.ok(names.length > 100)
  for (const name of names) {
    const content = Buffer.from(await (await read(name)).arrayBuffer())
    assert.ok(content.length > 70, name)
    assert.equal(createHash("md5").update(content).digest("hex"), digests[name], name)
  }
  // The home's pictures of the weeks lie beside them.
  assert.equal((await read("S20.webp")).headers.get("content-type"), "image/webp")
})
