/*
 * Drives the chat in a browser against the demo server: questions to the assistant, messages that
 * fail on their way, and a thread shared by two parents. The tests act through the page and use
 * the server side to cause faults, to prepare the shared thread and to read the unseen count.
 * Faults without a number of times stay until they are deleted, so the order of failing and
 * mending decides what a step meets.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { loseAnswer, openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const LIST = "/irra"
const MESSAGES = "/main/apifo/chat-message"
const THREADS = "/main/apifo/ai-chat-threads"

/**
 * The pattern fits the test ids of the cards by their beginning, and the text picks the card of
 * one child or parent.
 */
const card = (page: Page, name: string) =>
  page.getByTestId(/^ChatRoomCard/).filter({ hasText: name })

/** A text in the room, which stands over the list that shows it, too. */
const inRoom = (page: Page, text: string | RegExp) => page.getByText(text).last()

const write = async (page: Page, text: string) => {
  await page.getByTestId("messageInput").fill(text)
  await page.getByTestId("sendMessageButton").click()
}

/**
 * Looks up to 100 times, 50 ms apart, so for about five seconds, and returns early once the
 * condition holds. The assertion after the loop turns running out of turns into a failure.
 */
const until = async (holds: () => boolean) => {
  for (let turn = 0; turn < 100 && !holds(); turn++) await new Promise(next => setTimeout(next, 50))
  assert.ok(holds())
}

test("who can't wait asks the assistant, and reads what the articles say", async t => {
  const { page } = await openApp(t, { as: "camille", path: LIST })
  await page.getByText(/appelez le 15 ou le 112/).waitFor()
  await card(page, "Léa").click()
  // A few questions come before the first conversation.
  await page.getByText("Mon enfant").click()
  await page.getByRole("button", { name: "Demander à Irra" }).click()
  await page.getByText("Irra peut faire des erreurs.").waitFor()

  await write(page, "Mon bébé pleure tous les soirs, que faire ?")
  await page.getByText("Analyse attentive de votre message...").waitFor()
  // count() doesn't wait, so this is asked just after the analysis text has shown that the answer
  // is under way. Nothing can be sent in the meantime.
  assert.equal(await page.getByTestId("sendMessageButton").count(), 0)
  await inRoom(page, /en bonne santé pleurent le soir/).waitFor()
  assert.equal(await page.getByTestId("AIResponseLoader").count(), 0)
  await page.getByText("L'heure des pleurs", { exact: true }).first().click()
  await page.getByText("Parcourez la petite liste").last().waitFor()
  await page.goBack()

  // A call for help doesn't wait.
  await write(page, "Elle ne respire plus !")
  // The short limit is the point of this step: the link to call has to be there within two
  // seconds.
  await page.getByRole("link", { name: "15", exact: true }).waitFor({ timeout: 2_000 })

  await page.getByRole("button", { name: "Retour" }).click()
  // Back in the list, the card has to show the beginning of the urgent answer.
  await card(page, "Léa")
    .getByText(/^Appelez tout de suite le 15/)
    .waitFor()
  await card(page, "Noé").click()
  await page.getByText(/Bonjour Camille, je suis Irra/).waitFor()
})

