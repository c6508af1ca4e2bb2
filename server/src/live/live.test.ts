/*
 * Runs a whole app and connects real sockets to it as two members of one family and a stranger.
 * Listeners are set before the action that triggers their event, since `next` misses whatever came
 * earlier. The main test then ends one connection through its session and the others through their
 * tokens.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { io, type Socket } from "socket.io-client"
import { createApp } from "../app.ts"
import { signIn } from "../testClient.ts"

let app: Awaited<ReturnType<typeof createApp>>
const sockets: Socket[] = []
before(async () => {
  // Tokens this short let the test wait for their end, but its steps up to the last wait have to
  // fit into the two seconds.
  app = await createApp({ tokens: { accessSeconds: 2 } })
})
after(async () => {
  for (const socket of sockets) socket.disconnect()
  await app.close()
})

/** Connects like the app: by polling, which can carry the token, then by web socket. */
const connect = (token: string) => {
  const extraHeaders = { authorization: `jwt ${token}` }
  const socket = io(app.address, {
    path: "/chat/socket.io",
    forceNew: true,
    transportOptions: { polling: { extraHeaders } },
  })
  sockets.push(socket)
  return socket
}

/** Resolves with the payload of the next event. */
const next = (socket: Pick<Socket, "once">, event: string) =>
  // biome-ignore lint/suspicious/noExplicitAny: tests state what they expect
  new Promise<any>(resolve => {
    socket.once(event, resolve)
  })

test("events reach the family alone, until the session or its token ends", async () => {
  const { live, people, sessions } = app.services
  const [camille, thomas, emma] = await Promise.all(
    ["Camille", "Thomas", "Emma"].map(name => signIn(app.address, name)),
  )
  const family = [camille!, thomas!].map(({ tokens }) => connect(tokens.jwt))
  const stranger = connect(emma!.tokens.jwt)
  // Waiting for the upgrade as well makes sure that the events below travel by web socket, not by
  // polling.
  const opened = [...family, stranger].flatMap(socket => [
    next(socket, "connect"),
    next(socket.io.engine as never, "upgrade"),
  ])
  await Promise.all(opened)
  const heard: unknown[] = []
  // Catches events of any name from the server, so the empty list at the end covers both calls of
  // `sendToFamily`.
  stranger.onAny(event => heard.push(event))

  const { id, familyId } = camille!.appUser
  const arrivals = family.map(socket => next(socket, "NEWS"))
  live.sendToFamily(familyId, "NEWS", { text: "Bonjour" })
  for (const payload of await Promise.all(arrivals)) assert.deepEqual(payload, { text: "Bonjour" })

  const said = new Promise(resolve => {
    live.onEvent("TYPING", (sender, payload) => resolve([sender.id, payload]))
  })
  family[0]!.emit("TYPING", { room: 1 })
  assert.deepEqual(await said, [id, { room: 1 }])

  const ends = [...family, stranger].map(socket => next(socket, "disconnect"))
  sessions.closeAllOf(people.accounts.get(id)!)
  // Closing a session doesn't touch its socket. The response to any request but a GET makes the
  // server check all sockets, so Thomas's request disconnects Camille while his own stays open.
  await thomas!.main("PUT", "family/leave")
  await ends[0]
  assert.equal(family[1]!.connected, true)
  live.sendToFamily(familyId, "NEWS", {})
  // The other two still have their sessions: the timer set from each token's end closes them.
  await Promise.all(ends)
  assert.deepEqual(heard, [])
})

test("nobody connects without a session", async () => {
  const error = await next(connect("forged"), "connect_error")
  assert.match(error.message, /invalid or has expired/)
})
