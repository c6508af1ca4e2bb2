/*
 * Tries the threads through a running app, as signed-in people who call its routes; only the group
 * test also reaches into `app.services`, to join people to a programme. Both tests share the one
 * app and what it has stored. The assistant answers after the response to a post, so its messages
 * are polled for with `waitFor`, while a person's own can be read at once.
 */
import assert from "node:assert/strict"
import { randomUUID } from "node:crypto"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { signIn } from "../testClient.ts"

type Person = Awaited<ReturnType<typeof signIn>>

/**
 * Set in `before`, so it can be used inside the tests but not while the file is being loaded.
 */
let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  app = await createApp()
})
// Closing also runs the routes' `preClose` hook, which stops the assistant.
after(() => app.close())

/**
 * Makes a fresh id unless one is given; giving one is how a test sends the same message twice. It
 * answers the whole response, for its status, whereas `read` gives only the data.
 */
const write = (person: Person, threadId: string, text: string, id: string = randomUUID()) =>
  person.main("POST", `chat-message/${threadId}`, {
    id,
    contents: [{ type: "text", data: { text } }],
  })
const read = async (person: Person, threadId: string, query = "") =>
  (await person.main("GET", `chat-message/${threadId}${query}`)).data

const openAssistant = async (person: Person, body: object = { type: "AI_PARENT_CHAT" }) =>
  (await person.main("POST", "ai-chat-threads", body)).data

/** The messages once there are so many. */
const waitFor = async (person: Person, threadId: string, count: number) => {
  // 200 turns with 50 ms between them: about ten seconds of waiting, plus the requests, before the
  // test fails. The count includes the intro, since that stands on a page that isn't full.
  for (let turn = 0; turn < 200; turn++) {
    const messages = await read(person, threadId)
    if (messages.length >= count) return messages
    await new Promise(next => setTimeout(next, 50))
  }
  return assert.fail("The message hasn't come.")
}

test("the assistant answers each message once, and only its own person", async () => {
  const camille = await signIn(app.address, "Camille")
  const emma = await signIn(app.address, "Emma")
  const { id: threadId, lastMessage } = await openAssistant(camille)
  // The welcome is made when a page is read and never stored, so a new thread has no last message.
  assert.equal(lastMessage, null)
  assert.equal((await openAssistant(camille)).id, threadId)
  const childId = camille.appUser.kids[0].id
  const about = { type: "AI_CHILD_CHAT", childId }
  const child = await openAssistant(camille, about)
  assert.deepEqual([child.childId, child.id === threadId], [childId, false])
  assert.equal((await emma.main("POST", "ai-chat-threads", about)).status, 403)

  const id = randomUUID()
  // Sent together on purpose: whichever comes first is stored, and the other must get that same
  // message back instead of an error.
  const [first, again] = await Promise.all([
    write(camille, threadId, "Mon bébé a de la fièvre", id),
    write(camille, threadId, "Mon bébé a de la fièvre", id),
  ])
  assert.deepEqual([first.status, first.data], [200, again.data])
  // Newest first: the answer, the question and the intro make three.
  const [answer, question, intro] = await waitFor(camille, threadId, 3)
  assert.deepEqual([question.id, intro.type], [id, "intro"])
  assert.match(answer.contents[0].data.text, /fièvre/)
  // Camille's mark still stands at the time she joined, which is before the answer.
  assert.equal(answer.seen[0].seenAt, null)
  assert.deepEqual(await read(camille, threadId, `?lastMessageId=${intro.id}`), [])
  // The one message before the answer fills this page, so the intro is left out.
  const older = await read(camille, threadId, `?limit=1&lastMessageId=${answer.id}`)
  assert.deepEqual(
    older.map((message: { id: string }) => message.id),
    [id],
  )

  // A call for help doesn't wait; a refused message says so.
  await write(camille, child.id, "Elle ne respire plus")
  const [help] = await waitFor(camille, child.id, 3)
  assert.match(help.contents[0].data.text, /^\*\*Appelez/)
  await write(camille, child.id, "#invalid")
  // Five are the three from before, the refused message and the notice about it, which is the
  // newer of the two.
  const [refusal, refused] = await waitFor(camille, child.id, 5)
  assert.equal(refusal.contents[0].data.text, "IRRA.REFUSED_CONTENT")
  // The flag is on what Camille wrote, not on the notice.
  assert.equal(refused.aiRefused, true)

  for (const path of ["", "/me", "/unseen-count"])
    assert.equal((await emma.main("GET", `chat-threads/${threadId}${path}`)).status, 403)
  assert.equal((await emma.main("GET", `chat-message/${threadId}`)).status, 403)
  assert.equal((await write(emma, threadId, "x")).status, 403)
  assert.equal((await emma.main("PUT", `chat-message/${id}/seen`)).status, 403)
  // Emma may write in her own thread, so `enter` lets her through; it is the id, already taken by
  // Camille's message, that gives 409 instead of 403.
  assert.equal((await write(emma, (await openAssistant(emma)).id, "x", id)).status, 409)
})