test("a message stays until it has arrived, and is never there twice", async t => {
  const { page, demo } = await openApp(t, { as: "emma", path: LIST })
  const fail = (details: object) => demo.call("POST", "/demo/faults", details)
  const mend = () => demo.call("DELETE", "/demo/faults")

  // The conversation can't be begun, and then not be read.
  await fail({ path: THREADS, method: "POST", status: 403, times: 1 })
  // Both faults strike once, so the way in takes two presses: the first Retry runs into this
  // second fault, and the second Retry reaches the message field.
  await fail({ path: "/main/apifo/chat-threads/*/me", status: 403, times: 1 })
  await card(page, "Emma").click()
  await page.getByText("Myself").click()
  await page.getByRole("button", { name: "Ask Irra" }).click()
  for (const _ of [1, 2]) {
    await page.getByText("An error occurred, please try again later.").waitFor()
    await pressAgain(page.getByRole("button", { name: "Retry" }))
  }
  await page.getByTestId("messageInput").waitFor()

  // Without the live connection the thread is read again and again.
  await fail({ path: "/chat/*", status: 503 })
  await page.goto(new URL(LIST, page.url()).href)
  await card(page, "Emma").click()
  // The live connection is already failing, and now sending fails as well. Neither fault has a
  // limit, so both outlast the reload below.
  await fail({ path: MESSAGES, method: "POST", drop: true })
  await write(page, "Can I eat sushi?")
  const failed = page.getByRole("img", { name: "Not sent" })
  await failed.waitFor()
  // It waits for its sender, who closes the app and comes back. So does what is half written.
  await page.getByTestId("messageInput").fill("And maki?")
  await page.waitForTimeout(2_500)
  await page.goto(new URL(LIST, page.url()).href)
  await card(page, "Emma").click()
  await failed.waitFor()
  assert.equal(await page.getByTestId("messageInput").inputValue(), "And maki?")
  // Mending names no fault and so clears all of them. The one for the live connection is set
  // again, so that the resent message and its answer have to arrive without it.
  await mend()
  await fail({ path: "/chat/*", status: 503 })
  await inRoom(page, "Can I eat sushi?").click()
  await page.getByRole("menuitem", { name: "Resend" }).click()
  await inRoom(page, /Not with raw fish/).waitFor()
  assert.equal(await failed.count(), 0)

  await mend()
  // Just the sending goes through loseAnswer. Other requests to the same address pass, so the page
  // can still read the thread.
  await page.route(`**${MESSAGES}/*`, route =>
    route.request().method() === "POST" ? loseAnswer(route) : route.continue(),
  )
  await write(page, "#silence")
  await page.waitForTimeout(2_500)
  await page.unrouteAll()
  const sent = page.getByText("#silence", { exact: true })
  // One text and no failure mark: the message is neither lost nor doubled, and the sender isn't
  // asked to send it again.
  assert.deepEqual([await sent.count(), await failed.count()], [1, 0])

  await write(page, "#cut")
  await page.getByText("An error occurred. Please try again later.").waitFor()
  await write(page, "#invalid")
  await inRoom(page, /contains invalid content/).waitFor()
})

test("parents who follow one programme talk to each other", async t => {
  const emma = await openApp(t, { as: "emma" })
  const { threads, people, database } = emma.services.services
  // Both accounts join in one transaction. The id from the first join serves for both pages, as
  // the programme has one common thread.
  const [threadId] = await database.transaction(() =>
    ["emma", "camille"].map(name =>
      threads.joinProgramme(people.accountByEmail(`${name}@demo.example`)!, "sleep"),
    ),
  )
  const path = `/chat?threadId=${threadId}`
  // Takes over the services of the first app, so that both browsers write to and read from the
  // same data.
  const camille = await openApp(t, { as: "camille", services: emma.services, path })
  await camille.page.getByText(/Ils voient votre prénom et votre photo/).waitFor()
  await write(camille.page, "Bonjour à tous")
  await camille.page.getByText("Bonjour à tous", { exact: true }).waitFor()

  await emma.page.goto(new URL(path, emma.page.url()).href)
  await emma.page.getByText("1 unread message").waitFor()
  await write(emma.page, "Welcome, Camille")
  await camille.page.getByText("Welcome, Camille").first().waitFor()
  await camille.page.getByText("Emma", { exact: true }).first().waitFor()

  // What has been on the screen is read, however long it is.
  await write(emma.page, "A long night. ".repeat(100))
  await camille.page
    .getByText(/A long night/)
    .first()
    .waitFor()
  const account = people.accountByEmail("camille@demo.example")!
  // Asks the server's own count, which falls to 0 some time after the text appears, hence the
  // polling.
  await until(() => threads.countUnseen(account, threadId!) === 0)
})
