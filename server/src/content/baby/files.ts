import { once } from "node:events"
import { Worker } from "node:worker_threads"
import type { BabyFile } from "./modelFiles.ts"

const make = async () => {
  const worker = new Worker(new URL("./filesWorker.mjs", import.meta.url))
  // Doesn't keep the program running.
  worker.unref()
  const [files]: BabyFile[][] = await once(worker, "message")
  return new Map(
    files!.map(({ name, content, md5 }) => [name, { content: Buffer.from(content.buffer), md5 }]),
  )
}

let made: ReturnType<typeof make> | undefined

/** By name. They are made once, while the services go on answering. */
export const babyFiles = () => {
  made ??= make().catch(error => {
    made = undefined
    throw error
  })
  return made
}
