/*
 * Checks on real files that the journal keeps what it has reported as saved, through a killed
 * process, a torn last line and rewriting. Each test has its own subfolder of one temporary folder
 * and opens the journal again to see what replay finds. The kill test runs its writer in a second
 * process, whose printed lines tell what was saved.
 */
import assert from "node:assert/strict"
import { spawn } from "node:child_process"
import { appendFile, mkdtemp, readFile, rm } from "node:fs/promises"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { after, before, test } from "node:test"
import { fileURLToPath } from "node:url"
import { Journal } from "./journal.ts"

let folder = ""
before(async () => {
  folder = await mkdtemp(join(tmpdir(), "journal-"))
})
after(() => rm(folder, { recursive: true, force: true }))

/** Writes without end, ten at a time, and prints each number once its change counts as saved. */
const WRITER = `
import { Journal } from ${JSON.stringify(new URL("./journal.ts", import.meta.url).href)}
const journal = await Journal.open(process.argv[1], 500)
const steps = journal.collection("steps")
const pairs = journal.collection("pairs")
const write = async lane => {
  for (let step = (steps.get(lane) ?? 0) + 1; ; step++) {
    steps.set(lane, step)
    pairs.set(lane, step)
    await journal.saved()
    process.stdout.write(lane + " " + step + "\\n")
  }
}
for (let lane = 0; lane < 10; lane++) write(lane)
`

const writeUntilKilled = (path: string, afterLines: number) =>
  new Promise<Map<number, number>>((resolve, reject) => {
    const child = spawn(
      process.execPath,
      ["--import", "tsx", "--input-type=module", "-e", WRITER, path],
      { cwd: fileURLToPath(new URL(".", import.meta.url)), stdio: ["ignore", "pipe", "inherit"] },
    )
    let output = ""
    child.stdout.on("data", chunk => {
      output += chunk
      // Forty finished lines split into 41 parts, so the kill comes once `afterLines` whole lines
      // have arrived.
      if (output.split("\n").length > afterLines) child.kill("SIGKILL")
    })
    child.on("error", reject)
    child.on("close", () => {
      const answered = new Map<number, number>()
      // The part after the last line break is empty or a line cut short by the kill, so it can't
      // be trusted as a number.
      for (const line of output.split("\n").slice(0, -1)) {
        const [lane, step] = line.split(" ").map(Number)
        answered.set(lane ?? -1, step ?? -1)
      }
      resolve(answered)
    })
  })

test("a kill in the middle of writes loses nothing that was saved", async () => {
  const path = join(folder, "killed")
  // The rounds share one folder, so each lane goes on from its step on disk. Every printed line
  // stands for two changes: 3,000 lines make 6,000, far above the writer's limit of 500, so
  // rewrites happen along the way too.
  for (const lines of [40, 3_000, 800]) {
    const answered = await writeUntilKilled(path, lines)
    assert.equal(answered.size, 10)

    const journal = await Journal.open(path)
    const steps = journal.collection<number>("steps")
    // The disk may be ahead, as a step can be saved but not yet printed when the kill comes.
    for (const [lane, step] of answered) assert.ok((steps.get(lane) ?? 0) >= step)
    // Both are set without an `await` between them, so no kill may part them.
    assert.deepEqual(journal.collection<number>("pairs").all(), steps.all())
    await journal.close()
  }
})

test("a half-written last line is dropped, damage before it is reported", async () => {
  const path = join(folder, "torn")
  const first = await Journal.open(path)
  first.collection("names").set(first.collection("names").nextId(), "Léa")
  await first.close()
  await appendFile(join(path, "journal.jsonl"), '[["names",2,"To')

  const second = await Journal.open(path)
  assert.deepEqual(second.collection("names").all(), ["Léa"])
  second.collection("names").set(2, "Tom")
  await second.close()

  // Shows that Tom's line was not glued to the torn one, which replay has to cut off first.
  const third = await Journal.open(path)
  assert.deepEqual(third.collection("names").all(), ["Léa", "Tom"])
  await third.close()

  // The rubbish ends with a line break and has a line after it, so it can't pass for an
  // interrupted write.
  await appendFile(join(path, "journal.jsonl"), 'rubbish\n[["names",3,"Zoé"]]\n')
  await assert.rejects(Journal.open(path), /damaged/)
})

test("a journal full of old changes is rewritten, and ids are never used twice", async () => {
  const path = join(folder, "rewritten")
  const journal = await Journal.open(path, 100)
  const names = journal.collection<string>("names")
  for (let turn = 0; turn < 300; turn++) {
    const id = names.nextId()
    names.set(id, `name ${id}`)
    if (id > 1) names.delete(id)
    await journal.saved()
  }
  await journal.close()
  // Each turn saves one line, so 300 would pile up without rewriting. With one live record, a
  // rewrite leaves two lines.
  const lines = (await readFile(join(path, "journal.jsonl"), "utf8")).split("\n").length
  assert.ok(lines < 110, `${lines} lines`)

  const again = await Journal.open(path)
  assert.deepEqual(again.collection("names").all(), ["name 1"])
  // Record 300 is deleted, but replay also takes the highest id from deletions.
  assert.equal(again.collection("names").nextId(), 301)
  await again.close()
})