test("a group shows first names and pictures, and loses who leaves", async () => {
  const { threads, people } = app.services
  const join = ({ appUser }: Person) =>
    threads.joinProgramme(people.accounts.get(appUser.id)!, "sleep")
  const [emma, olivia, nina] = (await Promise.all(
    ["Emma", "Olivia", "Nina"].map(name => signIn(app.address, name)),
  )) as [Person, Person, Person]
  const { data: file } = await olivia.main("POST", "patients/s3-uploader", {
    filename: "a.jpg",
    ContentType: "image/jpeg",
  })
  await fetch(file.url, { method: "PUT", headers: { "content-type": "image/jpeg" }, body: "bytes" })
  await olivia.main("PATCH", "patients/avatar", { mediaId: file.mediaId })
  // Fetched with each person's own token, because who asks decides whether the picture is given.
  const picture = ({ tokens }: Person) =>
    fetch(file.readUrl, { headers: { authorization: `Bearer ${tokens.jwt}` } })

  // Whoever joins first begins the group if there is none yet, and the second finds it, so both
  // have the id that Emma's join answers. Nina stays outside, to be the one who is refused.
  const threadId = await app.services.database.transaction(() => {
    join(olivia)
    return join(emma)
  })
  const unseen = async (person: Person) =>
    (await person.main("GET", `chat-threads/${threadId}/unseen-count`)).data.count
  assert.equal(await unseen(emma), 0)
  const { data: sent } = await write(olivia, threadId, "Good night, all")
  // One's own messages don't count as unseen: 1 for Emma, 0 for Olivia.
  assert.deepEqual([await unseen(emma), await unseen(olivia)], [1, 0])
  const [message] = await read(emma, threadId)
  await emma.main("PUT", `chat-message/${sent.id}/seen`)
  assert.equal(await unseen(emma), 0)

  const { participantChatUsers } = (await emma.main("GET", `chat-threads/${threadId}`)).data
  const author = participantChatUsers.find(({ id }: { id: number }) => id === message.authorId)
  // The id is the one of the member, not of the account. Comparing all the rest strictly makes the
  // test fail as soon as another field about Olivia is shown.
  const { id, ...shown } = author
  assert.notEqual(id, olivia.appUser.id)
  assert.deepEqual(shown, {
    firstName: "Olivia",
    avatar: file.readUrl,
    isQel: false,
    isBot: false,
  })
  // Emma shares a group with Olivia, Nina doesn't.
  assert.deepEqual([(await picture(emma)).status, (await picture(nina)).status], [200, 403])
  // When others have read a message is their own affair.
  const { data: me } = await emma.main("GET", `chat-threads/${threadId}/me`)
  const [seen] = await read(emma, threadId)
  assert.deepEqual(
    seen.seen.map(({ chatUserId }: { chatUserId: number }) => chatUserId),
    [me.id],
  )

  await olivia.main("POST", "auth/deactivate")
  // Turned into one string so that a name or text left in any field, of a message or of a member,
  // is found.
  const left = JSON.stringify([
    await read(emma, threadId),
    (await emma.main("GET", `chat-threads/${threadId}`)).data,
  ])
  assert.doesNotMatch(left, /Good night|Olivia/)
})
