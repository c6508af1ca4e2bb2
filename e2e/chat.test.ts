/*
 * Drives the chat screen in a browser page and plays the professionals' side through the demo
 * server's routes. A test opens an app, finds the room by name with openDesk, then alternates
 * between what the parent does on the page and what the desk says or reads back. Faults posted to
 * the server, or routes put on the page, make a request fail at a chosen moment; the messages read
 * from the server then show what was really stored. A fault or route has to be in place before the
 * click that is meant to meet it.
 */
import assert from "node:assert/strict"
import path from "node:path"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const TAB = "/chat-screen"
const EVENTS = "/main/apifo/discussion_events"
/**
 * Resolved from the folder of this test, so the working directory of the run doesn't matter.
 */
const PHOTO = path.resolve(
  import.meta.dirname,
  "../server/src/demo/content/pictures/child-lea.webp",
)

type App = Awaited<ReturnType<typeof openApp>>

/** Opens the professionals' page at the room of this name. */
const openDesk = async ({ demo }: App, name: string) => {
  // The room's id is looked up by exact name. A name that isn't in the list leaves find with
  // undefined, so the test stops here with a TypeError.
  const { data } = await demo.call("GET", "/demo/chat/rooms")
  const room = `/demo/chat/rooms/${data.find((each: { name: string }) => each.name === name).id}`
  return {
    // A string is wrapped as a text message; an object is posted as it is, which is how the
    // questionnaire is sent.
    say: (message: string | object) =>
      demo.call(
        "POST",
        `${room}/messages`,
        typeof message === "string" ? { type: "text", content: message } : message,
      ),
    type: () => demo.call("POST", `${room}/typing`, { isTyping: true }),
    // Keeps the contents alone, so that a test can count equal texts and find one that was stored
    // twice.
    read: async (): Promise<string[]> =>
      (await demo.call("GET", room)).data.messages.map(
        ({ content }: { content: string }) => content,
      ),
  }
}

/** A text in the room, not the one in the list below it. */
const inRoom = (page: Page, text: string) => page.getByText(text).last()

/**
 * Returns once the input is there, so callers can fill it straight away.
 */
const openRoom = async (page: Page, card: string) => {
  await page
    .getByTestId(/^ChatRoomCard/)
    .filter({ hasText: card })
    .click()
  await page.getByTestId("messageInput").waitFor()
}

const openEmmasRoom = async (t: TestContext) => {
  const app = await openApp(t, { as: "emma", path: TAB })
  const desk = await openDesk(app, "Emma")
  await openRoom(app.page, "Emma")
  // Waits for a text of the existing conversation, so that the history is on the page before a
  // test writes.
  await inRoom(app.page, "They stopped after I lay down").waitFor()
  const write = async (text: string) => {
    await app.page.getByTestId("messageInput").fill(text)
    await app.page.getByTestId("sendMessageButton").click()
  }
  // One request meets the fault and the next passes. Details are spread last, so a caller can
  // override times.
  const fail = (details: object) => app.demo.call("POST", "/demo/faults", { times: 1, ...details })
  return { ...app, desk, write, fail, field: app.page.getByTestId("messageInput") }
}

test("two parents ask about their child and see the answer come", async t => {
  const camille = await openApp(t, { as: "camille", path: TAB })
  // Thomas gets Camille's services: both pages talk to one server and see the same room.
  const thomas = await openApp(t, { as: "thomas", path: TAB, services: camille.services })
  const { page } = camille
  const nurse = await openDesk(camille, "Léa")

  const card = page.getByTestId(/^ChatRoomCard/).filter({ hasText: "Léa" })
  await card.getByRole("img", { name: "1 message non lu" }).waitFor()
  await openRoom(page, "Léa")
  await page.getByText("1 message non lu").waitFor()

  await page.getByTestId("messageInput").fill("Peut-elle prendre un bain ?")
  await page.getByTestId("sendMessageButton").click()
  await thomas.page.getByText("Peut-elle prendre un bain ?").waitFor()
  await nurse.type()
  await page.getByRole("img", { name: "Écrit un message" }).waitFor()
  await nurse.say("Oui, un bain tiède. https://www.qel.example/authorize?code=1")
  await inRoom(page, "Oui, un bain tiède.").waitFor()
  // The sign has to go when the message comes. Calling count doesn't wait, so this check needs the
  // wait for the message before it.
  assert.equal(await page.getByRole("img", { name: "Écrit un message" }).count(), 0)
  // Thomas has stayed on the list without opening the room, so the answer is still unread for him.
  await thomas.page
    .getByRole("img", { name: /non lu/ })
    .first()
    .waitFor()

  // A link in a text can't start a sign-in.
  await page.getByRole("link", { name: /authorize/ }).click()
  // There is no event to wait for when nothing should happen; a wrong navigation gets half a
  // second to show itself.
  await page.waitForTimeout(500)
  assert.equal(await page.getByTestId("messageInput").isVisible(), true)

  await page.getByRole("button", { name: "Retour" }).click()
  await card.getByText("Oui, un bain tiède.").waitFor()
  // Camille has read the answer inside the room, so back on the list her card must lose its badge.
  await card.getByRole("img", { name: /non lu/ }).waitFor({ state: "detached" })
})

