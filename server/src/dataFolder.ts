/*
 * Opens the journal of a data folder for one program at a time. A listening socket, named after
 * the folder, serves as the lock and is held until `close`.
 */
import { createHash } from "node:crypto"
import { rm } from "node:fs/promises"
import { connect, createServer, type Server } from "node:net"
import { tmpdir } from "node:os"
import { join, resolve } from "node:path"
import { Journal } from "./journal.ts"

/**
 * Resolving first gives a relative and an absolute spelling the same lock. The shortened hash
 * keeps the socket's path within the system's length limit.
 */
const socketOf = (folder: string) => {
  const name = `qel-${createHash("sha256").update(resolve(folder)).digest("hex").slice(0, 16)}`
  return process.platform === "win32" ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`)
}

const occupy = (socket: string) =>
  new Promise<Server>((done, fail) => {
    const server = createServer(visitor => visitor.end())
    server.once("error", fail)
    server.listen(socket, () => done(server))
  })

const isAnswered = (socket: string) =>
  new Promise<boolean>(done => {
    const visitor = connect(socket, () => visitor.end(() => done(true)))
    visitor.once("error", () => done(false))
  })

/** Two programs that write one journal would lose records. A socket ends with its program. */
const lock = async (folder: string) => {
  const socket = socketOf(folder)
  return occupy(socket).catch(async () => {
    if (await isAnswered(socket))
      throw new Error(`The local services are running already with the data in ${folder}.`)
    // Nobody answered, so the file was left by a program that has ended. It has to go before the
    // name can be used again.
    await rm(socket, { force: true })
    return occupy(socket)
  })
}

export const openDataFolder = async (folder: string, isReset = false) => {
  const held = await lock(folder)
  // Deleting comes after locking, or a reset could remove the files of a running program.
  if (isReset)
    for (const name of ["journal.jsonl", "media"])
      await rm(join(folder, name), { recursive: true, force: true })
  const journal = await Journal.open(folder)
  const close = async () => {
    // The lock is released last, so that no other program opens the journal while it is being
    // closed.
    await journal.close()
    held.close()
  }
  return { journal, close }
}
