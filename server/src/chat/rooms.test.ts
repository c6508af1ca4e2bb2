/*
 * Starts the whole app and drives it over HTTP and socket.io to check who may enter a chat room,
 * how events page and count as unseen, and when pictures and questionnaires are accepted. The
 * tests share one app and its database, so what one of them writes is still there for the next.
 * People sign in by first name, listen collects what reaches their open app, and calls under /demo
 * play the professionals' side.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { io, type Socket } from "socket.io-client"
import { createApp } from "../app.ts"
import { signIn } from "../testClient.ts"

type Person = Awaited<ReturnType<typeof signIn>>

let app: Awaited<ReturnType<typeof createApp>>
const sockets: Socket[] = []
before(async () => {
  app = await createApp()
})
// Sockets go first, since an open connection can hold up the closing of a server.
after(async () => {
  for (const socket of sockets) socket.disconnect()
  await app.close()
})

const people = (...names: string[]) =>
  Promise.all(names.map(name => signIn(app.address, name))) as Promise<Person[]>

/** The events that reach somebody's open app. */
const listen = async ({ tokens }: Person) => {
  // forceNew gives each person a connection of their own. The token travels as a header of the
  // polling requests, with which socket.io opens a connection by default.
  const socket = io(app.address, {
    path: "/chat/socket.io",
    forceNew: true,
    transportOptions: { polling: { extraHeaders: { authorization: `jwt ${tokens.jwt}` } } },
  })
  sockets.push(socket)
  // biome-ignore lint/suspicious/noExplicitAny: tests state what they expect
  const heard: [string, any][] = []
  // Registered before the connection is awaited, so that no early event is missed.
  socket.onAny((name, payload) => heard.push([name, payload]))
  await new Promise<void>(done => socket.on("connect", () => done()))
  return { socket, heard }
}

/**
 * Checks every 20 ms, up to 100 times, so a condition that never holds fails the test after about
 * two seconds instead of hanging it.
 */
const until = async (holds: () => boolean) => {
  for (let turn = 0; turn < 100 && !holds(); turn++) await new Promise(next => setTimeout(next, 20))
  assert.ok(holds())
}

const roomsOf = async (person: Person) => (await person.main("GET", "discussions")).data
/**
 * Posts to the path for children's rooms. A parent's own room needs discussion_events-midwife and
 * would be answered with 400 here.
 */
const say = (person: Person, discussionId: number, content: string, type = "text") =>
  person.main("POST", "discussion_events", { discussionId, content, type })

test("a child's room is the family's, a parent's room her own", async () => {
  const [camille, thomas, emma] = (await people("Camille", "Thomas", "Emma")) as [
    Person,
    Person,
    Person,
  ]
  const { pregnancy, children } = await roomsOf(camille)
  const [child] = children
  // The order matters below: phone 0 is Camille's, 1 is Thomas's and 2 is Emma's.
  const phones = await Promise.all([camille, thomas, emma].map(listen))

  assert.equal((await say(thomas, child.id, "Bonjour")).status, 200)
  const own = { discussionId: pregnancy.id, content: "Pour moi", type: "text" }
  assert.equal((await camille.main("POST", "discussion_events-midwife", own)).status, 200)
  // Camille hears both messages, her own included, while Thomas hears only the one in the child's
  // room.
  await until(() => phones[0]!.heard.length === 2 && phones[1]!.heard.length === 1)
  const [name, { discussionId, event }] = phones[1]!.heard[0]!
  assert.equal(name, "NEW_MOBILE_DISCUSSION_EVENT")
  assert.deepEqual(
    [discussionId, event.content, event.authorEmail, event.authorId],
    [child.id, "Bonjour", "thomas@demo.example", undefined],
  )
  // An author counts as a reader of his own message at once. Camille hasn't marked the room as
  // seen, so Thomas is first in the list.
  assert.equal(event.seenBy[0].appUserId, thomas.appUser.id)

  // Thomas may read the child's room but not Camille's own, so belonging to the family isn't
  // enough for a parent's room.
  for (const [stranger, room] of [
    [emma, child.id],
    [emma, pregnancy.id],
    [thomas, pregnancy.id],
  ] as const) {
    const path = `discussion_events/${room}`
    // Access is checked before the kind of room, so a stranger who posts on the wrong path gets
    // 403 as well, not 400.
    const calls = [
      stranger.main("GET", path),
      stranger.main("PUT", `${path}/seen`, { olderSeenEvent: new Date().toISOString() }),
      stranger.main("GET", `discussion/${room}/staff-user-info`),
      stranger.main("PUT", `subjects/${room}/satisfactionForm`),
      stranger.main("POST", "discussion_events-midwife", { ...own, discussionId: room }),
      say(stranger, room, "x"),
    ]
    for (const { status } of await Promise.all(calls)) assert.equal(status, 403)
  }
  // Emma's signal goes out before Thomas's. She isn't a reader of the room, so the desk must name
  // Thomas, and her own phone must stay silent.
  phones[2]!.socket.emit("USER_IS_TYPING", { room: `d-FR-${child.id}`, userId: "1" })
  phones[1]!.socket.emit("USER_IS_TYPING", { room: `d-FR-${child.id}`, userId: "1" })
  const desk = () => emma.call("GET", `/demo/chat/rooms/${child.id}`)
  while (!(await desk()).data.typing) await new Promise(next => setTimeout(next, 20))
  assert.equal((await desk()).data.typing, "Thomas")
  assert.deepEqual(phones[2]!.heard, [])
})

