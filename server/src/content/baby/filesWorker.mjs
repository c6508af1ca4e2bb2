import { parentPort } from "node:worker_threads"
import { register } from "tsx/esm/api"

// A thread doesn't inherit the means to read TypeScript.
register()
const { makeBabyFiles } = await import("./modelFiles.ts")
const files = makeBabyFiles()
// Handed over, not copied.
parentPort.postMessage(
  files,
  files.map(({ content }) => content.buffer),
)