test("a text that fails comes back, and is never there twice", async t => {
  const { page, desk, write, fail, field } = await openEmmasRoom(t)
  const count = async (text: string) => (await desk.read()).filter(one => one === text).length

  // The delay keeps the first text on its way for 500 ms, so the second is already in the field
  // when the failure comes.
  await fail({ path: `${EVENTS}-midwife`, delayMs: 500, status: 500 })
  await write("Can I sleep on my back?")
  await field.fill("And on my belly?")
  await page.getByText("An error occurred, please try again later.").waitFor()
  // The failed text goes back in front of what was typed since, joined by a line break, and both
  // leave as one message.
  const both = "Can I sleep on my back?\nAnd on my belly?"
  assert.equal(await field.inputValue(), both)
  await pressAgain(page.getByTestId("sendMessageButton"))
  await inRoom(page, "And on my belly?").waitFor()
  assert.equal(await count(both), 1)

  // The message arrives, but its answer is lost.
  await page.route(`**${EVENTS}-midwife`, async route => {
    // Lets the server store the message, then breaks the connection, so the page sees a failed
    // request for a text that exists.
    await route.fetch()
    await route.abort()
  })
  await write("Is coffee fine?")
  await inRoom(page, "Is coffee fine?").waitFor()
  await page.unrouteAll()
  // Leaves time for a late error to put the text back into the field, which the next check would
  // then find.
  await page.waitForTimeout(500)
  assert.equal(await field.inputValue(), "")
  assert.equal(await count("Is coffee fine?"), 1)

  // The app is closed while one text is being sent and the next is being typed.
  await page.route(`**${EVENTS}-midwife`, () => {})
  // The route above never answers, so this request is still open when the page is left.
  await write("How much water?")
  await field.fill("Per day")
  await page.waitForTimeout(1_000)
  // A full page load drops what the page held in memory; the two texts can come back only from
  // what was kept outside it.
  await page.goto(new URL(TAB, page.url()).href)
  await openRoom(page, "Emma")
  await page.waitForFunction(
    () => document.querySelector("textarea")?.value === "How much water?\nPer day",
  )
})

test("a photo is a message once it is stored, and opens large", async t => {
  const { page, desk, fail } = await openEmmasRoom(t)
  const before = (await desk.read()).length
  // The wait has to start before the click, or the event could pass unnoticed.
  const chooser = page.waitForEvent("filechooser")
  await page.getByRole("button", { name: "Add a photo" }).click()
  await (await chooser).setFiles(PHOTO)

  // The first try fails while the file is uploaded, so the room must not have a new message yet.
  await fail({ path: "/files/upload", method: "PUT", status: 500 })
  await page.getByRole("button", { name: "Validate" }).click()
  const retry = page.getByRole("button", { name: "Retry" })
  await retry.waitFor()
  assert.equal((await desk.read()).length, before)

  // The second try gets past the upload and fails at the message itself. The third succeeds, and
  // the count at the end shows one new message for three tries.
  await fail({ path: `${EVENTS}-midwife`, status: 500 })
  await pressAgain(retry)
  await page.getByRole("dialog").getByText("An error occurred, please try again later.").waitFor()
  await pressAgain(page.getByRole("button", { name: "Validate" }))
  await page.getByRole("dialog").waitFor({ state: "detached" })
  await page.getByRole("button", { name: /Image/ }).click()
  await page.getByTestId("mediaPages").waitFor()
  assert.equal((await desk.read()).length, before + 1)
})

test("a questionnaire is answered once", async t => {
  const { page, desk } = await openEmmasRoom(t)
  await desk.say({ type: "form", slug: "chat-before-answering-en" })
  await page.getByRole("button", { name: /Before we answer/ }).click()
  await page.getByText("Since today").click()
  await page.getByText("Fever").click()
  await page.getByRole("button", { name: "Send" }).click()
  await page.getByRole("button", { name: "I have read this" }).click()
  const thanks = page.getByText("Thank you for answering this questionnaire")
  await thanks.waitFor()
  // Loads the page anew, so the thanks must come from the stored answer and not from the state
  // left by sending it.
  await page.goto(new URL(TAB, page.url()).href)
  await openRoom(page, "Emma")
  await thanks.waitFor()
  assert.equal(await page.getByRole("button", { name: /Before we answer/ }).count(), 0)
})

test("without a live connection the room asks for news", async t => {
  const app = await openApp(t, { as: "emma" })
  // Set while the app is on another screen and without a times value. The page load that follows
  // then starts the chat with its live connection already cut.
  await app.demo.call("POST", "/demo/faults", { path: "/chat/socket.io", drop: true })
  await app.page.goto(new URL(TAB, app.page.url()).href)
  await openRoom(app.page, "Emma")
  await (await openDesk(app, "Emma")).say("How are you today?")
  // With the socket dropped, the message has to arrive by the room's own asking, within five
  // seconds.
  await inRoom(app.page, "How are you today?").waitFor({ timeout: 5_000 })
  await app.demo.call("DELETE", "/demo/faults")
})