test("pages follow one another, and what was read stays read", async () => {
  const [nina] = (await people("Nina")) as [Person]
  const { pregnancy } = await roomsOf(nina)
  // Listing the rooms has opened this one, so its intro is there before anybody has written.
  assert.equal(pregnancy.lastEvent.type, "intro")
  const answer = (content: string) =>
    nina.call("POST", `/demo/chat/rooms/${pregnancy.id}/messages`, { type: "text", content })
  // With the intro this makes 45 events, hence the pages of 20, 20 and 5 below.
  for (let turn = 1; turn <= 44; turn++) await answer(`${turn}`)
  const unseen = async () => (await nina.main("GET", "discussion_events/notSeenCount")).data
  // The intro never counts as unseen, so the number is 44 and not 45.
  assert.deepEqual(await unseen(), [{ discussionId: pregnancy.id, notSeenCount: 44 }])

  const read = async (query = "") =>
    (await nina.main("GET", `discussion_events/${pregnancy.id}?limit=20${query}`)).data
  const pages = [await read()]
  // Each further page starts after the last, and so oldest, event of the page before it.
  for (let turn = 0; turn < 2; turn++)
    pages.push(await read(`&lastEventId=${pages.at(-1).at(-1).id}`))
  assert.deepEqual(
    pages.map(page => page.length),
    [20, 20, 5],
  )
  const texts = pages.flat().map(({ content }) => content)
  // Newest first, the texts run from "44" down to "1"; the slice leaves out the intro at the end.
  assert.deepEqual(
    texts.slice(0, 44),
    Array.from({ length: 44 }, (_, at) => `${44 - at}`),
  )

  const see = (time: string) =>
    nina.main("PUT", `discussion_events/${pregnancy.id}/seen`, { olderSeenEvent: time })
  // Marks the second newest answer as read and then a much older one. The second mark must be
  // ignored, or the answers in between would turn unseen again.
  await see(pages[0][1].createdAt)
  await see(pages[2][0].createdAt)
  // Usually one answer is left. The number is computed because answers written in the same
  // millisecond share a time: if the two newest do, both are read and none is left.
  const left = pages[0].filter(
    ({ createdAt }: { createdAt: string }) => createdAt > pages[0][1].createdAt,
  ).length
  assert.equal((await unseen())[0].notSeenCount, left)
  // A phone whose clock is an hour ahead has read nothing that comes in that hour.
  await see(new Date(Date.now() + 3_600_000).toISOString())
  await answer("new")
  assert.equal((await unseen())[0].notSeenCount, 1)
})

test("a picture is a message once the storage has it; an answered questionnaire is locked", async () => {
  const [emma, olivia] = (await people("Emma", "Olivia")) as [Person, Person]
  const { pregnancy } = await roomsOf(emma)
  const post = (content: string) =>
    emma.main("POST", "discussion_events-midwife", {
      content,
      discussionId: pregnancy.id,
      type: "image",
    })
  const file = { filename: "a.png", ContentType: "image/png", type: "midwife" }
  const { data } = await emma.main("POST", "discussion_events/s3-uploader", file)
  // The upload has been announced but no bytes have arrived, so its address can't be posted yet.
  // The same address is accepted once the PUT below is done.
  assert.equal((await post(data.readUrl)).status, 400)
  assert.equal((await post("https://elsewhere.example/a.png")).status, 400)
  await fetch(data.url, { method: "PUT", headers: { "content-type": "image/png" }, body: "x" })
  assert.equal((await post(data.readUrl)).status, 200)

  // A drawing could hold a script.
  const drawing = await fetch(`${app.address}/demo/chat/rooms/${pregnancy.id}/pictures`, {
    method: "POST",
    headers: { "content-type": "image/svg+xml" },
    body: "<svg/>",
  })
  assert.equal(drawing.status, 415)

  const phone = await listen(emma)
  const desk = `/demo/chat/rooms/${pregnancy.id}/messages`
  const slug = "chat-before-answering-en"
  const { id } = (await emma.call("POST", desk, { type: "form", slug })).data
  const answer = { answers: [], userData: {}, discussionEventId: id }
  // Olivia can't read Emma's room, so her answer to the same event must not lock it; only Emma's
  // own answer further down does.
  await olivia.main("POST", `forms/${slug}`, answer)
  const newest = async () => (await emma.main("GET", `discussion_events/${pregnancy.id}`)).data[0]
  assert.deepEqual((await newest()).form, { slug, title: "Before we answer" })
  assert.equal((await newest()).formAnswers, undefined)
  await emma.main("POST", `forms/${slug}`, answer)
  assert.equal((await newest()).formAnswers.locked, true)
  await until(() => phone.heard.some(([name]) => name === "UPDATE_MOBILE_DISCUSSION_EVENT"))
})
